import { addIcons } from 'ionicons';
import add from '@icons/add.svg';
import arrowBack from '@icons/arrow-back.svg';
import camera from '@icons/camera.svg';
import checkmark from '@icons/checkmark.svg';
import checkmarkCircle from '@icons/checkmark-circle.svg';
import chevronDown from '@icons/chevron-down.svg';
import chevronForward from '@icons/chevron-forward.svg';
import chevronUp from '@icons/chevron-up.svg';
import close from '@icons/close.svg';
import ellipseOutline from '@icons/ellipse-outline.svg';
import ellipsisHorizontal from '@icons/ellipsis-horizontal.svg';
import home from '@icons/home.svg';
import informationCircle from '@icons/information-circle.svg';
import people from '@icons/people.svg';
import search from '@icons/search.svg';
import trashOutline from '@icons/trash-outline.svg';

/*
 * The icons that any template may name: `<ion-icon name="close" />`. They load with the first screen, so only what is
 * found all over the app stands here. A page registers its own with `addIcons`, or binds one with
 * `<ion-icon [icon]="flask" />`, and imports each by its file as above; an import from 'ionicons/icons' would move every
 * icon of the whole app into the first download.
 */
addIcons({
  add,
  arrowBack,
  camera,
  checkmark,
  checkmarkCircle,
  chevronDown,
  chevronForward,
  chevronUp,
  close,
  ellipseOutline,
  ellipsisHorizontal,
  home,
  informationCircle,
  people,
  search,
  trashOutline,
});

import alarm from '@icons/alarm.svg';
import calendar from '@icons/calendar.svg';
import chatbubbleEllipses from '@icons/chatbubble-ellipses.svg';
import cloudUpload from '@icons/cloud-upload.svg';
import create from '@icons/create.svg';
import documentText from '@icons/document-text.svg';
import gift from '@icons/gift.svg';
import headset from '@icons/headset.svg';
import helpCircle from '@icons/help-circle.svg';
import personAdd from '@icons/person-add.svg';
import qrCode from '@icons/qr-code.svg';
import settings from '@icons/settings.svg';
import star from '@icons/star.svg';
import swapHorizontal from '@icons/swap-horizontal.svg';
import wallet from '@icons/wallet.svg';
import type { TileLook } from '@theme/tile-look';

/** How the entries of the menus are drawn, by their `iconClass`. */
export const menuLooks = {
  qrCode: { icon: qrCode, hue: 'hue-teal' },
  article: { icon: create, hue: 'hue-blue' },
  commonLanguage: { icon: chatbubbleEllipses, hue: 'hue-green' },
  review: { icon: documentText, hue: 'hue-violet' },
  plan: { icon: calendar, hue: 'hue-green' },
  finance: { icon: wallet, hue: 'hue-amber' },
  'health-assistant': { icon: alarm, hue: 'hue-rose' },
  upload: { icon: cloudUpload, hue: 'hue-blue' },
  points: { icon: gift, hue: 'hue-violet' },
  favourite: { icon: star, hue: 'hue-amber' },
  customer: { icon: headset, hue: 'hue-green' },
  role: { icon: swapHorizontal, hue: 'hue-violet' },
  invite: { icon: personAdd, hue: 'hue-rose' },
  help: { icon: helpCircle, hue: 'hue-teal' },
  settings: { icon: settings, hue: 'hue-blue' },
} satisfies Record<string, TileLook>;

import body from '@icons/body-outline.svg';
import documentText from '@icons/document-text-outline.svg';
import flask from '@icons/flask-outline.svg';
import leaf from '@icons/leaf-outline.svg';
import medkit from '@icons/medkit-outline.svg';
import pulse from '@icons/pulse-outline.svg';
import shield from '@icons/shield-checkmark-outline.svg';
import warning from '@icons/warning-outline.svg';

const icons = [documentText, pulse, flask, medkit, shield, leaf, warning, body];

/**
 * The picture of a section by its place among all of its page, so that the page and its index show the same one. Sections
 * that do not show have a place, too.
 */
export const sectionIcon = (position: number): string => icons[position % icons.length]!;

import alarm from '@icons/alarm.svg';
import analytics from '@icons/analytics.svg';
import bagHandle from '@icons/bag-handle.svg';
import body from '@icons/body.svg';
import book from '@icons/book.svg';
import calendar from '@icons/calendar.svg';
import chatbubbleEllipses from '@icons/chatbubble-ellipses.svg';
import chatbubbles from '@icons/chatbubbles.svg';
import clipboard from '@icons/clipboard.svg';
import compass from '@icons/compass.svg';
import create from '@icons/create.svg';
import documentText from '@icons/document-text.svg';
import fileTrayFull from '@icons/file-tray-full.svg';
import flask from '@icons/flask.svg';
import folderOpen from '@icons/folder-open.svg';
import heart from '@icons/heart.svg';
import helpCircle from '@icons/help-circle.svg';
import home from '@icons/home.svg';
import medkit from '@icons/medkit.svg';
import navigateCircle from '@icons/navigate-circle.svg';
import newspaper from '@icons/newspaper.svg';
import notifications from '@icons/notifications.svg';
import nutrition from '@icons/nutrition.svg';
import people from '@icons/people.svg';
import pulse from '@icons/pulse.svg';
import shieldCheckmark from '@icons/shield-checkmark.svg';
import statsChart from '@icons/stats-chart.svg';
import pill from './icons/pill.svg';
import stethoscope from './icons/stethoscope.svg';
import type { TileLook } from './tile-look';

/** How the homes draw what they launch, by the launcher's key; the same feature looks alike on every home. */
export const homeTiles = {
  'registration-home': { icon: calendar, hue: 'hue-blue' },
  'query-report': { icon: documentText, hue: 'hue-teal' },
  'hospital-navigation': { icon: navigateCircle, hue: 'hue-amber' },
  'internet-hospital-home': { icon: medkit, hue: 'hue-rose' },

  'health-record': { icon: folderOpen, hue: 'hue-teal' },
  'report-analyser': { icon: analytics, hue: 'hue-blue' },
  'question-answer-three': { icon: compass, hue: 'hue-violet' },
  qa: { icon: body, hue: 'hue-green' },
  genaral: { icon: stethoscope, hue: 'hue-blue' },
  'novel-coronavirus': { icon: shieldCheckmark, hue: 'hue-rose' },
  'text-image-inquiry': { icon: chatbubbleEllipses, hue: 'hue-green' },
  'health-management': { icon: heart, hue: 'hue-rose' },
  'nutritional-assessment': { icon: nutrition, hue: 'hue-green' },
  'national-questionnaire': { icon: clipboard, hue: 'hue-teal' },
  'household-management': { icon: home, hue: 'hue-amber' },
  'inquire-questionnaire': { icon: fileTrayFull, hue: 'hue-blue' },
  'risk-evaluation': { icon: pulse, hue: 'hue-violet' },

  'pelkin-bot': { icon: book, hue: 'hue-violet' },
  'multi-disciplinary-team': { icon: people, hue: 'hue-blue' },
  'pelkin-index-check': { icon: flask, hue: 'hue-green' },
  'pelkin-drug-check': { icon: pill, hue: 'hue-amber' },
  'question-list': { icon: create, hue: 'hue-teal' },

  social: { icon: chatbubbles, hue: 'hue-amber' },
  'help-center': { icon: helpCircle, hue: 'hue-teal' },
  information: { icon: newspaper, hue: 'hue-blue' },
  mall: { icon: bagHandle, hue: 'hue-rose' },
  message: { icon: notifications, hue: 'hue-teal' },

  group: { icon: people, hue: 'hue-blue' },
  'health-assistant': { icon: alarm, hue: 'hue-rose' },
  'indicator-detection-list': { icon: statsChart, hue: 'hue-green' },
  'remind-medicine-list': { icon: pill, hue: 'hue-amber' },
} satisfies Record<string, TileLook>;

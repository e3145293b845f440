import type { Id } from '@core/http/server-reply';
import accessibility from '@icons/accessibility.svg';
import body from '@icons/body.svg';
import flower from '@icons/flower.svg';
import happy from '@icons/happy.svg';
import heart from '@icons/heart.svg';
import leaf from '@icons/leaf.svg';
import nutrition from '@icons/nutrition.svg';
import pulse from '@icons/pulse.svg';
import swapHorizontal from '@icons/swap-horizontal.svg';
import walk from '@icons/walk.svg';
import water from '@icons/water.svg';
import scalpel from '@theme/icons/scalpel.svg';
import stethoscope from '@theme/icons/stethoscope.svg';
import type { TileLook } from '@theme/tile-look';

/** By the platform's ids. */
const looks: Record<string, TileLook> = {
  2: { icon: stethoscope, hue: 'hue-teal' }, // 内科
  3: { icon: scalpel, hue: 'hue-blue' }, // 外科
  4: { icon: flower, hue: 'hue-rose' }, // 妇产科
  5: { icon: happy, hue: 'hue-amber' }, // 儿科
  6: { icon: leaf, hue: 'hue-green' }, // 中医科
  7: { icon: accessibility, hue: 'hue-violet' }, // 康复医学科
  12: { icon: water, hue: 'hue-teal' }, // 肾内科
  13: { icon: heart, hue: 'hue-rose' }, // 心血管内科
  14: { icon: body, hue: 'hue-blue' }, // 泌尿外科
  15: { icon: swapHorizontal, hue: 'hue-green' }, // 器官移植科
  16: { icon: nutrition, hue: 'hue-amber' }, // 内分泌科
  17: { icon: pulse, hue: 'hue-violet' }, // 神经内科
  19: { icon: walk, hue: 'hue-blue' }, // 骨科
};

/** How the quick choice draws a department. */
export const lookOf = (departmentId: Id): TileLook => looks[departmentId] ?? { icon: stethoscope, hue: 'hue-teal' };

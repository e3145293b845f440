import type { TileLook } from '@theme/tile-look';
import type { RecordType } from './lite.server';

interface RecordTypeLook {
  /** Over a list of such records. */
  name: string;
  /** In the badge of a card. */
  label: string;
  hue: TileLook['hue'];
}

const recordTypes: Record<string, RecordTypeLook | undefined> = {
  1: { name: '化验报告', label: '化验', hue: 'hue-blue' },
  2: { name: '体检报告', label: '体检', hue: 'hue-green' },
  3: { name: '影像报告', label: '影像', hue: 'hue-violet' },
  4: { name: '病理报告', label: '病理', hue: 'hue-amber' },
  5: { name: '治疗记录', label: '治疗', hue: 'hue-green' },
  6: { name: '手术信息', label: '手术', hue: 'hue-rose' },
  7: { name: '个人病史', label: '病史', hue: 'hue-teal' },
  8: { name: '家族病史', label: '家族病史', hue: 'hue-violet' },
};

/** Servers may know more types than the app does. */
export function recordTypeLook(type: RecordType): RecordTypeLook {
  return recordTypes[type] ?? { name: '其他记录', label: '其他', hue: 'hue-blue' };
}

/*
 * Each bar marks an expected break: removed from the input, a zero-width space in the result.
 */
import { TileNamePipe } from './tile-name.pipe';

it.each([
  '预约|挂号',
  '互联网|医院',
  '多学科|会诊',
  '未归类|报告单',
  '查询|体检|报告',
  '交流圈',
  '心血管|内科',
  '内分泌科',
  '口腔|科|VIP',
  '商城',
  '智慧|Pelkin',
  '',
])('the name %s breaks between its words', (name) => {
  expect(new TileNamePipe().transform(name.replaceAll('|', ''))).toBe(name.replaceAll('|', '\u200b'));
});

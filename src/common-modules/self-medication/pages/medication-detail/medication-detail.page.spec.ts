/*
 * Checks the three outcomes of asking for a drug: its data, a success without data, and a refusal,
 * which counts as a failure even if data came with it.
 */
import { setStage } from '@core/testing/stage';
import { MedicationDetailPage } from './medication-detail.page';

it.each([
  [{ success: true, obj: { showName: '布洛芬', dosage: '餐后服用' } }, '布洛芬产品参数药物成分：用法剂量：餐后服用'],
  [{ success: true }, '没有查询到药物数据'],
  [{ success: false, obj: { showName: '布洛芬' } }, '服务器响应异常, 请稍后'],
])('of %j shows "%s"', async (reply, text) => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const stage = setStage(MedicationDetailPage, { params: { drugId: 7 }, replies: { 'drug/getDrugById': reply } });
  await stage.enter();
  // Spaces are taken out on both sides, so the layout of the template doesn't matter.
  expect(stage.text.replaceAll(' ', '')).toContain(text.replaceAll(' ', ''));
  expect(stage.told).toEqual([]);
});

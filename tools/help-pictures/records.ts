import type { Phone, Walks } from './phone';

/** To the ways in which a lab sheet comes into the record. */
async function addSheet(phone: Phone) {
  await phone.tap('健康档案');
  await phone.tap('新增信息');
  await phone.tap('报告单');
}

export const records: Walks = {
  healthUpload: [
    'patient',
    async (phone) => {
      await phone.tap('健康档案');
      await phone.tap('新增信息');
      await phone.show('healthUpload-1', '新增信息', '报告单');
      await phone.tap('报告单');
      await phone.showAndTap('healthUpload-2', '手动录入');
      await phone.showAndTap('healthUpload-3', '血脂');
      await phone.fill('总胆固醇', '6.2');
      await phone.fill('甘油三酯', '1.3');
      await phone.page.getByAltText('偏高').waitFor();
      await phone.show('healthUpload-4', '保存');

      const other = await phone.beside('patient');
      await addSheet(other);
      await other.showAndTap('healthUpload-5', '拍照录入');
      await other.showAndTap('healthUpload-6', '拍照上传');
      await other.tap('拍照');
      await other.tap('肾功能化验单');
      await other.showAndTap('healthUpload-7', '开始解析');
      await other.show('healthUpload-8', '保存');
    },
  ],
  setUpHealth: [
    'patient',
    async (phone) => {
      await phone.tap('健康档案');
      await phone.tap('完整版健康档案');
      await phone.showAndTap('setUpHealth-1', '切换账号');
      await phone.show('setUpHealth-2', '新增');
    },
  ],
};

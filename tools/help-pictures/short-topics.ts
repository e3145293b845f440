/*
 * Walks for adding a lab sheet and for the communities. The second has two sides: a doctor goes as
 * far as the yearly fee, then a patient asks a question on another phone.
 */
import type { Walks } from './phone';

/** The topics that readers in WeChat see above the others. */
export const shortTopics: Walks = {
  health: [
    'patient',
    async (phone) => {
      await phone.tap('健康档案');
      await phone.showAndTap('health-1', '新增信息');
      await phone.showAndTap('health-2', '报告单');
      await phone.show('health-3', '手动录入', '拍照录入');
    },
  ],
  circle: [
    'doctor',
    async (phone) => {
      await phone.tap('智慧社区');
      await phone.showAndTap('circle-1', '更多');
      // Comes after `circle-1`, so it can affect only the pictures from `createCircle-1` on.
      await phone.hide('问卷库');
      await phone.show('createCircle-1', '更多', '创建社区');
      await phone.showAndTap('circle-2', '创建社区');
      await phone.showAround('circle-3', '智慧社区年费');

      const patient = await phone.beside('patient');
      await patient.showAndTap('circle-4', '智慧社区');
      // Opens 肾友之家, so this half doesn't depend on the doctor finishing the creation above.
      await patient.showAndTap('circle-5', /肾友之家/);
      await patient.showAndTap('circle-6', '提问');
      await patient.fill('问题', '我今年六十八岁，最近早上量血压都在 150 左右，需要调整用药吗？');
      await patient.show('circle-7', '提交');
    },
  ],
};

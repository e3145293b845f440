import type { Walks } from './phone';

export const meAndConsultations: Walks = {
  approve: [
    'unverifiedDoctor',
    async (phone) => {
      await phone.tap('我的');
      await phone.showAround('approve-1', '推荐邀请', '请完善认证信息');
      await phone.tap('智慧社区');
      await phone.showAndTap('approve-1-2', '去认证');
      await phone.show('approve-2', '提交认证');

      const verifying = await phone.beside('verifyingDoctor');
      await verifying.tap('我的');
      await verifying.show('approve-3', '联系客服');
      await verifying.tap('智慧社区');
      await verifying.show('approve-4', '认证中...');
    },
  ],
};

import { type HelpTemplates, picture } from './help-template';

/** One’s own account, the platform’s rules, and consultations of several doctors. */
export const meAndConsultations: HelpTemplates = {
  approve: {
    heading: '如何认证？',
    blocks: [
      '1. 打开【我的】，点下面的【请完善认证信息】。也可以打开【智慧社区】，点【去认证】。',
      // It also shows doctors where to recommend the app, hence no ring.
      picture('approve-1', '我的页面：“更多”一栏里有“推荐邀请”，下面是“请完善认证信息”', 460),
      picture('approve-1-2', '智慧社区页面：图片下面是“去认证”', 420),
      '2. 填写姓名，选择科室、医院和职称。再点每种证件的图片，给证件拍照，或者从手机相册里选照片。全部填好以后点【提交认证】。',
      picture('approve-2', '医生认证页面：上面是个人信息，中间是证件照片，底部是“提交认证”', 844),
      '3. 提交以后，请等待工作人员审核。这时【我的】页面不再提醒您认证，有疑问可以点那里的【联系客服】；【智慧社区】页面显示“认证中...”，审核通过后就能创建智慧社区。',
      picture('approve-3', '我的页面：“更多”一栏里有“联系客服”', 440),
      picture('approve-4', '智慧社区页面显示“认证中...”', 420),
    ],
  },
};

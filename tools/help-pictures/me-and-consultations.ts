/*
 * Takes the help pictures about a user's own account, a doctor's verification, customer service
 * and consultations in teams. Walks go mostly by visible texts, and some jump to a page by its
 * address. Where a topic needs a second person, another phone is opened in the same world, so that
 * what one does reaches the other. Texts typed early in a walk are often searched for later, and
 * both places have to change together.
 */
import { readFileSync } from 'node:fs';
import type { Walks } from './phone';

/**
 * A key names the walk, not its pictures: doctorpersonalDescription takes personalDescription-1.
 */
export const meAndConsultations: Walks = {
  approve: [
    'unverifiedDoctor',
    async (phone) => {
      await phone.tap('我的');
      // Both controls are scrolled into view in this order, so if the picture is too low for both,
      // the last one wins.
      await phone.showAround('approve-1', '推荐邀请', '请完善认证信息');
      await phone.tap('智慧社区');
      await phone.showAndTap('approve-1-2', '去认证');
      await phone.show('approve-2', '提交认证');

      // The first doctor's form was shown but not sent, so the next state comes from another
      // person, whose verification is already under way.
      const verifying = await phone.beside('verifyingDoctor');
      await verifying.tap('我的');
      await verifying.show('approve-3', '联系客服');
      await verifying.tap('智慧社区');
      await verifying.show('approve-4', '认证中...');
    },
  ],
  updateUserInfo: [
    'patient',
    async (phone) => {
      await phone.tap('我的');
      await phone.showAndTap('updateUserInfo-1', '编辑个人信息');
      await phone.fill('手机', '13900001001');
      await phone.show('updateUserInfo-2', '获取验证码', '保存');
    },
  ],
  invite: [
    'patient',
    async (phone) => {
      await phone.tap('我的');
      await phone.tap('推荐邀请');
      await phone.show('invite-1', '二维码邀请', '立即邀请');
    },
  ],
  complaint: [
    'patient',
    async (phone) => {
      await phone.tap('我的');
      await phone.showAndTap('complaint-1', '联系客服');
      await phone.tap('处理进度');
      // Several entries may say this. Given as plain text, the last visible one would be taken
      // instead of the first.
      await phone.show('complaint-3', phone.page.getByText('已处理').first());
      await phone.tap('返回');
      await phone.tap('支付与退款');
      await phone.fill('反馈内容', '我上星期退了一个血压计，到今天还没有收到退款。');
      // The number in a picture's name does not set the order of taking: complaint-3 is done by
      // now.
      await phone.show('complaint-2-1', '支付与退款');
      await phone.fill('联系方式', '13800001001');
      await phone.show('complaint-2-2', '提交');
    },
  ],
  updateApproveInfo: [
    'doctor',
    async (phone) => {
      await phone.tap('我的');
      await phone.showAndTap('updateApproveInfo-1', '编辑个人信息');
      await phone.showAround('updateApproveInfo-2', '姓名');
    },
  ],
  doctorpersonalDescription: [
    'doctor',
    async (phone) => {
      // Replaces the app in this page by a document from the disk, so no step that needs the app
      // can follow. The path counts from the folder in which the script is started.
      await phone.page.setContent(readFileSync('tools/help-pictures/income-tax.html', 'utf8'));
      await phone.showAround('personalDescription-1', '第一步：算出计税金额');
    },
  ],
  createGroup: [
    'doctor',
    async (phone) => {
      await phone.open('multi-disciplinary-team');
      await phone.showAndTap('createGroup-1', '管理多学科团队');
      await phone.showAndTap('createGroup-2', '创建多学科团队');
      await phone.fill('名称', '心肾共病');
      await phone.fill('费用', '500');
      await phone.fill('简介', '肾内科和心血管内科一起制定治疗方案。');
      await phone.showAndTap('createGroup-3', '完成');
      await phone.showAndTap('createGroup-4', /心肾共病/);
      await phone.show('createGroup-5', '邀请秘书', '邀请成员');

      await phone.tap('邀请成员');
      await phone.tap('APP内医生');
      // Shares the world of the first phone, so the invitation sent in the next step turns up
      // here.
      const colleague = await phone.beside('cardiologist');
      await phone.tap(phone.page.locator('ion-item', { hasText: '陈思远' }).getByRole('button', { name: '邀请' }));
      // Contains the name given to the team above: another name there needs another pattern here
      // and in the tap for createGroup-4.
      await colleague.tap(/邀请您加入心肾共病/);
      await colleague.tap('立即加入');
      await phone.tap('返回');
      // Each tap waits for the screen to rest, so the second one meets the button of the page
      // below, not that of the page just left.
      await phone.tap('返回');
      await phone.showAndTap('createGroup-6', '设置分成比例');
      await phone.show('createGroup-7', '保存分成');
    },
  ],
  inquiryTask: [
    'doctor',
    async (phone) => {
      await phone.tap('我的');
      await phone.tap('消息');
      await phone.show('inquiryTask-1', /邀请您参加秦志远患者的多学科会诊/);

      await phone.open('multi-disciplinary-team');
      await phone.tap('我的会诊任务');
      await phone.tap('处理中');
      await phone.show('inquiryTask-2', '处理中', '周建国');
      await phone.tap('周建国');
      await phone.showAndTap('inquiryTask-3', '下一步');
      await phone.show('inquiryTask-4', '点击填写会诊意见', '点击填写最终会诊意见');
      await phone.tap('点击填写最终会诊意见');
      await phone.fill('会诊意见', '停用二甲双胍，改用基础胰岛素。两周后复查血糖和肾功能。');
      // A locator is used as it is, without the search for the topmost visible match, so it has to
      // fit one element by itself.
      await phone.show('inquiryTask-5', phone.page.locator('.main-button', { hasText: '提交' }));
    },
  ],
  discussion: [
    'doctor',
    async (phone) => {
      await phone.open('multi-disciplinary-team');
      await phone.tap('发起病例讨论');
      const begin = phone.page.getByRole('button', { name: '开始会诊' }).first();
      await phone.showAndTap('discussion-1', begin);
      await phone.showAndTap('discussion-2', '下一步');
      await phone.fill('主诉', '尿蛋白持续阳性三个月，血压 150/90 mmHg。\n目的：制定护肾和降压方案。');
      await phone.showAndTap('discussion-3', '下一步');
      await phone.tap(phone.page.getByRole('radio', { name: '糖尿病肾病' }));
      await phone.showAndTap('discussion-4', '下一步');
      // Kept as locators because they serve twice: to be clicked, then to get a ring each in
      // discussion-5.
      const doctors = ['陈思远', '苏婉清'].map((name) => phone.page.getByRole('checkbox', { name }));
      for (const doctor of doctors) await doctor.click();
      await phone.show('discussion-5', ...doctors);
      await phone.show('discussion-6', '完成');
    },
  ],
  doctorsettingCommon: [
    'doctor',
    async (phone) => {
      await phone.tap('我的');
      await phone.showAndTap('doctorsettingCommon-1', '常用语');
      await phone.showAndTap('doctorsettingCommon-2', '添加');
      await phone.fill('常用语', '请每天早上量一次血压，把数值记下来。');
      await phone.showAndTap('doctorsettingCommon-3', '完成');
      // Must repeat the phrase typed above to the letter, as a string is compared with the whole
      // text.
      await phone.showAround('doctorsettingCommon-4', '请每天早上量一次血压，把数值记下来。');
    },
  ],
};

/*
 * Takes the pictures for reading reports and for the circles where users post and follow each
 * other. Each walk starts from a main entry of the app and goes on from screen to screen, so its
 * steps depend on their order. Reading a report needs two phones: one goes through to the result,
 * the other is stopped halfway to show the progress.
 */
import type { Phone, Walks } from './phone';

/**
 * Expects the screen that offers 拍照上传. The button 查看图片 is the sign that the photograph has
 * arrived, so callers can go on to the recognition at once.
 */
async function photograph(phone: Phone, sheet: string) {
  await phone.tap('拍照上传');
  await phone.tap('拍照');
  await phone.tap(sheet);
  await phone.page.getByRole('button', { name: '查看图片' }).waitFor();
}

/** Puts a likeness in the place of the ring that fills while sheets are read: a picture needs a screen at rest. */
const stopProgress = (phone: Phone) =>
  phone.page.waitForFunction(() => {
    // Matches only while the ring stands at exactly 60; at 59 or 61 there is nothing to replace.
    const ring = document.querySelector('[role=progressbar][aria-valuenow="60"]');
    // The copy keeps the role and the value, but the app still holds the old ring, so later
    // updates no longer reach the one on the screen.
    ring?.replaceWith(ring.cloneNode(true));
    // Once the sheet has been read, the ring fills and the next step shows: on a busy machine before the picture is taken.
    if (ring) window.setInterval = (() => 0) as never;
    // A false result makes `waitForFunction` try again, so the wait ends in the same run that
    // swaps the ring.
    return !!ring;
  });

export const reportsAndCircles: Walks = {
  oneReport: [
    'patient',
    async (phone) => {
      await phone.showAndTap('oneReport-1', '报告解读');
      await phone.showAndTap('oneReport-2', /快速智能报告解读/);
      await photograph(phone, '肾功能化验单');
      await phone.show('oneReport-3', '拍照上传', '化验单识别');
      await phone.tap('化验单识别');
      await phone.showAndTap('oneReport-5', '化验单确认');
      await phone.showAndTap('oneReport-5-1', '确认');
      await phone.show('oneReport-6', '不保存', '保存');
      await phone.tap('保存');
      await phone.showAndTap('oneReport-7', '一键解读');
      await phone.show('oneReport-8', '健康评估');
      await phone.tap('报告详情');
      await phone.tap('肾功能');
      await phone.show('oneReport-8-1', '报告详情', '肾功能');

      // Begins anew because the first phone is already past the recognition. `setInterval` stays
      // disabled on this page afterwards, so the stopped ring comes last, although its picture is
      // number 4.
      const waiting = await phone.beside('patient');
      await waiting.tap('报告解读');
      await waiting.tap(/快速智能报告解读/);
      // The platform takes its time over this one.
      await photograph(waiting, '尿常规化验单（缺医院名称，识别较慢）');
      await waiting.tap('化验单识别');
      await stopProgress(waiting);
      await waiting.showAround('oneReport-4', waiting.page.getByRole('progressbar'));
    },
  ],
  selectPhase: [
    'patient',
    async (phone) => {
      await phone.tap('报告解读');
      await phone.show('selectPhase-1', /近期健康状况评估/, /一年内健康状况评估/);
    },
  ],
  selectAssignation: [
    'patient',
    async (phone) => {
      await phone.tap('报告解读');
      await phone.tap('开始日期');
      // Both dates lie before 20 October 2026, the moment that the pinned clock shows.
      await phone.turn('2026年', '04月', '01日');
      await phone.tap('结束日期');
      await phone.turn('2026年', '09月', '30日');
      // `all` doesn't wait but takes the fields present now, which are then shown together with
      // the button.
      const dates = await phone.page.locator('date-field').all();
      await phone.show('selectAssignation-1', ...dates, '既往健康状况评估');
      await phone.tap('既往健康状况评估');
      await phone.show('selectAssignation-2', '一键解读');
    },
  ],
  createSocial: [
    'doctor',
    async (phone) => {
      await phone.tap('交流圈');
      await phone.tap('我的');
      await phone.showAndTap('chuagjian1', '创建交流圈');
      await phone.fill('交流圈名字', '晨练打卡');
      await phone.tap('运动');
      await phone.showAndTap('chuagjian2', '创建');
      await phone.showAround('chuagjian3', '提交成功');
    },
  ],
  joinSocial: [
    'patient',
    async (phone) => {
      await phone.tap('交流圈');
      await phone.showAndTap('joinSocial-1', '查找交流圈');
      // The placeholder may occur more than once in the page; this takes the last in document
      // order.
      await phone.page.getByPlaceholder('请输入您感兴趣的圈子').last().fill('睡觉');
      await phone.show('joinSocial-2', '关注');
      // The topic for the next picture is reached from the screen before the search.
      await phone.tap('返回');
      await phone.showAndTap('joinSocial-3', phone.page.getByRole('button', { name: '#移植后的新生活' }).first());
      await phone.show('joinSocial-4', '关注');
    },
  ],
  savePost: [
    'patient',
    async (phone) => {
      await phone.tap('交流圈');
      await phone.showAndTap('savePost-1', '发帖');
      await phone.fill('标题', '低盐炒青菜的小窍门');
      await phone.fill('内容', '出锅前再放盐，尝起来一样咸，盐却能少放一半。');
      await phone.tap('肾友厨房');
      await phone.show('savePost-2', '肾友厨房', '发布');
    },
  ],
  attention: [
    'patient',
    async (phone) => {
      await phone.tap('交流圈');
      await phone.showAndTap('attention-1', phone.page.getByRole('button', { name: '欧阳慧敏' }).first());
      await phone.showAndTap('attention-2', '关注');
      await phone.show('attention-3', '私信');
    },
  ],
};

/*
 * Checks the step that asks for time, text and pictures of a consultation. The tests fill in the
 * page's fields, tap the buttons and compare the launch record with what was entered. They cover
 * refused entries, the conversion from Chinese time to UTC, and the return to the page with the
 * same record.
 */
import { TestBed } from '@angular/core/testing';
import { setStage } from '@core/testing/stage';
import { consultationTime } from '../../mdt-codes';
import type { MDTLaunchSubmitData } from '../../mdt-launch';
import { DoctorLaunchInfoPage } from './doctor-launch-info.page';

describe('what a consultation is about', () => {
  // Gives back the very object that the page receives, so a test can watch the page write into it.
  // The default is built anew for each call.
  const setPage = (submitData: MDTLaunchSubmitData = { type: '0', userId: 1004, chiefComplaint: '' }) => {
    return { submitData, stage: setStage(DoctorLaunchInfoPage, { params: { submitData } }) };
  };

  it.each([
    { title: 'a time and a text', entries: {}, told: '会诊时间不能为空' },
    { title: 'a time', entries: { content: '头晕' }, told: '会诊时间不能为空' },
    { title: 'more than blanks', entries: { content: ' \n', startRightNow: true }, told: '内容不能为空' },
    {
      title: 'a time to come',
      entries: { content: '头晕', myDate: '2024-05-04 10:30' },
      told: '会诊时间已过，请重新选择',
    },
  ])('does not go on without $title', async ({ entries, told }) => {
    const { stage } = setPage();
    // Without a date in the record the page begins with `startRightNow` set. It is switched off
    // first, and a case may switch it on again through its entries.
    Object.assign(stage.page, { startRightNow: false }, entries);
    await stage.tap('下一步');
    expect([stage.told, stage.opened]).toEqual([[told], []]);
  });

  it('stands in the one record that all steps have, as it was entered last', async () => {
    const { stage, submitData } = setPage();
    const { page } = stage;
    Object.assign(page, { startRightNow: false, myDate: '2094-05-04 10:30', content: ' 头晕\n', imgs: ['a', 'b'] });
    await stage.tap('下一步');
    expect(stage.opened[0][1]).toEqual({ submitData });
    // `toEqual` above would accept a copy; this demands the same object.
    expect((stage.opened[0][1] as { submitData: object }).submitData).toBe(submitData);
    // The clocks of China, not those of this phone.
    const consultationDate = '2094-05-04T02:30:00.000Z';
    // 10:30 in China is eight hours ahead of UTC, hence 02:30. The text keeps its blanks, which
    // are trimmed for the check alone.
    expect(submitData).toMatchObject({ consultationDate, chiefComplaint: ' 头晕\n', imgUrl: 'a,b' });
    expect(consultationTime(Date.parse(consultationDate))).toBe('2094年05月04日 10:30');

    // Pictures taken out again must also vanish from the record, which still holds 'a,b' from the
    // first tap.
    page.imgs = [];
    await stage.tap('立即开始');
    // Taken before the tap, so the start that the page sets during the tap cannot be earlier.
    const before = Date.now();
    await stage.tap('下一步');
    expect(submitData).not.toHaveProperty('imgUrl');
    expect(Date.parse(submitData.consultationDate!)).toBeGreaterThanOrEqual(before);
  });

  it.each([
    ['a time', { startRightNow: false, myDate: '2094-05-04 10:30' }],
    ['a time that has passed', { startRightNow: false, myDate: '2024-05-04 10:30' }],
    ['no time', { startRightNow: true, myDate: '' }],
  ])('is there again after another look at the patient’s record, with %s', async (_title, time) => {
    const first = setPage();
    const entries = { ...time, content: '头晕', imgs: ['a', 'b'] };
    Object.assign(first.stage.page, entries);
    // The time that has passed is refused here, so in that case the entries reach the record
    // through the destruction below.
    await first.stage.tap('下一步');
    // Runs `ngOnDestroy`, which writes the fields into the record.
    first.stage.fixture.destroy();
    // A second stage needs a fresh test module, since the first is already in use.
    TestBed.resetTestingModule();
    expect(setPage(first.submitData).stage.page).toMatchObject(entries);
  });
});

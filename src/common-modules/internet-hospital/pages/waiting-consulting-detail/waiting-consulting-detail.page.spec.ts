/*
 * Drives the waiting page through entry, leaving and its timer, with prepared gateway answers and
 * a mocked dialog opener. Entering sends a request at once and arms a one-minute timer; advancing
 * the fake clock fires it and leads to the next request. The number of requests and the props
 * given to openDialog then show whether the page went on, stopped or reminded.
 */
import { ModalUtils } from '@core/overlays/modal-utils';
import { setStage } from '@core/testing/stage';
import { WaitingConsultingDetailPage } from './waiting-consulting-detail.page';

const place = { ghbz: 0, pdrs: 2, dqxh: 5, sxh: 8, ksmc: '肾内科', ksdz: '看病地点：门诊三楼' };

describe('WaitingConsultingDetailPage', () => {
  beforeEach(() => vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] }));
  afterEach(() => vi.useRealTimers());

  // One request goes out on entry and one after 60 of the 61 seconds, so 2 means the timer
  // survived and 1 that it was cleared. Two empty numbers are equal, yet must not count as a call.
  it.each<[string, object, number, unknown[]]>([
    ['while the patient waits', {}, 2, []],
    ['until it is the turn', { dqxh: 8 }, 1, [{ code: 8 }]],
    ['until the turn is over', { ghbz: '1' }, 1, []],
    ['while there are no numbers yet', { dqxh: '', sxh: '' }, 2, []],
    ['not after the page is left', { isLeft: true }, 1, []],
  ])('asks again every minute %s', async (_case, { isLeft, ...fields }: { isLeft?: boolean }, count, reminders) => {
    const openDialog = vi.fn();
    const path = 'internetHospitalInterface/accessInterface';
    const stage = setStage(WaitingConsultingDetailPage, {
      params: { patid: 'P1', hzxm: '周建国' },
      replies: { [path]: { success: true, mzpds: [{ ...place, ...fields }] } },
      providers: [{ provide: ModalUtils, useValue: { openDialog } }],
    });
    await stage.enter();
    expect(stage.text).toContain('科室地址：门诊三楼');
    if (isLeft) await stage.leave();
    await vi.advanceTimersByTimeAsync(61_000);
    expect(stage.sent(path)).toHaveLength(count);
    expect(openDialog.mock.calls.map(([, props]) => props)).toEqual(reminders);
  });

  it('says when the hospital has no place for the patient, and tells once of a call that came between two looks', async () => {
    const openDialog = vi.fn();
    // One list is used up per request. The two answers without a record leave `hasWaited` set, so
    // the jump of `dqxh` from 5 to 10 still counts as a missed call of 8.
    const lists = [[place], undefined, [], [{ ...place, ghbz: 1, dqxh: 10 }]];
    const stage = setStage(WaitingConsultingDetailPage, {
      params: { patid: 'P1', hzxm: '周建国' },
      replies: { 'internetHospitalInterface/accessInterface': () => ({ success: true, mzpds: lists.shift() }) },
      providers: [{ provide: ModalUtils, useValue: { openDialog } }],
    });
    await stage.enter();
    while (lists.length > 1) {
      await vi.advanceTimersByTimeAsync(60_000);
      await stage.settle();
      expect(stage.text).toBe('候诊信息暂无候诊信息');
    }
    await vi.advanceTimersByTimeAsync(60_000);
    // The patient is still passed on this entry, but the first reminder came with `hasWaited`
    // being reset, so no second dialog opens.
    lists.push([{ ...place, ghbz: 1 }]);
    await stage.enter();
    expect(openDialog.mock.calls).toEqual([[expect.anything(), { code: 8, isPassed: true }]]);
  });

  it('calls the patient though the hospital has refused an answer before', async () => {
    const openDialog = vi.fn();
    // The timer is armed before the reply arrives; otherwise the refusal would be the last answer
    // and the call would go unnoticed.
    const answers = [{ success: false }, { success: true, mzpds: [{ ...place, dqxh: 8 }] }];
    const stage = setStage(WaitingConsultingDetailPage, {
      params: { patid: 'P1', hzxm: '周建国' },
      replies: { 'internetHospitalInterface/accessInterface': () => answers.shift() },
      providers: [{ provide: ModalUtils, useValue: { openDialog } }],
    });
    await stage.enter();
    expect(stage.told).toEqual(['获取候诊信息失败']);
    await vi.advanceTimersByTimeAsync(61_000);
    expect(openDialog).toHaveBeenCalledOnce();
  });
});

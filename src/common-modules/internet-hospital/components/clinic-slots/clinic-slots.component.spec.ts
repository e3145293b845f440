/*
 * Runs the outpatient page with its list of hours against prepared replies, at a fixed time. The
 * tests cover how slots are worded and sorted, what stays after a later answer, and where a tap
 * leads depending on places, cardholder, time and an unsettled payment. `stageWith` sets the
 * shared registration context, so it has to run before the page is entered.
 */
import { TestBed } from '@angular/core/testing';
import { settings } from '@core/environment/settings';
import { strEncode } from '@core/http/block-cipher';
import type { HisSourceSlot } from '../../his-records';
import { type Opened, setStage } from '@core/testing/stage';
import { CampusEntry, registrationContext } from '../../campuses';
import { GeneralOutpatientSourcePage } from '../../pages/general-outpatient-source/general-outpatient-source.page';
import { UnsettledPayments } from '../../unsettled-payments';

/**
 * For the cardholder list only; the replies of the gateway are given as plain objects.
 */
const encipher = (data: unknown) => strEncode(JSON.stringify(data), ...settings.signatureKeys);
/**
 * `pbxh` repeats the name of the hours unless a test overrides it, which is why the form below
 * expects '上午1' there.
 */
const slot = (zzlxmc: string, fields: Partial<HisSourceSlot>): HisSourceSlot => ({
  pbxh: zzlxmc,
  zzlxid: 1,
  zzlxmc,
  ...fields,
});

const known = { id: 7, name: '周建国', patientId: 'P1' };

/** The page at one minute past noon on 5 March. */
function stageWith(entry: CampusEntry, data: unknown, holders: unknown[] = [known], confirms = true) {
  // Comes before `setStage`, because the component reads `ENTRY` once, when it is created. The
  // context outlives a test, so both fields are set each time.
  Object.assign(registrationContext, { ENTRY: entry, HOSPITAL: 'M' });
  return setStage(GeneralOutpatientSourcePage, {
    params: { ksdm: '12', ksmc: '肾内科' },
    confirms,
    replies: {
      'internetHospitalInterface/accessInterface': typeof data === 'function' ? data : () => data,
      'recMedicalCardholder/read/list': () => encipher(holders),
    },
  });
}

describe('the hours of a clinic', () => {
  // Only `Date` is faked. Real timers keep running, so whatever waits on them can still finish.
  beforeEach(() => vi.useFakeTimers({ now: new Date(2024, 2, 5, 12, 1), toFake: ['Date'] }));
  afterEach(() => vi.useRealTimers());

  const rows = (element: HTMLElement) =>
    [...element.querySelectorAll('clinic-slots ion-item')].map((row) => row.textContent!.replace(/\s+/g, ''));

  it('are over, full or free today', async () => {
    // Given out of order on purpose. At 12:01 the slot until 12:00 is over in spite of its 5
    // places, '2' places leave the next one free, and 0 make the last one full. The price '18' is
    // shown as 18.00.
    const dbkshy = [slot('下午2', { kghys: 0 }), slot('下午1', { kghys: '2', zje: '18' }), slot('上午2', { kghys: 5 })];
    const stage = stageWith(CampusEntry.SameDay, { success: true, dbkshy });
    await stage.enter();
    expect(stage.sent('internetHospitalInterface/accessInterface')).toEqual([
      { action: 'GETDBKSHY', yydm: 'M', params: { ksdm: '12' } },
    ]);
    expect(rows(stage.element)).toEqual(['当天10:00-12:00已截止', '当天13:00-14:0018.00挂号', '当天14:00-15:00已满']);
  });

  it('are over only today, for an appointment', async () => {
    // The later day comes first here and last on the screen. The same hours are over on the 5th,
    // since 10:00 has passed, and open on the 6th.
    const his_YYKSHYs = [
      slot('上午1', { yyrq: '20240306', kyys: '1' }),
      slot('上午1', { pbxh: 2, yyrq: '20240305', kyys: 1 }),
    ];
    const stage = stageWith(CampusEntry.Appointment, { success: true, his_YYKSHYs });
    await stage.enter();
    expect(stage.sent('internetHospitalInterface/accessInterface')).toEqual([
      { action: 'GETYYKSHY', yydm: 'M', params: { ksdm: '12', ksrq: '20240305', jsrq: '20240320' } },
    ]);
    expect(rows(stage.element)).toEqual(['2024-03-0509:00-10:00已截止', '2024-03-0609:00-10:00预约']);
  });

  // A refusal and a success without a list both clear the slots; only an undefined answer leaves
  // the earlier hours standing.
  it.each([
    ['refuses', { success: false }, '没有查询到有效的号源信息'],
    ['has none', { success: true }, '没有查询到有效的号源信息'],
    ['says nothing', undefined, '13:00-14:00'],
  ])('are what the hospital says last: it %s', async (_case, next, text) => {
    // Each entry takes one answer off the front: the first fills the list, the second is the case
    // under test.
    const answers: unknown[] = [{ success: true, dbkshy: [slot('下午1', { kghys: 2 })] }, next];
    const stage = stageWith(CampusEntry.SameDay, () => answers.shift());
    await stage.enter();
    await stage.enter();
    expect(stage.text).toContain(text);
  });

  // What the form gets for 6 March: `time` joins day and hours because this is an appointment; for
  // today it would be the hours alone. The campus reads 市区 because 'M' is not the code of the main
  // one.
  const form = {
    pbxh: '上午1',
    zzlxid: 1,
    holderId: 7,
    basicInfo: {
      time: '2024-03-06 09:00-10:00',
      day: '2024-03-06',
      hours: '09:00-10:00',
      campus: '市区院区',
      type: '普通门诊',
      department: '肾内科',
      fee: 18,
    },
  };
  const editor = 'internet-hospital/update-medical-card-holder';
  // The cardholder is checked before the places. A full slot therefore still leads to the editor
  // when there is no cardholder, and leads nowhere when there is a known one. The extra holder
  // with id 8 shows that the first one is taken.
  it.each<[string, number, unknown[], boolean, Opened[]]>([
    ['a free one', 1, [known, { id: 8 }], true, [['internet-hospital/registration-form', form]]],
    ['a full one', 0, [known], true, []],
    ['a full one without a cardholder', 0, [], true, [[editor]]],
    ['a free one without a cardholder, who has none to give', 1, [], false, []],
    ['a free one for somebody whom the hospital has no number of', 1, [{ id: 7 }], true, [[editor, { holderId: 7 }]]],
  ])('lead on from %s', async (_case, kyys, holders, confirms, opened) => {
    const his_YYKSHYs = [slot('上午1', { yyrq: '20240306', kyys, zje: 18 })];
    const stage = stageWith(CampusEntry.Appointment, { success: true, his_YYKSHYs }, holders, confirms);
    await stage.enter();
    stage.element.querySelector<HTMLElement>('clinic-slots ion-button')!.click();
    await stage.settle();
    expect(stage.opened).toEqual(opened);
  });

  it('lead nowhere once they have ended, though the list was loaded before', async () => {
    const dbkshy = [slot('下午1', { kghys: 2 })];
    const stage = stageWith(CampusEntry.SameDay, { success: true, dbkshy });
    await stage.enter();
    const book = stage.element.querySelector<HTMLElement>('clinic-slots ion-button')!;
    // One minute past the end of 13:00-14:00. The time is compared again at the tap, so the loaded
    // list cannot let an ended slot through.
    vi.setSystemTime(new Date(2024, 2, 5, 14, 1));
    book.click();
    await stage.settle();
    expect([stage.told, stage.opened]).toEqual([['该时段已截止，请重新选择'], []]);
    // The row changes without a new request, as being over is worked out from the clock.
    expect(rows(stage.element)).toEqual(['当天13:00-14:00已截止']);
  });

  it('lead on from a full one that the patient has paid for, and that is not settled', async () => {
    const dbkshy = [slot('下午1', { kghys: 0 })];
    const stage = stageWith(CampusEntry.SameDay, { success: true, dbkshy }, [{ id: 7, patientId: 'P1' }]);
    const held = { ghxh: 'G1', sjh: 'S1', zje: 18, yfje: 18 };
    const payments = TestBed.inject(UnsettledPayments);
    // Campus, `patid`, `pbmxxh` and `zzlxid` have to equal what the component puts together from
    // the context, the cardholder and the slot; otherwise the payment is not found and the full
    // slot stays shut.
    const place = { campus: 'M', patid: 'P1', hzxm: '周建国', pbmxxh: '下午1', zzlxid: 1 };
    payments.paid(place, held, 'T1');
    await stage.enter();
    stage.element.querySelector<HTMLElement>('clinic-slots ion-button')!.click();
    await stage.settle();
    // Comes before the expectation, so that a failing one does not leave the payment behind for
    // other tests.
    payments.forget(place);
    expect(stage.opened.map(([address]) => address)).toEqual(['internet-hospital/registration-form']);
  });
});

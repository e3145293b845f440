/*
 * Stages the appointment list page against canned gateway replies with the date held at 5 March
 * 2024, and checks what it shows, what it sends and what it tells the user. The stage helper
 * splits gateway traffic by body: enciphered bodies are list queries and take the next prepared
 * answer, plain ones are cancellations. A separate group runs the functions that turn state codes
 * and days into words, without any page.
 */
import { settings } from '@core/environment/settings';
import { strEncode } from '@core/http/block-cipher';
import { setStage } from '@core/testing/stage';
import { campuses } from '../../campuses';
import { appointmentState, dated, visitState } from '../../dated-records';
import type { HisAppointmentRecord, HisVisitRecord } from '../../his-records';
import { RegistrationDateUtils } from '../../registration-date-utils';
import { PreRegistrationListPage } from './pre-registration-list.page';

const encipher = (data: unknown) => strEncode(JSON.stringify(data), ...settings.signatureKeys);
const gateway = 'internetHospitalInterface/accessInterface';
const holder = { id: 7, name: '周建国', patientId: 'P1' };
const [main, branch] = campuses;

/**
 * With the defaults an appointment is open and unpaid at the first campus, so a test states just
 * the field that makes its record differ. The department name carries the number, which lets a
 * test find the record in the page text.
 */
const record = (yyxh: number, ghrq: string, fields: Partial<HisAppointmentRecord> = {}): HisAppointmentRecord => ({
  yyxh,
  ghrq,
  yysjd: '上午1',
  yqdm: '01',
  ksmc: `科室${yyxh}`,
  yyzt: 0,
  zfzt: '0',
  ...fields,
});

// Months count from 0, so this is 5 March at noon. Faking Date alone leaves real timers running,
// on which the page's asynchronous work may depend.
beforeEach(() => vi.useFakeTimers({ now: new Date(2024, 2, 5, 12), toFake: ['Date'] }));
afterEach(() => vi.useRealTimers());

describe('PreRegistrationListPage', () => {
  /** Plain requests are cancellations. */
  function stageWith(holders: unknown[], answers: unknown[], cancelled: object = { success: true }) {
    // Answers are used up in the order of the queries, so a test lists one for each load it
    // expects, renewals after a cancellation included.
    const answer = (body: object) => ('encodeString' in body ? encipher(answers.shift()) : cancelled);
    const replies = { [gateway]: answer, 'recMedicalCardholder/read/list': () => encipher(holders) };
    return setStage(PreRegistrationListPage, { replies });
  }
  const cancellable = ({ page }: ReturnType<typeof stageWith>) => page.showList.filter(page.mayCancel);

  it('shows the latest first, campus by campus, and cancels with the code of the campus', async () => {
    // Records 1 and 2 differ by day, 3 by its state, 4 by its payment, 5 and 6 by campus. Flags
    // come as numbers and as strings on purpose, since both have to be understood.
    const mzyyxxs = [
      record(1, '20240304'),
      record(2, '20240305'),
      record(3, '20240309', { yyzt: '1' }),
      record(4, '20240308', { zfzt: 1 }),
      record(5, '20240306', { yqdm: '02' }),
      record(6, '20240306', { yqdm: '03' }),
    ];
    const stage = stageWith(
      [holder],
      [
        { success: true, mzyyxxs },
        { success: true, mzyyxxs: [] },
      ],
    );
    await stage.enter();
    // Days 9, 8, 5 and 4 of March, latest first. Record 5 belongs to the other campus, and 6
    // carries a tag that neither list shows.
    expect(stage.page.showList.map(({ yyxh }) => yyxh)).toEqual([3, 4, 2, 1]);
    // Record 1 lies in the past, 3 has state 1 and 4 is paid, which leaves the one for today.
    expect(cancellable(stage).map(({ yyxh }) => yyxh)).toEqual([2]);

    stage.page.yqdm = branch.tag;
    expect(stage.page.showList.map(({ yyxh }) => yyxh)).toEqual([5]);
    await stage.page.cancel(stage.page.showList[0]);
    // The cancellation starts a new query; its empty answer must have arrived before the page text
    // is read.
    await stage.settle();
    const params = { hzxm: '周建国', patid: 'P1', yyxh: 5 };
    // Entry 0 is the first list query, entry 1 the cancellation. The record holds the tag of the
    // campus, but the request must carry its code.
    expect(stage.sent(gateway)[1]).toEqual({ action: 'PUTMZYYQX', yydm: branch.code, params });
    // The list was loaded twice, the cardholder once: a renewal goes on with the patient already
    // known.
    expect(stage.sent('recMedicalCardholder/read/list')).toHaveLength(1);
    expect(stage.text).toContain('没有查询到相关预约信息');
  });

  it('keeps the appointments where the hospital refuses to cancel one', async () => {
    const stage = stageWith([holder], [{ success: true, mzyyxxs: [record(1, '20240306')] }], {
      success: false,
      message: '已过取消时间',
    });
    await stage.enter();
    await stage.page.cancel(stage.page.showList[0]);
    expect(stage.told).toEqual(['已过取消时间']);
    // The query and the refused cancellation, with no renewal after them.
    expect(stage.sent(gateway)).toHaveLength(2);
    expect(stage.text).toContain('科室1');
  });

  it('asks the hospital nothing where there is no cardholder', async () => {
    const stage = stageWith([], []);
    await stage.enter();
    expect(stage.sent(gateway)).toEqual([]);
    expect(stage.text).toContain('没有查询到相关预约信息');
  });

  it.each([
    ['a reason', '系统维护中', '系统维护中'],
    ['no reason', null, '服务器出错啦~'],
  ])('shows nothing any more where the hospital refuses with %s', async (_case, message, told) => {
    const stage = stageWith(
      [holder],
      [
        { success: true, mzyyxxs: [record(1, '20240306')] },
        { success: false, message },
      ],
    );
    await stage.enter();
    // The second entry meets the refusal, and must clear the record that the first one had
    // brought.
    await stage.enter();
    expect(stage.page.showList).toEqual([]);
    expect(stage.told).toEqual([told]);
  });
});

describe('the state of a record', () => {
  const utils = new RegistrationDateUtils();

  // A code without a state of its own, such as 5, gives no text instead of failing.
  it.each<[number | string, string]>([
    [0, '已录入'],
    ['3', '已取消'],
    [8, '爽约'],
    [5, ''],
    ['', ''],
  ])('appointment %j: %s', (yyzt, state) =>
    expect(appointmentState(record(1, '20240305', { yyzt }))?.text ?? '').toBe(state),
  );

  // Code 0 is read against the day: on 5 March a visit of the 5th is waiting, one of the 6th
  // booked, one of the 4th expired. Code 3 counts as attended although its day is past.
  it.each<[number | string, string, string]>([
    [0, '20240305', '未就诊'],
    ['0', '20240306', '已预约'],
    [0, '20240304', '已过期'],
    ['3', '20240304', '已就诊'],
    ['', '20240305', ''],
    [1, '20240305', ''],
  ])('visit %j on %s: %s', (jzbz, jzrq, state) => {
    const visit: HisVisitRecord = { ghxh: 1, yqdm: main.tag, jzrq, jzsjd: '', ksmc: '', jzbz };
    expect(visitState(dated(visit, jzrq, '', utils))?.text ?? '').toBe(state);
  });
});

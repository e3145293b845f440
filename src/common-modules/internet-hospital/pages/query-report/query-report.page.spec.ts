/*
 * Drives the report page by its buttons and checks which reports are sent for saving and
 * interpreting, in which order, and what the user is told. The stage answers the cardholder
 * request from a variable that a test may change between two entries.
 */
import { settings } from '@core/environment/settings';
import { strEncode } from '@core/http/block-cipher';
import { setStage } from '@core/testing/stage';
import { QueryReportPage } from './query-report.page';

const encipher = (data: unknown) => strEncode(JSON.stringify(data), ...settings.signatureKeys);

const gateway = 'internetHospitalInterface/accessInterface';
const save = 'internetHospitalDataProcessing/saveInternetHospitalReportDate';
const interpret = 'internetHospitalDataProcessing/interpretationInternetHospitalReportDate';

const report = (bgdh: number, bglbmc: string) => ({ bgdh, bglbdm: 'A', bglbmc, bgfbsj: '2024-02-01' });
/**
 * A sent report is the listed one with type 1 added.
 */
const sentReport = (bgdh: number, bglbmc: string) => ({ ...report(bgdh, bglbmc), type: 1 });

describe('reports of the hospital', () => {
  let holders: object[];
  // The cardholders are read when the request comes, not when the stage is set, so a later change
  // of holders reaches the page.
  const stageWith = (reports: object, replies: Record<string, unknown> = {}) =>
    setStage(QueryReportPage, {
      replies: { 'recMedicalCardholder/read/list': () => encipher(holders), [gateway]: () => reports, ...replies },
    });

  beforeEach(() => {
    // Half past midnight local time: east of Greenwich a date reckoned in UTC would still be 29
    // February, and the expected window would not fit.
    vi.useFakeTimers({ toFake: ['Date'], now: new Date(2024, 2, 1, 0, 30) });
    // The second cardholder has no hospital number; the page must ask for the first.
    holders = [{ name: '周建国', patientId: 7 }, { name: '吴秀兰' }];
  });
  afterEach(() => void vi.useRealTimers());

  it('sends the ticked ones in the order of the list, and keeps the ticks on the way back', async () => {
    const lisList = [report(1, '血脂'), report(2, '肾功能'), report(3, '血常规')];
    const stage = stageWith({ lis: { lisList } }, { [interpret]: { templateList: [] } });
    await stage.enter();
    // 90 days back from 1 March 2024 is 2 December 2023, as February has 29 days that year.
    const params = { hzxm: '周建国', patid: 7, ksrq: '20231202', jsrq: '20240301', jzlb: 1 };
    expect(stage.sent(gateway)).toEqual([{ action: 'ALLREPORTS', params }]);

    // Ticked as 3, 2, 1, then 2 again, which takes its tick off. What remains must go out as 1, 3,
    // in the order of the list.
    for (const name of ['血常规', '肾功能', '血脂', '肾功能']) await stage.tap(`选择 ${name}`);
    await stage.leave();
    await stage.enter();
    await stage.tap('保存');
    await stage.tap('一键解读');
    const lis = [sentReport(1, '血脂'), sentReport(3, '血常规')];
    expect([stage.sent(save), stage.sent(interpret)]).toEqual([[{ lis }], [{ lis }]]);
    expect(stage.told).toEqual(['保存成功']);
    expect(stage.opened).toEqual([['report-analyser/result-explanation', { pageInfo: { templateList: [] } }]]);
  });

  it('has nothing to send without a ticked lab report', async () => {
    // Reports of the other two kinds are no substitute for a ticked lab report. One of them is
    // listed on the page, the other is not.
    const stage = stageWith({ ris: { risList: [report(1, '彩超')] }, mis: { misList: [report(2, '培养')] } });
    await stage.enter();
    await stage.tap('保存');
    await stage.tap('一键解读');
    expect(stage.told).toEqual(['请选择保存的报告单', '请选择解读的报告单']);
    expect(stage.text).toContain('彩超');
    expect(stage.text).not.toContain('培养');
  });

  it('shows the reports of a cardholder that the user has made meanwhile', async () => {
    const made = holders;
    holders = [];
    // The reply has no lists at all, which has to count as no reports found.
    const stage = stageWith({ success: true });
    await stage.enter();
    await stage.tap('前往维护');
    expect(stage.opened).toEqual([['internet-hospital/update-medical-card-holder']]);
    await stage.leave();
    holders = made;
    // The first entry found no cardholder, so this one has to load again instead of keeping what
    // it has.
    await stage.enter();
    expect(stage.text).toContain('未查询到相应数据');
  });
});

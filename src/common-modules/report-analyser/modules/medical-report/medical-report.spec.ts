/*
 * Tests the query page and the report page against a stage with prepared replies. The stage
 * records what was sent, told and opened, and the tests compare these records. The query tests
 * turn on the answer to the binding check, which decides between a bare query and a form; the
 * report tests turn on how loosely typed fields are read.
 */
import { RequestFailure } from '@core/http/server-reply';
import { setStage } from '@core/testing/stage';
import { throwError } from 'rxjs';
import type { MedicalReportItem } from './medical-report.server';
import { MedicalReportDetailPage } from './pages/medical-report-detail/medical-report-detail.page';
import { MedicalReportHomePage } from './pages/medical-report-home/medical-report-home.page';

const bindPath = 'medicalReport/isBindHealthRecordUserAnon';
const listPath = 'medicalReport/getReportWechaListAnon';

describe('the query for physical examinations', () => {
  // Enters the page with the identity number and phone already filled in, so that only the SMS
  // code is missing from the form.
  const open = async (bound: unknown, found: unknown = { code: 0 }) => {
    const stage = setStage(MedicalReportHomePage, {
      params: { sfzh: '33', phone: '138' },
      replies: { [bindPath]: bound, [listPath]: found },
    });
    await stage.enter();
    return stage;
  };

  // The page reads the WeChat id when it is constructed, so the stored identity must be there
  // before the stage is set.
  beforeEach(() => {
    const identity = { value: { mainOpenId: 'open-1' } };
    localStorage.setItem('zelkorin_client-UnionIdState', JSON.stringify(identity));
  });
  afterEach(() => localStorage.clear());

  // The code '0' counts as bound although it is text. The query then carries nothing but the
  // WeChat id, and a reply without data still opens the list.
  it('asks only for those whose WeChat id is unknown who they are', async () => {
    const bound = await open({ code: '0' });
    await bound.tap('查询');
    expect(bound.text).not.toContain('身份证号 ');
    expect(bound.sent(listPath)).toEqual([{ openId: 'open-1' }]);
    expect(bound.opened).toEqual([['medical-report/medical-report-list', { reportList: undefined }]]);
    // The way back finds the page as it was.
    await bound.enter();
    // The second entry sends no further check, because the first one has left an answer.
    expect(bound.sent(bindPath)).toHaveLength(1);
  });

  // The first tap stops at the missing code and sends nothing. The second sends the whole form,
  // and the code 1 in the reply is told as nothing found, without opening a page.
  it('takes a form from all others', async () => {
    const stage = await open({ code: 1, msg: '未绑定' }, { code: 1 });
    await stage.tap('查询');
    stage.page.code = '246810';
    await stage.tap('查询');
    expect(stage.sent(listPath)).toEqual([
      { openId: 'open-1', keyword: '33', phone: '138', verificationCode: '246810' },
    ]);
    expect(stage.told).toEqual(['请输入验证码', '没有查询到相关报告']);
    expect(stage.opened).toEqual([]);
  });

  // A failed check counts as not bound, so the next tap still asks for the SMS code.
  it('keeps the form when the check fails', async () => {
    const stage = await open(() => throwError(() => new RequestFailure()));
    await stage.tap('查询');
    expect(stage.told).toEqual(['服务器出错', '请输入验证码']);
  });
});

describe('the report of a physical examination', () => {
  const read = (report: Partial<MedicalReportItem>) =>
    setStage(MedicalReportDetailPage, { params: { reportDetail: { patientName: '周建国', ...report } } });

  it.each([
    [1, true],
    ['1', true],
    [0, false],
    [2, false],
    [undefined, false],
  ])('with the audit state %o shows its conclusions: %s', (auditComplete, isShown) => {
    const { text } = read({ auditComplete, checkedAdvise: '控制饮食', checkedVisitAdvise: '到内分泌科就诊' });
    expect([text.includes('控制饮食'), text.includes('体检汇总'), text.includes('就诊建议')]).toEqual([
      isShown,
      isShown,
      isShown,
    ]);
    expect(text).toContain('深度解读');
  });

  // The carriage return and the line feed each become a break, hence two. Quotation marks go only
  // where they enclose the whole text, and what is not a string gives the fallback text.
  it.each([
    ['"一\r\n二"', '一<br><br>二'],
    ['说“好”"的"话', '说“好”"的"话'],
    ['血糖<6.1', '血糖&lt;6.1'],
    [undefined, '数据异常'],
    [7, '数据异常'],
  ])('shows the text %o as %s', (text, markup) => {
    expect(read({}).page.string2object(text)).toBe(markup);
  });

  // The text '0' is marked because a string that is not empty is true, unlike the number 0.
  it('marks whatever is flagged', () => {
    const flags = [0, false, null, '', undefined, 1, true, '0'];
    const indexList = flags.map((promptFlag, position) => ({ indexName: `指标${position}`, promptFlag }));
    const { element } = read({ templateList: [{ templateName: '血脂', indexList }] });
    const marked = [...element.querySelectorAll('.active dt')].map((name) => name.textContent);
    expect(marked).toEqual(['指标5', '指标6', '指标7']);
  });
});

/*
 * Renders the component from a diagnosis and a doctor, and checks what it shows and where it
 * leads. Every test goes through show, which sets up the module, fills the inputs and reads the
 * page once, so its text and findings do not follow later changes. Navigation and toasts are
 * replaced by two mocks that the whole suite shares.
 */
import { TestBed } from '@angular/core/testing';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import type { LabDiagnosisResult, MainDoctor } from './lab-diagnosis';
import { LabDiagnosisComponent } from './lab-diagnosis.component';

describe('the diagnosis from lab values', () => {
  const push = vi.fn();
  const showToast = vi.fn();
  // The detail id differs from the id so that a test can tell them apart: disease 5 has 505, which
  // is what the opened address carries.
  const disease = (id: number, name: string) => ({ id, name, diseaseDetailId: 500 + id });

  function show(diagnosis?: LabDiagnosisResult, doctorInfo?: MainDoctor) {
    // Both ways of navigating share one mock, so a call by either counts.
    TestBed.configureTestingModule({
      providers: [
        { provide: AppNavController, useValue: { push, startModule: push } },
        { provide: ToastUtils, useValue: { showToast } },
      ],
    });
    const fixture = TestBed.createComponent(LabDiagnosisComponent);
    fixture.componentRef.setInput('diagnosis', diagnosis);
    fixture.componentRef.setInput('doctorInfo', doctorInfo);
    fixture.detectChanges();
    const element = fixture.nativeElement as HTMLElement;
    // A tag whose aria-pressed is true gets a "!", so a pressed 甲 is read as "甲!".
    const findings = [...element.querySelectorAll('button.tag')].map(
      (tag) => tag.textContent!.trim() + (tag.ariaPressed === 'true' ? '!' : ''),
    );
    return { page: fixture.componentInstance, text: element.textContent!, findings };
  }

  // The mocks outlive a test; calls left from an earlier one would upset the expectation that
  // nothing was pushed.
  beforeEach(() => vi.clearAllMocks());

  it.each<[string, LabDiagnosisResult, string[]]>([
    [
      'the main disease first',
      { list: { summaryA1Detail: disease(1, '甲'), summaryA2Detail: [disease(2, '乙'), disease(3, '丙')] } },
      ['甲!', '乙', '丙'],
    ],
    [
      'no main disease',
      { list: { summaryA1Detail: {}, summaryA2Detail: [disease(2, '乙')] }, hepatitisResult: {} },
      ['乙'],
    ],
    [
      'a tumour and a hepatitis without any disease',
      { list: {}, tumorResult: { summaryA1Detail: disease(4, '丁') }, hepatitisResult: disease(5, '戊') },
      ['丁!', '戊!'],
    ],
  ])('shows %s', (_title, diagnosis, expected) => {
    expect(show(diagnosis).findings).toEqual(expected);
  });

  it('opens a finding among the bot’s knowledge', () => {
    const { page } = show({ hepatitisResult: disease(5, '戊') });
    page.diseaseSelected(page.assistDiagnoseHEPATITISRESULT[0]);
    const info = { show_msg: '戊', show_id: 505, type: 'disease' };
    expect(push).toHaveBeenCalledWith('pelkin-bot/pelkin-detail/505', { info });
  });

  it('asks for the advised indexes, but not for the one that the platform works out itself', () => {
    const adviseReportDetail = [
      { reportId: 3, reportName: '尿常规' },
      { reportId: 4, reportName: '肾功能' },
    ];
    const sinceTransplant = { id: 11, name: '移植术后时间' };
    show({ list: { adviseReportDetail, adviseIndexDetail: [sinceTransplant] } }).page.supplyIndex();
    expect(push).not.toHaveBeenCalled();
    expect(showToast).toHaveBeenCalledOnce();

    // TestBed refuses a new configuration once it has created a component, so the second show
    // needs this reset.
    TestBed.resetTestingModule();
    const adviseIndexDetail = [sinceTransplant, { id: 12, name: '尿蛋白' }];
    show({ list: { adviseReportDetail, adviseIndexDetail } }).page.supplyIndex();
    // One further index is enough to open the page, and then 11 goes along in the ids.
    expect(push).toHaveBeenCalledWith('group/supply-index', { ids: '11,12', reportIds: '3,4' });
  });

  // The last two columns say whether the report is announced and whether the invitation appears.
  // An empty doctor object brings the invitation; undefined brings neither.
  it.each<[string, LabDiagnosisResult | undefined, MainDoctor | undefined, boolean, boolean]>([
    ['a doctor and an empty main disease', { list: { summaryA1Detail: {} } }, { doctorName: '林若溪' }, true, false],
    ['a doctor and no main disease', { list: {} }, { doctorName: '林若溪' }, false, false],
    ['no doctor', { list: { summaryA1Detail: {} } }, {}, false, true],
    ['no answer about the doctor', { list: { summaryA1Detail: {} } }, undefined, false, false],
  ])('with %s', (_title, diagnosis, doctor, announcesReport, invites) => {
    const { text } = show(diagnosis, doctor);
    expect([text.includes('将为你出具详细的诊疗报告'), text.includes('智慧社区')]).toEqual([announcesReport, invites]);
  });
});

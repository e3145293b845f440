/*
 * Runs the inquiry page on stubbed services through one story: the first request fails, a retry
 * brings a known disease, and then the form changes step by step. After the steps it checks
 * whether leaving the page would ask first.
 */
import { TestBed } from '@angular/core/testing';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { enterPage } from '@core/navigation/testing/page-life';
import { WaysBack } from '@core/navigation/way-back';
import { ModalUtils } from '@core/overlays/modal-utils';
import { RecordAccessServerApis } from '@shared/health-record/server/record-access.server';
import { type Observable, of, throwError } from 'rxjs';
import { DiagnosisServer } from '../../diagnosis.server';
import { InquiryPage } from './inquiry.page';

/**
 * The empty template and import list leave the child components out, so the page class is tested
 * by itself.
 */
function setServices(getParams: () => object, getInquiryInfo: () => Observable<unknown>) {
  TestBed.configureTestingModule({
    providers: [
      { provide: AppNavController, useValue: { getParams } },
      { provide: ModalUtils, useValue: {} },
      { provide: DiagnosisServer, useValue: { getInquiryInfo } },
      { provide: RecordAccessServerApis, useValue: { checkHealthRecordPublic: () => of({ data: {} }) } },
    ],
  }).overrideComponent(InquiryPage, { set: { template: '', imports: [] } });
}

it('knows what the patient has also when only a second try has brought it, and asks before the doctor’s own words are lost', async () => {
  const disease = { diseaseId: 4, diseaseName: '肾性贫血' };
  // Shifted off one per request: entering the page uses up the error, so the disease can come from
  // the retry alone.
  const replies = [throwError(() => new Error()), of({ data: { circleInfo: {}, treatment: disease, submit: {} } })];
  setServices(
    () => ({ mainItem: { questionId: 1, inquiry: { patientUserId: 1001, expertCircleId: 501 } } }),
    () => replies.shift()!,
  );
  const page = TestBed.createComponent(InquiryPage);
  await enterPage(page);
  await page.componentInstance.info.retry();
  const { form } = page.componentInstance;
  expect(form.diagnosis.disease).toEqual(disease);
  const asks = () => !!TestBed.inject(WaysBack).of(page.nativeElement);
  expect(asks()).toBe(false);
  form.diagnose({ disease: { diseaseId: 5, diseaseName: '高尿酸血症' } });
  // Text that arrives through `treat` counts as recommended and may be lost without a question;
  // the words appended below are the doctor's own.
  form.treat({ step: { treatmentList: ['降尿酸药物：非布司他片'] } });
  expect(asks()).toBe(false);
  form.treatmentText += '每天喝水两升';
  expect(asks()).toBe(true);
});

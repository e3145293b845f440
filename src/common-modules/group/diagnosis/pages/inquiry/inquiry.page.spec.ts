import { TestBed } from '@angular/core/testing';
import { AppEvents } from '@core/events/app-events';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { enterPage } from '@core/navigation/testing/page-life';
import { ModalUtils } from '@core/overlays/modal-utils';
import { RecordAccessServerApis } from '@shared/health-record/server/record-access.server';
import { type Observable, of, throwError } from 'rxjs';
import { DiagnosisServer } from '../../diagnosis.server';
import { InquiryPage } from './inquiry.page';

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

it('knows what the patient has also when only a second try has brought it', async () => {
  const disease = { diseaseId: 4, diseaseName: '肾性贫血' };
  const replies = [throwError(() => new Error()), of({ data: { circleInfo: {}, treatment: disease, submit: {} } })];
  setServices(
    () => ({ mainItem: { questionId: 1, inquiry: { patientUserId: 1001, expertCircleId: 501 } } }),
    () => replies.shift()!,
  );
  const page = TestBed.createComponent(InquiryPage);
  await enterPage(page);
  await page.componentInstance.info.retry();
  expect(page.componentInstance.disease).toEqual(disease);
});

it('takes what the doctor has chosen for its own patient only, though another one is open above', async () => {
  let patientUserId = 0;
  const getParams = () => ({ mainItem: { questionId: 1, inquiry: { patientUserId, expertCircleId: 501 } } });
  const info = { circleInfo: {}, treatment: {}, submit: {} };
  setServices(getParams, () => of({ data: info }));
  const events = TestBed.inject(AppEvents);
  const open = async (patient: number) => {
    patientUserId = patient;
    const page = TestBed.createComponent(InquiryPage);
    await enterPage(page);
    return page;
  };
  const choose = (remark: string) => events.publish('treatment:changed', { data: { dataType: -1, remark } });
  const diagnose = (patient: number, diseaseName: string) =>
    events.publish('disease:changed', { patientUserId: patient, disease: { diseaseId: 4, diseaseName } });

  const lower = await open(1001);
  const upper = await open(1004);
  choose('给 1004');
  expect([lower, upper].map((page) => page.componentInstance.showContentText)).toEqual(['', '给 1004']);

  // From there the doctor comes back to the page on which the plan for the lower one is being made.
  upper.destroy();
  choose('给 1001');
  expect(lower.componentInstance.showContentText).toBe('给 1001');

  // Confirmed for the other patient, and answered late.
  diagnose(1004, '肾性贫血');
  expect(lower.componentInstance.disease).toBeUndefined();
  diagnose(1001, '高脂血症');
  expect(lower.componentInstance.disease?.diseaseName).toBe('高脂血症');
});

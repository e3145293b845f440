/*
 * Checks that the page names the person the order is really for, even when answers get lost or
 * come late. A stubbed popover returns a fixed choice, canned replies play the server, and
 * videoOrder:update is published by hand where another page would do it. The tests then read
 * patientInfo.name, and the first group also submits to see whether the page closes.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { AppEvents } from '@core/events/app-events';
import { RequestFailure } from '@core/http/server-reply';
import { PopoverUtils } from '@core/overlays/popover-utils';
import { setStage } from '@core/testing/stage';
import { Subject, throwError } from 'rxjs';
import type { PatientChoice } from '../../components/select-patient/select-patient.component';
import { VideoQuestionnairePage } from './video-questionnaire.page';

const orders = 'hmPhoneVideoOrderMain';
/**
 * All three answers are filled in, so a missing patient is the one thing that can stop submit.
 */
const order = { id: 7, symptom: '咳嗽', pathogenesis: '受凉', consultation: '要不要拍片？' };

describe('VideoQuestionnairePage', () => {
  // The columns are the case, what the popover returns, and the name the server holds for the
  // order; undefined means that this question gets no answer either.
  it.each<[string, PatientChoice, string | undefined]>([
    ['the answer to a choice was lost', { state: 'select', patientId: 2, name: '吴秀兰' }, '吴秀兰'],
    ['a person was stored, and the editor left', { state: 'add' }, '吴秀兰'],
    ['nobody knows', { state: 'select', patientId: 2, name: '吴秀兰' }, undefined],
  ])('names the person whom the order is for: %s', async (_case, choice, onFile) => {
    // Status 0 is how HttpClient reports a request that got no response, so the binding may or may
    // not have been stored.
    const silence = throwError(() => new RequestFailure({}, new HttpErrorResponse({ status: 0 })));
    const stage = setStage(VideoQuestionnairePage, {
      params: { orderMainDetail: { ...order, hmPatientFamilyInfo: { id: 1, name: '周建国' } } },
      replies: {
        'hmPatientFamily/getPatientFamilyList': { data: [] },
        [`${orders}/updatePVOrderMainPatient`]: silence,
        [`${orders}/getPVOrderMainDetail`]: onFile ? { data: { hmPatientFamilyInfo: { name: onFile } } } : silence,
      },
      providers: [{ provide: PopoverUtils, useValue: { openPopover: async () => choice } }],
    });
    await stage.settle();
    await stage.page.choosePatient();
    // In the last case the name stays empty: neither the old 周建国 nor the chosen 吴秀兰 is certain,
    // and submit then leaves the page open.
    expect(stage.page.patientInfo.name).toBe(onFile);
    await stage.tap('提交');
    expect(stage.closedWith).toEqual(onFile ? [true] : []);
  });

  it('names the person who was chosen, whatever a look at the order before that brings', async () => {
    // Holds back the answer to the look that the event starts, until the choice has been made.
    const late = new Subject<object>();
    const choice: PatientChoice = { state: 'select', patientId: 2, name: '吴秀兰' };
    const stage = setStage(VideoQuestionnairePage, {
      params: { orderMainDetail: order },
      replies: {
        'hmPatientFamily/getPatientFamilyList': { data: [] },
        [`${orders}/getPVOrderMainDetail`]: late,
        [`${orders}/updatePVOrderMainPatient`]: {},
      },
      providers: [{ provide: PopoverUtils, useValue: { openPopover: async () => choice } }],
    });
    await stage.settle();
    TestBed.inject(AppEvents).publish('videoOrder:update');
    await stage.page.choosePatient();
    // This answer belongs to a look from before the choice. Without the comparison of turns in
    // lookForPatient, 周建国 would replace 吴秀兰 here.
    late.next({ data: { hmPatientFamilyInfo: { name: '周建国' } } });
    await stage.settle();
    expect(stage.page.patientInfo.name).toBe('吴秀兰');
  });

  it('names another person once the order turns out to be for that one', async () => {
    const stage = setStage(VideoQuestionnairePage, {
      params: { orderMainDetail: { ...order, hmPatientFamilyInfo: { id: 1, name: '周建国' } } },
      replies: { [`${orders}/getPVOrderMainDetail`]: { data: { hmPatientFamilyInfo: { name: '周小雨' } } } },
      providers: [{ provide: PopoverUtils, useValue: {} }],
    });
    // Nobody chooses anything in this test; the event alone makes the page ask for the order
    // again.
    TestBed.inject(AppEvents).publish('videoOrder:update');
    await stage.settle();
    expect(stage.page.patientInfo.name).toBe('周小雨');
  });
});

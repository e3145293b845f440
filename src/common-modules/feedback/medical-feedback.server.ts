/*
 * Posts feedback to the server, either as items about lab values or as one free text.
 */
import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { MedicalFeedbackItem } from './medical-feedback-item';

@Injectable({ providedIn: 'root' })
export class MedicalFeedbackServer extends ServerApis {
  /** On the advice about certain lab values. */
  saveFeedbackToMedicalReport(body: { feedbackList: MedicalFeedbackItem[] }) {
    // Items go out whole, with the advice that was given beside the user's own.
    return this.outcomeOrMsg('POST', 'h', 'medicalFeedback/saveFeedbackToMedicalReport', body);
  }

  saveFeedbackToComments(content: string) {
    return this.outcomeOrMsg('POST', 'h', 'medicalFeedback/saveFeedbackToComments', { content });
  }
}

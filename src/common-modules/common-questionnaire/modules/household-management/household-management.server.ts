/*
 * Gathers the server calls for an applicant's questionnaires, hospitals and signed statements. The
 * applicant's id comes from the shared registration and is read anew for each call, so a call
 * follows whatever registration is current. Questionnaires are loaded by template id through the
 * inherited questionnaireContent, and on the way back withApplicant adds the id and the level
 * before they are posted.
 */
import { Injectable, inject } from '@angular/core';
import { type Id, isCodeZero } from '@core/http/server-reply';
import type { PageRequest } from '@shared/lists/paged-list';
import { type FilledQuestionnaire, QuestionnaireServer } from '../../questionnaire/questionnaire.server';
import { HouseholdRegistration } from './registration';

export interface ExaminationHospital {
  id: Id;
  name: string;
}

/** What the applicant has already handed in. */
interface HealthStatement {
  epidemicExist: boolean;
  notificationExist: boolean;
  declarationExist: boolean;
}

export interface LevelQuestionnaire {
  id: Id;
  name: string;
  /** 0: still to be filled in. */
  isWrite: number;
}

/** Domestic workers on their way to a health certificate. */
@Injectable({ providedIn: 'root' })
export class HouseholdManagementServer extends QuestionnaireServer {
  private readonly registration = inject(HouseholdRegistration);

  /**
   * Overrides the inherited property, so that code of the base class which reads it gets the
   * registration's id as well. A getter rather than a field, because the id can change during this
   * singleton's life.
   */
  protected override get authorInfoId(): Id | null {
    return this.registration.authorInfoId;
  }

  getHospitalList(filter: PageRequest & { hospitalName: string }) {
    return this.rowsOrRefusal<ExaminationHospital>('POST', 'p', 'api/getHospitalList', filter);
  }

  findHealthQualificationQuestionnaire(levelId: number) {
    return this.rowsOrRefusal<LevelQuestionnaire>('GET', 'o', 'questionnaire/findHealthQualificationQuestionnaire', {
      levelId,
      authorInfoId: this.authorInfoId,
    });
  }

  getQuestionnaireContentByTemplateId(templateId: Id) {
    return this.questionnaireContent({ templateId, authorInfoId: this.authorInfoId });
  }

  /**
   * Posts to the same address as updateEpidemicHistory, but judges the reply by isCodeZero. Use
   * this one when only success matters, the other when the reply's data are needed.
   */
  updateHmQuestionnaireHistory(questionnaire: FilledQuestionnaire) {
    return this.outcomeOrMsg(
      'POST',
      'o',
      'questionnaire/updateHmQuestionnaireHistory',
      this.withApplicant(questionnaire),
      isCodeZero,
    );
  }

  /** Whether the applicant may come to the examination, by what the questionnaire says. */
  updateEpidemicHistory(questionnaire: FilledQuestionnaire) {
    return this.data<{ epidemicHistoryResult?: boolean }>(
      'POST',
      'o',
      'questionnaire/updateHmQuestionnaireHistory',
      this.withApplicant(questionnaire),
    );
  }

  getHealthStatement() {
    return this.data<HealthStatement>('GET', 'o', 'questionnaire/getHealthStatement', {
      authorInfoId: this.authorInfoId,
    });
  }

  /**
   * Turns { templateId, content } into { authorInfoId, healthQualificationLevel, templateId,
   * content }. The questionnaire is spread last, so a field of the same name in it would win over
   * the applicant's.
   */
  private withApplicant(questionnaire: FilledQuestionnaire) {
    // Read from storage at the moment of sending, not from the registration's record.
    const healthQualificationLevel = this.storage.getItem<number>('healthQualificationLevel');
    return { authorInfoId: this.authorInfoId, healthQualificationLevel, ...questionnaire };
  }
}

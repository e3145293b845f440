/*
 * Speaks to the server for a town's screening, from templates and questions to sent answers,
 * look-up lists and staff numbers. The requests go through helpers of the base class, which also
 * supplies storage and authorInfoId. Two calls are linked through storage: the home page keeps the
 * staff member that getKelmoraStaffNoByStaffNo finds, and updateHmQuestionnaireHistory reads the
 * number back when answers are sent.
 */
import { Injectable } from '@angular/core';
import { type Id, isCodeZero } from '@core/http/server-reply';
import type { PageRequest } from '@shared/lists/paged-list';
import type { HmModuleType } from '@shared/questionnaires/questionnaire-enums';
import { type FilledQuestionnaire, QuestionnaireServer } from '../../questionnaire/questionnaire.server';

export interface QuestionnaireTemplate {
  id: Id;
  name: string;
}

/** Who screens the residents. Stays signed in on this phone. */
export interface Staff {
  /**
   * False when there is no such staff member; getKelmoraStaffNoByStaffNo judges the reply by it.
   */
  exist: boolean;
  staffNo: string;
  name: string;
}

export interface Screening {
  id: Id;
  templateName: string;
  authorName: string;
  createTime: string;
}

interface DictionaryItem {
  code: string;
  name: string;
}

/**
 * Page number and size together with the programme whose rows are wanted.
 */
type ProgrammePage = PageRequest & { hmModuleType: HmModuleType };

/** A town's screening of its residents. */
@Injectable({ providedIn: 'root' })
export class KelmoraQuestionnaireServer extends QuestionnaireServer {
  findHmQuestionnaireTemplateList(filter: ProgrammePage) {
    return this.rows<QuestionnaireTemplate>('POST', 'o', 'questionnaire/findQuestionnaireTemplateListOfPage', filter);
  }

  getQuestionnaireContentByTemplateId(templateId: Id) {
    return this.questionnaireContent({ templateId, authorInfoId: this.authorInfoId });
  }

  updateHmQuestionnaireHistory(questionnaire: FilledQuestionnaire) {
    // The staff number is read at the moment of sending and is undefined when nobody is signed in.
    // The questionnaire is spread last, so a field of the same name in it would win over the two
    // above.
    return this.outcomeOrMsg(
      'POST',
      'o',
      'questionnaire/updateHmQuestionnaireHistory',
      {
        kelmoraStaffNo: this.storage.getItem<Staff>('staff')?.staffNo,
        authorInfoId: this.authorInfoId,
        ...questionnaire,
      },
      isCodeZero,
    );
  }

  findHmQuestionnaireHistoryOfPage(filter: ProgrammePage) {
    return this.rowsOrRefusal<Screening>('POST', 'o', 'questionnaire/findHmQuestionnaireHistoryOfPage', filter);
  }

  getPlainTextQuestionnaireContentByHistoryId(historyId: Id) {
    return this.dataOrRefusal<{
      questionList?: { questionContent: string; textAnswer?: string | number | null }[] | null;
    }>('GET', 'o', 'questionnaire/getPlainTextQuestionnaireContentByHistoryId', { historyId });
  }

  findDiagnosisCodeOfPage(filter: PageRequest & { type: string; name: string }) {
    return this.rowsOrRefusal<DictionaryItem>('POST', 'q', 'tDisease/findDiagnosisCodeOfPage', filter);
  }

  findEthnicityList(name: string) {
    return this.rowsOrRefusal<DictionaryItem>('GET', 'e', 'dictionary/findEthnicityList', { name });
  }

  getKelmoraStaffNoByStaffNo(staffNo: string) {
    return this.outcome<Staff>(
      'GET',
      'o',
      'questionnaire/getKelmoraStaffNoByStaffNo',
      { staffNo },
      ({ exist }) => exist,
    );
  }
}

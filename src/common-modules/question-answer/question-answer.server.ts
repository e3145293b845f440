import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import { map } from 'rxjs';

export interface PossibleDisease {
  name: string;
  /** How likely it is, in per cent, with or without "%". */
  score?: string | null;
  /** 4: high risk. */
  level?: number;
  /** Its entry among the medical knowledge. */
  tavimo_disease_id: Id;
}

/** A question of one step, as the server sends it. */
export interface SelfDiagnosisQuestion {
  qid: Id;
  name?: string;
  /** See `AskedQuestion`. "4" is the result. */
  layout_type: string;
  options?: { name: string }[] | null;
  /** The answer to begin with. */
  selected?: string | null;
  /** "0": the question is asked. */
  hide?: string;
  /** Of the result. */
  result_list?: PossibleDisease[] | null;
  /** Stands for a result without diseases. */
  display_msg?: string | null;
}

/** What a step sends: the answers of the page before it, and no others. The server keeps the dialogue together. */
export interface StepAnswers {
  queList: { answer: string; qid: Id }[];
  sessionResultId: Id;
  type: number;
}

export interface DiseaseTreatmentSection {
  fieldName?: string;
  /** Markup. */
  content?: string;
}

export interface DiseaseLabTest {
  id: Id;
  name: string;
}

/** As numbers they would be none that the app knows, and the page would stay empty. */
const withCodesAsTexts = (question: SelfDiagnosisQuestion): SelfDiagnosisQuestion => ({
  ...question,
  layout_type: String(question.layout_type),
  hide: String(question.hide),
});

@Injectable({ providedIn: 'root' })
export class QuestionAnswerServer extends ServerApis {
  /** Begins a dialogue. */
  getSessionResultId() {
    return this.outcomeOrMsg<{ id?: Id }>('PUT', 'b', 'getSessionResultId', undefined, ({ id }) => !!id);
  }

  /** Takes the answers of a step, and gives the questions of the next. */
  nextQueQuestion(answers: StepAnswers) {
    const url = 'queQuestion/nextQueQuestion';
    return this.outcome<{ result?: SelfDiagnosisQuestion[] | null }>(
      'PUT',
      'b',
      url,
      answers,
      ({ result }) => !!result?.length,
    ).pipe(map(({ result }) => ({ result: result!.map(withCodesAsTexts) })));
  }

  /** The user's own description, with what the server has recognised in it marked. */
  getTipSymptomDescAnon(params: { sessionResultId: Id; symptomDesc: string }) {
    return this.data<{ result?: string }>('PUT', 'b', 'queQuestion/getTipSymptomDescAnon', params);
  }

  getDiseaseTreatment(id: Id) {
    const url = `disease/read/getDiseaseTreatment?${id ? `id=${id}` : ''}`;
    return this.data<{ detail?: DiseaseTreatmentSection[] | null }>('GET', 'q', url);
  }

  getMedLabScienceByDiseaseId(diseaseId: Id) {
    const url = `medLabScience/getMedLabScienceByDiseaseId?${diseaseId ? `diseaseId=${diseaseId}` : ''}`;
    return this.rows<DiseaseLabTest>('GET', 'q', url);
  }
}

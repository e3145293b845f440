import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';
import { map } from 'rxjs';

export interface TriageOption {
  name: string;
  /** The user has ticked it. */
  checked?: boolean;
}

export interface TriageDepartment {
  departmentName: string;
  departmentIntroduce?: string;
}

/** An entry of the dialogue, as the server sends it. */
export interface TriageItem {
  /** "1" asks for one choice, "2" for several, "3" for a text; "4" is the result. */
  layout_type: string;
  qid?: Id;
  /** The question. */
  name?: string;
  options?: TriageOption[] | null;
  display_msg?: string;
  result_list?: TriageDepartment[] | null;
  /** The user has answered it. */
  hide?: boolean;
}

/** The latest answer. The first request of a dialogue has none. */
export interface TriageStep {
  answer?: string;
  qid?: Id;
  /** 0, or the layout of the choice that was made last. */
  type: number | string;
  sessionResultId?: Id;
}

@Injectable({ providedIn: 'root' })
export class QuestionAnswerThreeServer extends ServerApis {
  /** Begins a dialogue, which the server keeps together by this id. */
  getSessionResultId() {
    return this.outcomeOrMsg<{ id?: Id }>('PUT', 'b', 'getSessionResultId', undefined, ({ id }) => !!id);
  }

  /** Takes an answer, and gives the entry that follows from it. */
  previewGuidance(request: TriageStep) {
    return this.data<{ result?: TriageItem | null }>('PUT', 'b', 'queQuestion/previewGuidance', request).pipe(
      map((data) => {
        const item = data?.result;
        // As a number it would be no kind that the app knows.
        return { result: item && { ...item, layout_type: String(item.layout_type) } };
      }),
    );
  }
}

import type { Id } from '@core/http/server-reply';
import { OwnStorage } from '@core/state/own-storage';
import { Injectable, inject } from '@angular/core';
import type { QuestionnaireContent } from './template';

/** Which answers may come back: those to this questionnaire, by this person. */
export interface DraftOwner {
  templateId: Id;
  /** The identity number of whoever is asked; several people are asked on one phone. Null where nobody has said. */
  idCode: string | null;
}

/** Half-answered questionnaires on this phone, for the next time they are opened, also after the app has ended. */
@Injectable({ providedIn: 'root' })
export class QuestionnaireDrafts {
  private readonly storage = inject(OwnStorage);

  /** Only what belongs to this owner. Drafts of earlier versions of the app do not say whose they are. */
  read(name: string, owner: Partial<DraftOwner>): QuestionnaireContent | null {
    const draft = this.storage.getItem<QuestionnaireContent & Partial<DraftOwner>>(name);
    const marks = Object.keys(owner) as (keyof DraftOwner)[];
    const isOwn = marks.every((mark) => draft?.[mark] === undefined || String(draft[mark]) === String(owner[mark]));
    return draft?.questionList && isOwn ? draft : null;
  }

  write(name: string, owner: Partial<DraftOwner>, { summaryList, questionList }: QuestionnaireContent): void {
    this.storage.setItem(name, { ...owner, summaryList, questionList });
  }

  remove(name: string): void {
    this.storage.removeItem(name);
  }
}

import type { Id } from '@core/http/server-reply';
import { OwnStorage } from '@core/state/own-storage';
import { Injectable, inject } from '@angular/core';
import { type QuestionnaireContent, relationOf } from './template';

/** Answers to a town's screening, and those of an applicant for a health certificate, which the questionnaire's id follows. */
export const SCREENING_DRAFT = 'kmQuestionaireDetail';
export const APPLICANT_DRAFT = 'hmQuestionaireDetail';

/** Which answers may come back: those to this questionnaire, by this person. */
export interface DraftOwner {
  templateId: Id;
  /** The identity number of whoever is asked; several people are asked on one phone. Null where nobody has said. */
  idCode: string | null;
}

const keyOf = (name: string, { templateId, idCode }: Partial<DraftOwner>) => `${name}/${templateId}/${idCode}`;

/** Half-answered questionnaires on this phone, for the next time they are opened, also after the app has ended. */
@Injectable({ providedIn: 'root' })
export class QuestionnaireDrafts {
  private readonly storage = inject(OwnStorage);

  read(name: string, owner: Partial<DraftOwner>): QuestionnaireContent | null {
    this.takeOver(name, owner);
    const draft = this.storage.getItem<QuestionnaireContent>(keyOf(name, owner));
    return draft?.questionList ? draft : null;
  }

  write(name: string, owner: Partial<DraftOwner>, { summaryList, questionList }: QuestionnaireContent): void {
    this.storage.setItem(keyOf(name, owner), { summaryList, questionList });
  }

  remove(name: string, owner: Partial<DraftOwner>): void {
    this.storage.removeItem(keyOf(name, owner));
  }

  /** Whoever is asked has another name or number than was written first, and goes on with all that was begun. */
  correct<Person extends { idCode: string }>(name: string, former: Person, corrected: Person): void {
    const ending = `/${former.idCode}`;
    for (const key of this.storage.names.filter((own) => own.startsWith(name) && own.endsWith(ending))) {
      const draft = this.storage.getItem<QuestionnaireContent>(key);
      for (const question of draft?.questionList ?? []) {
        const fact = relationOf(question).baseInfoColumn as keyof Person | undefined;
        if (fact && question.textAnswer && question.textAnswer === former[fact]) {
          question.textAnswer = corrected[fact] as string;
        }
      }
      this.storage.removeItem(key);
      this.storage.setItem(`${key.slice(0, -ending.length)}/${corrected.idCode}`, draft);
    }
  }

  /** Earlier versions of the app kept one draft for all, and at first did not say whose it was. */
  private takeOver(name: string, owner: Partial<DraftOwner>): void {
    const stored = this.storage.getItem<QuestionnaireContent & Partial<DraftOwner>>(name);
    if (!stored) return;
    this.write(name, { ...owner, ...stored }, stored);
    this.storage.removeItem(name);
  }
}

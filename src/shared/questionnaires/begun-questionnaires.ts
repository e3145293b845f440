import { Injectable } from '@angular/core';
import { userChanges } from '@core/login/session';
import { type Observable, of, tap } from 'rxjs';

/**
 * Questionnaires that the user has begun and not sent yet. Answers are written into a questionnaire's own records, so whoever
 * comes back to it, after a look at another page, finds them:
 *
 *     readonly questions = loaded(() => this.begun.open('nutrition', () => this.server.questions()));
 *
 *     async send() {
 *       if (await this.underLoading(() => this.server.send(this.questions.value))) this.begun.end('nutrition');
 *     }
 *
 * They end with the app, and with the user.
 */
@Injectable({ providedIn: 'root' })
export class BegunQuestionnaires {
  private readonly begun = new Map<string, object>();

  constructor() {
    userChanges().subscribe(() => this.begun.clear());
  }

  /** The questionnaire as the user has left it, or else a new one. */
  open<T extends object>(name: string, load: () => Observable<T | null>): Observable<T | null> {
    const begun = this.begun.get(name) as T | undefined;
    return begun ? of(begun) : load().pipe(tap((loaded) => loaded && this.begun.set(name, loaded)));
  }

  /** The same for a form that needs nothing of the server. */
  openForm<T extends object>(name: string, empty: T): T {
    const form = (this.begun.get(name) as T | undefined) ?? empty;
    this.begun.set(name, form);
    return form;
  }

  /** It has been sent: the next one begins without answers. */
  end(name: string): void {
    this.begun.delete(name);
  }
}

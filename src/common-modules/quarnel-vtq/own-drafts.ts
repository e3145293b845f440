import { Injectable, inject } from '@angular/core';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { BaseLocalStorage } from '@core/state/local-storage';
import { OwnStorage } from '@core/state/own-storage';
import { StateService } from '@core/state/state.service';

const asGiven = (name: string) => `${name}_as_given`;

/**
 * Answers that are kept on the phone until they are sent: those that the user has saved, and beside them those of a filling
 * that has not come to an end, since the phone may end the app. A family shares the phone, and everybody finds the own ones.
 */
@Injectable({ providedIn: 'root' })
export class OwnDrafts {
  private readonly storage = inject(BaseLocalStorage);
  private readonly ownStorage = inject(OwnStorage);
  private readonly stateService = inject(StateService);

  /** Null where the user has kept nothing, which is not the same as a draft without answers. */
  read<Answer>(name: string): Answer[] | null {
    return this.ownStorage.getItem<Answer[]>(asGiven(name)) ?? this.draftsOf<Answer>(name)[this.userId] ?? null;
  }

  /** The answers as they are given. What the user has saved before stays, and what was sent last is hidden by none. */
  keep(name: string, answers: readonly object[]): void {
    if (answers.length) this.ownStorage.setItem(asGiven(name), answers);
    else this.endFilling(name);
  }

  /** The user leaves, and has said what is to be saved. */
  endFilling(name: string): void {
    this.ownStorage.removeItem(asGiven(name));
  }

  /** Says whether the phone has kept it. */
  write(name: string, answers: readonly object[]): boolean {
    return this.storage.setItem(name, { ...this.draftsOf(name), [this.userId]: answers });
  }

  remove(name: string): void {
    this.endFilling(name);
    const drafts = this.draftsOf(name);
    delete drafts[this.userId];
    if (Object.keys(drafts).length) this.storage.setItem(name, drafts);
    else this.storage.removeItem(name);
  }

  private get userId(): string {
    return String(this.stateService.getState(userDetailInfoState.stateName).userId);
  }

  /** By user id. Earlier versions of the app kept one draft, partly as JSON, and did not say whose it was. */
  private draftsOf<Answer>(name: string): Partial<Record<string, Answer[]>> {
    type Drafts = Partial<Record<string, Answer[]>>;
    const stored = this.storage.getItem<Drafts | Answer[] | string>(name) ?? {};
    const drafts = typeof stored === 'string' ? (JSON.parse(stored) as Answer[]) : stored;
    return Array.isArray(drafts) ? { [this.userId]: drafts } : drafts;
  }
}

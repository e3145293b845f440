import { Injectable, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { unionIdState } from '@core/login/login-state';
import { OwnAccount } from '@core/login/own-account';
import { BaseLocalStorage } from '@core/state/local-storage';
import { StateService } from '@core/state/state.service';
import { type MedicineReminder, isToCome, lastOf } from './medicine-reminder.server';

const ownKey = 'medicine-reminders-own';

interface Copy {
  /** Whose it is. The user's own id is not known while users change. */
  mainUnionId?: string;
  userId?: Id;
  reminders: MedicineReminder[];
}

/**
 * The reminders of the account that has logged in, as they were when it was last in use. They go on while the user acts for
 * a relative: the server then lists the relative's alone.
 */
@Injectable({ providedIn: 'root' })
export class OwnReminders {
  private readonly storage = inject(BaseLocalStorage);
  private readonly stateService = inject(StateService);
  private readonly ownAccount = inject(OwnAccount);
  private stored = this.storage.getItem<Copy>(ownKey);
  private last = lastOf(this.stored?.reminders ?? []);

  constructor() {
    // A binding to WeChat gives the same user another main account, which takes the copy along.
    this.stateService.subscribeState(unionIdState.stateName).subscribe(({ mainUnionId }) => {
      const { stored } = this;
      if (!mainUnionId || !stored) return;
      const isSame = stored.userId !== undefined && this.ownAccount.isOf(stored.userId);
      if (isSame || stored.mainUnionId === mainUnionId) this.store({ ...stored, mainUnionId });
    });
  }

  /** There are none once somebody else has logged in, or nobody is in. */
  get copy(): MedicineReminder[] | undefined {
    const { mainUnionId } = this.stateService.getState(unionIdState.stateName);
    return mainUnionId && this.stored?.mainUnionId === mainUnionId ? this.stored.reminders : undefined;
  }

  /** The time of the last dose to which the phone still calls the user; missing where there is none to come. */
  get until(): string | undefined {
    return this.last && this.copy && isToCome(this.last) ? this.last : undefined;
  }

  keep(reminders: MedicineReminder[]): void {
    const { mainUnionId } = this.stateService.getState(unionIdState.stateName);
    this.store({ mainUnionId, userId: this.ownAccount.userId, reminders });
  }

  /** The phone keeps nothing of a user who has left. Who logs in again, and still acts for a relative, needs it once more. */
  forget(): void {
    this.storage.removeItem(ownKey);
  }

  private store(copy: Copy): void {
    this.stored = copy;
    this.last = lastOf(copy.reminders);
    this.storage.setItem(ownKey, copy);
  }
}

import { Injectable, inject } from '@angular/core';
import { StateService } from '@core/state/state.service';
import { ownAccountState, unionIdState } from './login-state';
import { userDetailInfoState } from './user-detail-info';

/** Tells the account that has logged in from that of a relative for whom the user acts. */
@Injectable({ providedIn: 'root' })
export class OwnAccount {
  private readonly stateService = inject(StateService);

  /** By the user and not by the union id, which stays the same where the health house switches to a relative. */
  get isInUse(): boolean {
    const own = this.stateService.getState(ownAccountState.stateName).userId;
    if (own !== undefined) return String(own) === String(this.userInUse.userId);
    const { mainUnionId, roleUnionId } = this.stateService.getState(unionIdState.stateName) ?? {};
    return !mainUnionId || mainUnionId === roleUnionId;
  }

  /** The relative whose account is in use, if any. */
  get relative(): string | undefined {
    return this.isInUse ? undefined : this.userInUse.name;
  }

  /** Before another account comes into use. */
  remember(): void {
    const { userId } = this.userInUse;
    if (userId !== undefined && this.isInUse) this.stateService.updateState(ownAccountState.stateName, { userId });
  }

  /** Somebody logs in, or comes back to the own account. */
  forget(): void {
    this.stateService.updateState(ownAccountState.stateName, {});
  }

  private get userInUse() {
    return this.stateService.getState(userDetailInfoState.stateName);
  }
}

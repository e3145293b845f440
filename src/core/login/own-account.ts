import { Injectable, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { StateService } from '@core/state/state.service';
import { type OwnAccountState, type UnionIdState, ownAccountState, unionIdState } from './login-state';
import { userDetailInfoState } from './user-detail-info';

export const accountInUse = ({ roleUnionId }: Partial<UnionIdState>, { relativeUserId }: OwnAccountState) =>
  relativeUserId === undefined ? roleUnionId : `user ${relativeUserId}`;

/** Tells the account that has logged in from that of a relative for whom the user acts. */
@Injectable({ providedIn: 'root' })
export class OwnAccount {
  private readonly stateService = inject(StateService);

  /** By the user and not by the union id, which stays the same where the health house switches to a relative. */
  get isInUse(): boolean {
    const { userId } = this.stored;
    if (userId !== undefined) return String(userId) === String(this.userInUse.userId);
    const { mainUnionId, roleUnionId } = this.identity;
    return !mainUnionId || mainUnionId === roleUnionId;
  }

  /** Of the own account. Missing until the details of who has logged in are there. */
  get userId(): Id | undefined {
    return this.stored.userId ?? (this.isInUse ? this.userInUse.userId : undefined);
  }

  /** The relative whose account is in use, if any. Missing until the details say who that is. */
  get relative(): string | undefined {
    const { userId, name } = this.userInUse;
    return this.isInUse || userId === undefined ? undefined : name || '亲属';
  }

  /** By which the account in use, whosever it is, is known again. Missing while nobody is logged in. */
  get inUse(): string | undefined {
    return accountInUse(this.identity, this.stored);
  }

  isOf(userId: Id): boolean {
    return String(this.userId) === String(userId);
  }

  /** The user leaves it for a relative's, which the health house names by its user id. */
  leave(relativeUserId?: Id): void {
    this.stateService.updateState(ownAccountState.stateName, { userId: this.userId, relativeUserId });
  }

  /** The user is back, or somebody logs in. */
  enter(): void {
    this.stateService.updateState(ownAccountState.stateName, {});
  }

  private get stored() {
    return this.stateService.getState(ownAccountState.stateName);
  }

  private get identity() {
    return this.stateService.getState(unionIdState.stateName) ?? {};
  }

  private get userInUse() {
    return this.stateService.getState(userDetailInfoState.stateName);
  }
}

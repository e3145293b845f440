import { Injectable, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { type UserRoleType, userDetailInfoState } from '@core/login/user-detail-info';
import { BaseLocalStorage } from '@core/state/local-storage';
import { StateService } from '@core/state/state.service';

/** Who the signed-in user is in the circles. */
@Injectable({ providedIn: 'root' })
export class SocialUser {
  private readonly ls = inject(BaseLocalStorage);
  private readonly stateService = inject(StateService);

  get userId(): Id | undefined {
    return this.stateService.getState(userDetailInfoState.stateName).userId;
  }

  /** What the social server has last said; what it has said of a former user counts for nothing. */
  get roleType(): UserRoleType | null | undefined {
    if (this.is(this.ls.getItem<Id>('social_userId'))) return this.ls.getItem<UserRoleType>('social_roleType');
    return this.stateService.getState(userDetailInfoState.stateName).roleType;
  }

  is(userId: Id | null | undefined): boolean {
    return String(userId) === String(this.userId);
  }

  /** The social server has said who the user is. */
  keep({ role, userId }: { role?: UserRoleType; userId?: Id }): void {
    this.ls.setItem('social_roleType', role);
    this.ls.setItem('social_userId', userId);
  }
}

import { inject } from '@angular/core';
import { webAppLink } from '@core/environment/web-app-link';
import { orgInfoState } from '@core/state/org-info';
import { StateService } from '@core/state/state.service';
import { userDetailInfoState } from './user-detail-info';

/** What invitations from the app name as their source. */
export const INVITATION_ORIGIN = 'tarsel';

/** Makes the link that invites others into the app, in the name of the signed-in user. */
export function appInvitation(): () => string {
  const stateService = inject(StateService);
  return () => {
    const { userId: recommenderUserId } = stateService.getState(userDetailInfoState.stateName);
    const { orgId } = stateService.getState(orgInfoState.stateName);
    return webAppLink('invite-app', { origin: INVITATION_ORIGIN, recommenderUserId, orgId });
  };
}

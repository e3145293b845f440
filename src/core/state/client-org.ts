import { inject } from '@angular/core';
import { OrgId, orgInfoState } from './org-info';
import { StateService } from './state.service';

/**
 * Whether the app belongs to the organisation whose communities know neither fees nor main doctors. Asked anew at each
 * use, since the organisation can change while pages are open:
 *
 *     readonly clientOrgShow = clientOrgShow();
 *
 *     @if (!clientOrgShow()) { <p>{{ circle.feePerYear | moneyText }}</p> }
 */
export function clientOrgShow(): () => boolean {
  const stateService = inject(StateService);
  return () => stateService.getState(orgInfoState.stateName).orgId === OrgId.Dorvitsa;
}

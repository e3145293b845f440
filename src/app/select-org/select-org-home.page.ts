/*
 * Offers the organisations and, on a choice, stores the id in the shared state and puts the tabs
 * in place of this page.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { OrgId, orgInfoState } from '@core/state/org-info';
import { StateService } from '@core/state/state.service';
import { AppSharedModule } from '@shared/app-shared.module';

/** Lets the user choose the organisation before its tabs open. */
@Component({
  selector: 'select-org-home-page',
  imports: [AppSharedModule],
  templateUrl: './select-org-home.page.html',
})
export class SelectOrgHomePage {
  readonly stateService = inject(StateService);
  readonly appNavCtrl = inject(AppNavController);

  readonly organisations = [{ orgId: OrgId.Civoran, name: 'Civoran' }];

  selectOrg(orgId: OrgId) {
    // Comes before the navigation, so that the tabs can already read the chosen organisation when
    // they open.
    this.stateService.updateState(orgInfoState.stateName, { orgId });
    void this.appNavCtrl.replace('tabs-civoran');
  }
}

/*
 * Chooses what the start page of the help centre offers. The build decides which of the two tables
 * is used, and the stored user details decide whether the reader counts as a patient.
 */
import { Component, inject } from '@angular/core';
import { BuildPlatform, ENVIRONMENT } from '@core/environment/environment';
import { UserRoleType, userDetailInfoState } from '@core/login/user-detail-info';
import { StateService } from '@core/state/state.service';
import { AppSharedModule } from '@shared/app-shared.module';
import { HelpCenterListComponent } from '../../components/help-center-list.component';
import { appHelpList, wechatHelpList } from '../../help-lists';
import type { HelpTable } from '../../help-topic';

/** What the app has to say about its use. Whoever is no patient also finds what doctors ask. */
@Component({
  selector: 'help-center-home-page',
  imports: [AppSharedModule, HelpCenterListComponent],
  templateUrl: './help-center-home.page.html',
})
export class HelpCenterHomePage {
  /**
   * Has to stand above `showList`, because field initialisers run in order and the next one reads
   * it.
   */
  readonly platformBuildTarget = inject(ENVIRONMENT).platform.buildTarget;
  readonly showList = this.platformBuildTarget === BuildPlatform.NativeShell ? appHelpList : wechatHelpList;
  /**
   * Read once when the page is created; a later change of role does not reach it.
   */
  readonly isPatient = inject(StateService).getState(userDetailInfoState.stateName).roleType === UserRoleType.Patient;
  activeTab: keyof HelpTable = 'patient';
}

/*
 * Shows the questionnaires of the level it was opened with and opens the one that is tapped. The
 * list is fetched anew at each entry, and from it follows whether everything is filled in.
 * Finishing ends the registration, which forgets the applicant and leads back to the register
 * page.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { HouseholdManagementServer, type LevelQuestionnaire } from '../../household-management.server';
import { HouseholdRegistration } from '../../registration';

/** The questionnaires of a level, until all of them are filled in. */
@Component({
  selector: 'household-management-list-page',
  imports: [AppSharedModule],
  templateUrl: './household-management-list.page.html',
  styles: `
    p,
    .button-row {
      margin: var(--gap);
    }
  `,
})
export class HouseholdManagementListPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(HouseholdManagementServer);
  private readonly registration = inject(HouseholdRegistration);

  readonly params = this.appNavCtrl.getParams<'common-questionnaire/household-management/household-management-list'>()!;
  readonly questionnaires = loaded(() => this.server.findHealthQualificationQuestionnaire(this.params.levelId));

  /**
   * False until the list has arrived; an empty list counts as complete, because `every` holds for
   * no elements.
   */
  get isAllWritten(): boolean {
    return !!this.questionnaires.value?.every((questionnaire) => this.isWritten(questionnaire));
  }

  ionViewWillEnter(): void {
    // Coming back from a questionnaire enters this page again, and its mark changes through this
    // new request.
    void this.questionnaires.refresh();
  }

  /**
   * The conversion makes 0 and '0' alike: both mean not filled in, while 1 and '1' mean filled in.
   */
  isWritten({ isWrite }: LevelQuestionnaire): boolean {
    return Number(isWrite) !== 0;
  }

  async open({ id, name }: LevelQuestionnaire): Promise<void> {
    const questionnaire = { templateId: id, templateName: name };
    const address = 'common-questionnaire/household-management/household-management-questionnaire';
    await this.appNavCtrl.push(address, questionnaire);
  }

  finish(): void {
    this.registration.endRegistration();
  }
}

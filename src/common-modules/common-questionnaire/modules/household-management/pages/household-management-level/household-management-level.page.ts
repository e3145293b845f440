/*
 * Lets the applicant pick one of the first two levels and opens the questionnaires of that level.
 * A pick that differs from the level of the last registration has to be confirmed first. The pick
 * is kept in storage and also passed on as parameters, from which the list page takes its level.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import { OwnStorage } from '@core/state/own-storage';
import { AppSharedModule } from '@shared/app-shared.module';
import { LevelExplanationComponent } from '../../components/level-explanation.component';
import { StepBarComponent } from '../../components/step-bar.component';
import { healthQualificationLevels, levelName } from '../../registration';

/** Chooses the level whose questionnaires are to be filled in. */
@Component({
  selector: 'household-management-level-page',
  imports: [AppSharedModule, LevelExplanationComponent, StepBarComponent],
  template: `
    <ion-header heading="自评问卷" />
    <ion-content>
      <step-bar current="3" last="自评问卷" />
      <p>请选择您的健康资质体检，我们将为你提供该资质体检的心理状况评估部分</p>
      <ion-list class="card">
        @for (level of levels; track level.levelId) {
          <ion-item button (click)="choose(level.levelId)"
            ><ion-label>{{ level.name }}</ion-label></ion-item
          >
        }
      </ion-list>
      <level-explanation />
    </ion-content>
  `,
  styles: `
    p {
      margin: var(--gap);
    }
  `,
})
export class HouseholdManagementLevelPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly alertUtils = inject(AlertUtils);
  private readonly ls = inject(OwnStorage);

  /** The others have no questionnaires. */
  readonly levels = healthQualificationLevels.slice(0, 2);

  async choose(levelId: number): Promise<void> {
    const hasLevel = this.ls.getItem<number>('hasLevel');
    const name = levelName(levelId);
    // With 3 stored and 1 tapped, a name is found and the numbers differ, so the question is
    // asked. With nothing stored, or a number outside the table, `levelName` gives undefined and
    // the choice goes through unasked.
    const isOther = levelName(hasLevel) && hasLevel !== levelId;
    const message = `您上次选择的是${levelName(hasLevel)}，是否确认修改为${name}`;
    if (isOther && !(await this.alertUtils.confirm({ header: '提示!', message }))) return;
    // `hasLevel` is left as it was, so a later choice is still compared with the registered level
    // and not with this one.
    this.ls.keepItem('healthQualificationLevel', levelId);
    const list = { levelId, levelName: name };
    await this.appNavCtrl.push('common-questionnaire/household-management/household-management-list', list);
  }
}

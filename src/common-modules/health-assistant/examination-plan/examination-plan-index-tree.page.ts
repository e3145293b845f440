import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AlertUtils } from '@core/overlays/alert-utils';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { TwoLevelListComponent } from '@shared/lists/two-level-list.component';
import { loaded } from '@shared/loading/loaded';
import { map, tap } from 'rxjs';
import { HealthAssistantServerApis } from '../health-assistant.server';
import type { PhysicalCategory, PhysicalProject } from '../reminder';

/**
 * Chooses what is to be examined. Opened with the `ids` chosen so far, joined by ",", and answers with the categories of
 * which something is chosen now, each with that alone.
 */
@Component({
  selector: 'examination-plan-index-tree-page',
  imports: [AppSharedModule, TwoLevelListComponent],
  templateUrl: './examination-plan-index-tree.page.html',
})
export class ExaminationPlanIndexTreePage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly alertUtils = inject(AlertUtils);
  private readonly server = inject(HealthAssistantServerApis);

  /** Those that hold anything. */
  readonly categories = loaded(() =>
    this.server.physicalCategoryList().pipe(
      map((categories) => categories.filter(({ projectList }) => projectList?.length)),
      tap(([first]) => (this.shown = first)),
    ),
  );
  shown?: PhysicalCategory;
  readonly chosen = new Set(
    this.appNavCtrl.getParams<'health-assistant/examination-plan-index-tree'>()?.ids?.split(',').filter(Boolean),
  );

  ionViewWillEnter(): void {
    if (!this.categories.value) void this.categories.refresh();
  }

  isChosen({ id }: PhysicalProject): boolean {
    return this.chosen.has(String(id));
  }

  toggle({ id }: PhysicalProject): void {
    if (!this.chosen.delete(String(id))) this.chosen.add(String(id));
  }

  explain({ name, description }: PhysicalProject): void {
    void this.alertUtils.showAlert({ header: name, message: description ?? '', buttons: ['知道了'] });
  }

  /** In the order of the catalogue, which has to be there: what it does not hold cannot be chosen. */
  save(): void {
    const ofCategory = ({ projectList }: PhysicalCategory) => projectList!.filter((project) => this.isChosen(project));
    const chosen = this.categories.value?.map((category) => ({ ...category, projectList: ofCategory(category) }));
    if (chosen) this.appNavCtrl.pop(chosen.filter(({ projectList }) => projectList.length));
  }
}

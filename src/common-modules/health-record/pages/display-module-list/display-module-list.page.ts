/*
 * Loads the concern modules of a record on every entry and closes with the id of the one selected.
 * `HealthRecordOverviewPage` waits for that id and loads its concern by it.
 */
import { Component, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { ConcernModuleApis, type ConcernModuleName } from '@shared/health-record/server/concern-module.server';
import { pagedList } from '@shared/lists/paged-list';
import { RecordPage } from '../../record.page';

/** The concerns of which a record's home can show one. Closes with `{ id }` of the chosen one. */
@Component({
  selector: 'display-module-list-page',
  imports: [AppSharedModule],
  templateUrl: './display-module-list.page.html',
})
export class DisplayModuleListPage extends RecordPage implements ViewWillEnter {
  readonly concernModuleApis = inject(ConcernModuleApis);

  /**
   * The request takes no page number, so the list ends with its first page.
   */
  readonly moduleList = pagedList(() => this.concernModuleApis.getModuleList(this.healthRecordUserId), {
    end: 'first page',
    ...this.access,
  });

  ionViewWillEnter(): void {
    void this.moduleList.refresh();
  }

  /**
   * Only the id is handed back; the opener loads the module's detail itself.
   */
  moduleSelect({ id }: ConcernModuleName): void {
    this.appNavCtrl.pop({ id });
  }
}

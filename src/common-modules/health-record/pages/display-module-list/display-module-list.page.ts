import { Component, type OnInit, inject } from '@angular/core';
import { untilLeft } from '@core/navigation/until-left';
import { AppSharedModule } from '@shared/app-shared.module';
import { HealthRecordStateProvider } from '@shared/health-record/health-record-state-provider';
import { ConcernModuleApis, type ConcernModuleName } from '@shared/health-record/server/concern-module-apis';
import { RecordPage } from '../../record-page';

/** The concerns of which a record's home can show one. Closes with `{ id }` of the chosen one. */
@Component({
  selector: 'display-module-list-page',
  imports: [AppSharedModule],
  templateUrl: './display-module-list.page.html',
  providers: [HealthRecordStateProvider],
})
export class DisplayModuleListPage extends RecordPage implements OnInit {
  readonly concernModuleApis = inject(ConcernModuleApis);
  private readonly untilLeft = untilLeft();

  moduleList: ConcernModuleName[] = [];

  async ngOnInit(): Promise<void> {
    const list = await this.untilLeft(this.concernModuleApis.getModuleList(this.healthRecordUserId));
    if (list) this.moduleList = list;
  }

  moduleSelect({ id }: ConcernModuleName): void {
    this.appNavCtrl.pop({ id });
  }
}

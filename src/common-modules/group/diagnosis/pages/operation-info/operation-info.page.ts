import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** A patient’s operations. */
@Component({
  selector: 'operation-info-page',
  imports: [AppSharedModule],
  templateUrl: './operation-info.page.html',
})
export class OperationInfoPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(GroupServer);
}

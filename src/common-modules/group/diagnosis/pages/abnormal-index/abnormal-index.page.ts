import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** A patient’s abnormal lab values. */
@Component({
  selector: 'abnormal-index-page',
  imports: [AppSharedModule],
  templateUrl: './abnormal-index.page.html',
})
export class AbnormalIndexPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(GroupServer);
}

import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';

/** The lab values that the patient has supplied for a diagnosis. */
@Component({
  selector: 'modal-has-supply-index-page',
  imports: [AppSharedModule],
  templateUrl: './modal-has-supply-index.page.html',
})
export class ModalHasSupplyIndexPage {
  readonly appNavCtrl = inject(AppNavController);
}

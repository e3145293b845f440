import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { StateService } from '@core/state/state.service';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** A patient with the communities that they have joined. */
@Component({
  selector: 'patient-detail-page',
  imports: [AppSharedModule],
  templateUrl: './patient-detail.page.html',
})
export class PatientDetailPage {
  readonly stateService = inject(StateService);
  readonly appNavCtrl = inject(AppNavController);
  readonly groupServer = inject(GroupServer);
}

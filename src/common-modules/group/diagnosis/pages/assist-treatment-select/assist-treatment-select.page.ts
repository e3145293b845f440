import { Component, inject } from '@angular/core';
import { Router } from '@angular/router';
import { AppEvents } from '@core/events/app-events';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { RouterParamService } from '@core/navigation/router-param.service';
import { AppSharedModule } from '@shared/app-shared.module';

/** The drugs of a way to treat, for the doctor to pick one. */
@Component({
  selector: 'assist-treatment-select-page',
  imports: [AppSharedModule],
  templateUrl: './assist-treatment-select.page.html',
})
export class AssistTreatmentSelectPage {
  readonly router = inject(Router);
  readonly routerParamService = inject(RouterParamService);
  readonly events = inject(AppEvents);
  readonly appNavCtrl = inject(AppNavController);
}

import { Component, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** The diseases that the treatment plans know, for the doctor to confirm one. */
@Component({
  selector: 'assist-diagnose-disease-page',
  imports: [AppSharedModule],
  templateUrl: './assist-diagnose-disease.page.html',
})
export class AssistDiagnoseDiseasePage {
  readonly events = inject(AppEvents);
  readonly server = inject(GroupServer);
  readonly appNavCtrl = inject(AppNavController);
}

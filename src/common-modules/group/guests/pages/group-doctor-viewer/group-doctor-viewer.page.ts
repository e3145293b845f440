import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupServer } from '../../../group.server';

/** A doctor with the communities that they lead. */
@Component({
  selector: 'group-doctor-viewer-page',
  imports: [AppSharedModule],
  templateUrl: './group-doctor-viewer.page.html',
})
export class GroupDoctorViewerPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly groupServer = inject(GroupServer);
}

/*
 * Wires the dictionary of professional titles to `name-list` and closes with whatever entry is
 * tapped there. The list component starts the load, so none is started here.
 */
import { Component, inject } from '@angular/core';
import { DoctorAuthenticationServerApis, type Position } from '@core/doctor/doctor-authentication.server';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { NameListComponent } from '../../components/name-list.component';

/** Chooses a professional title. Closes with the `Position`. */
@Component({
  selector: 'position-list-page',
  imports: [AppSharedModule, NameListComponent],
  template: `
    <ion-header heading="职称" />
    <ion-content><name-list [of]="positions" (chosen)="selectPosition($event)" /></ion-content>
  `,
})
export class PositionListPage {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly serverApis = inject(DoctorAuthenticationServerApis);

  /**
   * Only describes the request; it is sent when `name-list` refreshes this on start-up.
   */
  readonly positions = loaded(() => this.serverApis.getPositionList());

  selectPosition(position: Position): void {
    this.appNavCtrl.pop(position);
  }
}

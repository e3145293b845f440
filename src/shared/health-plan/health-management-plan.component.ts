import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { PopoverController } from '@core/overlays/popover-controller';

/** Sends a user who has not been evaluated yet to the evaluation first. Opened as a popover, which closes with true. */
@Component({
  selector: 'health-management-plan-component',
  imports: [IonButton],
  templateUrl: './health-management-plan.component.html',
  styleUrl: './health-management-plan.component.css',
})
export class HealthManagementPlanComponent {
  private readonly popoverController = inject(PopoverController);

  routerInfo(): void {
    void this.popoverController.dismiss(true);
  }
}

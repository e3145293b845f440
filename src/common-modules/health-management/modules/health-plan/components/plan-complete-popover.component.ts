/*
 * Shows one message and one button, whose click closes the popover through the controller; there
 * are no inputs or outputs, so the opener learns of the click from what the popover closes with.
 */
import { Component, inject } from '@angular/core';
import { PopoverController } from '@core/overlays/popover-controller';
import { IonButton } from '@ionic/angular/ion-button';

/** All of today's tasks are done. Opened as a popover, which closes with true. */
@Component({
  selector: 'plan-complete-popover-component',
  imports: [IonButton],
  template: `
    <p>今日任务全部完成</p>
    <ion-button expand="block" (click)="completePlan()">知道了</ion-button>
  `,
  styles: `
    :host {
      display: block;
      padding: var(--gap);
      text-align: center;
    }
    p {
      margin: 8px 0 var(--gap);
      font-size: var(--text-large);
      font-weight: 600;
    }
  `,
})
export class PlanCompletePopoverComponent {
  private readonly popoverController = inject(PopoverController);

  completePlan(): void {
    // Nothing is left to do after closing, so the promise is not awaited.
    void this.popoverController.dismiss(true);
  }
}

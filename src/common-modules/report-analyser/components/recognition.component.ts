/*
 * Shows the second upload step, a ring with the percentage and a request to wait. It keeps no
 * timer and emits nothing, so the parent has to move the number and take the user on.
 */
import { Component, Input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { ProgressCircleComponent } from './progress-circle.component';
import { UploadStepsComponent } from './upload-steps.component';

/** What the user sees while the platform reads the sheets. It leaves by itself. */
@Component({
  selector: 'recognition-component',
  imports: [IonContent, ProgressCircleComponent, UploadStepsComponent],
  template: `
    <ion-content>
      <upload-steps [current]="2" />
      <loading-progress-circle-component [percentage]="percentage" />
      <p class="muted">当前有报告单正在上传，上传成功后会<strong>自动跳转</strong>确认页面，请稍候...</p>
    </ion-content>
  `,
  styles: `
    :host {
      display: contents;
    }
    p {
      margin: var(--gap-large);
      text-align: center;
      text-wrap: balance;
    }
    strong {
      color: var(--accent);
    }
  `,
})
export class RecognitionComponent {
  /**
   * Passed on as it is; the ring draws whatever lies outside 0 to 100 as 0.
   */
  @Input({ required: true }) percentage!: number;
}

import { Component, Input } from '@angular/core';
import { IonProgressBar } from '@ionic/angular/ion-progress-bar';

/** How much of a plan's time has passed. */
@Component({
  selector: 'health-progress-bar-component',
  imports: [IonProgressBar],
  templateUrl: './health-progress-bar.component.html',
  styleUrl: './health-progress-bar.component.css',
})
export class HealthProgressBarComponent {
  /** The days of the plan, as the server words them. */
  @Input() progressStr?: string;
  /** Percent, 0 to 100. */
  @Input() progressNum = 0;
}

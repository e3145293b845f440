import { Component, Input } from '@angular/core';

/** How far a prescription has come, above the body of its present step. */
@Component({
  selector: 'prescribe-progress-component',
  templateUrl: './prescribe-progress.component.html',
  styleUrl: './prescribe-progress.component.css',
})
export class PrescribeProgressComponent {
  @Input() currentStep = 1;

  readonly progressSteps = [
    { seq: 1, name: '确认患者' },
    { seq: 2, name: '填写诊断' },
    { seq: 3, name: '开药/治疗用品' },
    { seq: 4, name: '签章' },
  ];
}

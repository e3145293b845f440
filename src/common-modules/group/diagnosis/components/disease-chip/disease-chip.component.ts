import { Component, EventEmitter, Input, Output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import informationCircleOutline from '@icons/information-circle-outline.svg';

/** A disease to choose, and a way to read about it first. */
@Component({
  selector: 'disease-chip',
  imports: [IonIcon],
  template: `
    <button type="button" class="tag" [attr.aria-pressed]="checked" (click)="choose.emit()">{{ name }}</button>
    <button type="button" class="icon-button" [attr.aria-label]="name + '的说明'" (click)="explain.emit()">
      <ion-icon [icon]="informationCircleOutline" />
    </button>
  `,
  styleUrl: './disease-chip.component.css',
})
export class DiseaseChipComponent {
  readonly informationCircleOutline = informationCircleOutline;

  @Input({ required: true }) name!: string;
  /** Missing where a tap is no choice among several. */
  @Input() checked?: boolean;
  @Output() readonly choose = new EventEmitter<void>();
  @Output() readonly explain = new EventEmitter<void>();
}

import { Component, EventEmitter, Input, Output } from '@angular/core';
import informationCircleOutline from '@icons/information-circle-outline.svg';
import { IconButtonComponent } from '@shared/components/icon-button/icon-button.component';

/** A disease to choose, and a way to read about it first. */
@Component({
  selector: 'disease-chip',
  imports: [IconButtonComponent],
  template: `
    <button type="button" class="tag" [attr.aria-pressed]="checked" (click)="choose.emit()">{{ name }}</button>
    <button [icon]="informationCircleOutline" [label]="name + '的说明'" class="quiet" (click)="explain.emit()"></button>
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

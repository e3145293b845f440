import { Component, EventEmitter, Input, Output } from '@angular/core';
import { ExplainButtonComponent } from '../explain-button/explain-button.component';

/** A disease to choose, and a way to read about it first. */
@Component({
  selector: 'disease-chip',
  imports: [ExplainButtonComponent],
  template: `
    <button type="button" class="tag" [attr.aria-pressed]="checked" (click)="choose.emit()">{{ name }}</button>
    <explain-button [name]="name" (click)="explain.emit()" />
  `,
  styleUrl: './disease-chip.component.css',
})
export class DiseaseChipComponent {
  @Input({ required: true }) name!: string;
  /** Missing where a tap is no choice among several. */
  @Input() checked?: boolean;
  @Output() readonly choose = new EventEmitter<void>();
  @Output() readonly explain = new EventEmitter<void>();
}

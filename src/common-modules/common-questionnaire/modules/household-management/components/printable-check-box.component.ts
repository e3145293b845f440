import { Component, EventEmitter, Output } from '@angular/core';

/**
 * A check box in a document that is signed, drawn so that the document's picture shows it as the user has seen it:
 *
 *     <printable-check-box-component (toggled)="toggleItem(3, $event)">高血压</printable-check-box-component>
 */
@Component({
  selector: 'printable-check-box-component',
  template: `
    <button type="button" role="checkbox" [attr.aria-checked]="checked" (click)="toggle()">
      <svg width="24" height="24" viewBox="0 0 24 24" aria-hidden="true">
        <path d="M3.5 5.5h15v15h-15z" fill="#fff" stroke="#5a6870" />
        @if (checked) {
          <path d="M7 12l4 5L21 4" fill="none" stroke="#1a7487" stroke-width="3" />
        }
      </svg>
      <span><ng-content /></span>
    </button>
  `,
  styles: `
    :host {
      display: block;
    }
    button {
      display: flex;
      gap: 8px;
      align-items: flex-start;
      min-height: 44px;
      padding: 10px 0;
      border: 0;
      text-align: start;
    }
    svg {
      flex: none;
    }
  `,
})
export class PrintableCheckBoxComponent {
  @Output() readonly toggled = new EventEmitter<boolean>();

  checked = false;

  toggle(): void {
    this.checked = !this.checked;
    this.toggled.emit(this.checked);
  }
}

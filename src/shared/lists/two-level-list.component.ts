import { Component, EventEmitter, Input, Output } from '@angular/core';

/**
 * Groups at the left, and at the right whatever the selected one holds:
 *
 *     <two-level-list [groups]="groups" key="name" [(selected)]="selected">
 *       <ion-list> @for (department of selected.departments; track department.id) { … } </ion-list>
 *     </two-level-list>
 */
@Component({
  selector: 'two-level-list',
  template: `
    <div class="groups">
      @for (group of groups; track group) {
        <button type="button" [attr.aria-pressed]="group === selected" (click)="selectedChange.emit(group)">
          {{ group[key] }}
        </button>
      }
    </div>
    <div><ng-content /></div>
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(6rem, 32%) minmax(0, 1fr);
      align-items: start;
      min-height: 100%;
      background: linear-gradient(var(--surface), var(--surface)) no-repeat right / 100%;
    }
    /* Stays in sight beside a long list. */
    .groups {
      position: sticky;
      top: 0;
      align-self: stretch;
      background: var(--ground);
    }
    .groups > button {
      display: block;
      width: 100%;
      min-height: 52px;
      padding: 8px 12px;
      overflow-wrap: anywhere;
      text-align: start;
    }
    .groups > button[aria-pressed='true'] {
      background: var(--surface);
      color: var(--accent);
      font-weight: 600;
    }
  `,
})
export class TwoLevelListComponent<T> {
  @Input({ required: true }) groups!: readonly T[];
  /** The field that holds a group's name. */
  @Input({ required: true }) key!: keyof T;
  @Input() selected?: T;
  @Output() readonly selectedChange = new EventEmitter<T>();
}

import { Component, EventEmitter, Output, forwardRef } from '@angular/core';
import { type ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { type SortKey, sortMethods } from '../sort-methods';

/** `<goods-sort-bar-component [(ngModel)]="sortKey" (modelChange)="goods.search(sortKey)" />` */
@Component({
  selector: 'goods-sort-bar-component',
  template: `
    @for (method of sortMethods; track method.key) {
      <button type="button" [attr.aria-pressed]="method.key === sortValue" (click)="setSortValue(method.key)">
        {{ method.label }}
      </button>
    }
  `,
  styles: `
    /* Stays in sight above the goods. */
    :host {
      position: sticky;
      top: 0;
      z-index: 2;
      display: flex;
      background: var(--surface);
    }
    button {
      flex: 1;
      min-height: 44px;
      margin-block: 2px;
      color: var(--text-muted);
    }
    button + button {
      border-inline-start: 1px solid var(--line);
    }
    button[aria-pressed='true'] {
      color: var(--alert);
      font-weight: 500;
    }
  `,
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => GoodsSortBarComponent), multi: true }],
})
export class GoodsSortBarComponent implements ControlValueAccessor {
  readonly sortMethods = sortMethods;
  sortValue?: SortKey;

  /** The user has chosen another order, which the page's model holds by now. */
  @Output() readonly modelChange = new EventEmitter<void>();
  private tellModel?: (key: SortKey) => void;

  setSortValue(key: SortKey): void {
    if (key === this.sortValue) return;
    this.sortValue = key;
    this.tellModel?.(key);
    this.modelChange.emit();
  }

  writeValue(value: SortKey | null): void {
    this.sortValue = value ?? undefined;
  }

  registerOnChange(tellModel: (key: SortKey) => void): void {
    this.tellModel = tellModel;
  }

  registerOnTouched(): void {
    // The order of a list has nothing to check.
  }
}

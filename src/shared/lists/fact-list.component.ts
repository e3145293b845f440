import { Component, Input } from '@angular/core';

/** A label and its value, with the classes of a value that stands out, such as `price`. */
export type Fact = readonly [label: string, value?: string | number | null, look?: string];
/** What is empty in place of a fact is not shown: `remark && ['备注：', remark]`. */
export type Facts = readonly (Fact | '' | null | undefined | false)[];

/**
 * Names and their values, to read:
 *
 *     <fact-list class="card" [facts]="[['收货人：', address.name], address.remark && ['备注：', address.remark]]" />
 */
@Component({
  selector: 'fact-list',
  template: `
    <dl class="facts">
      @for (fact of facts; track $index) {
        @if (fact) {
          <div>
            <dt>{{ fact[0] }}</dt>
            <dd>
              <span [class]="fact[2]">{{ fact[1] }}</span>
            </dd>
          </div>
        }
      }
    </dl>
  `,
  styles: `
    :host {
      display: block;
    }
    /* Some were typed in several lines. */
    span {
      white-space: pre-line;
    }
  `,
})
export class FactListComponent {
  @Input({ required: true }) facts!: Facts;
}

/*
 * Shows one result as a row of name, value and remark, with a button that opens its explanation
 * below. The whole row is drawn from the one result object, and the only state of its own is
 * whether the explanation is open. The template decides whether the value or the remark carries
 * the anomaly, so that the two are not both marked.
 */
import { Component, Input } from '@angular/core';
import { IndexDescriptionComponent } from '@shared/components/index-description/index-description.component';
import { LabValueComponent } from '@shared/components/lab-value/lab-value.component';
import type { LabItemResult } from '../../report-analyser.server';

/** One value of a queried lab sheet. "?" tells what is normal, and what it means. */
@Component({
  selector: 'lab-result',
  imports: [IndexDescriptionComponent, LabValueComponent],
  template: `
    <div class="row">
      <div>
        <span>{{ result.xmmc }}</span>
        <span class="value">
          <lab-value
            [value]="result.xmjg"
            [unit]="result.xmdw"
            [anomaly]="result.xmdw && result.prompt ? '' : result.indexAnomaly"
          />
          @if (result.xmdw) {
            &ngsp;
            <span class="index-value" [attr.data-anomaly]="result.indexAnomaly">{{ result.prompt }}</span>
          }
        </span>
      </div>
      <button
        type="button"
        class="icon-button quiet"
        [attr.aria-label]="result.xmmc + '说明'"
        [attr.aria-expanded]="isIndex"
        (click)="toggleDescription()"
      >
        ?
      </button>
    </div>
    @if (isIndex) {
      <index-description-component
        [indexRow]="{ referenceValue: result.xmckz, clinicalSignificance: result.clinicalSignificance }"
      />
    }
  `,
  styles: `
    :host {
      display: block;
      border-top: 1px solid var(--line);
      overflow-wrap: anywhere;
    }
    .row {
      display: flex;
      gap: 0 12px;
      align-items: center;
      min-height: var(--row-height);
    }
    /* The value goes below the name where both are too long for a line. */
    .row > div {
      display: flex;
      flex: 1;
      flex-wrap: wrap;
      gap: 0 12px;
      min-width: 0;
    }
    .value {
      margin-inline-start: auto;
      text-align: end;
    }
    .index-value {
      white-space: nowrap;
    }
    button {
      margin-inline-end: -12px;
    }
  `,
})
export class LabResultComponent {
  /**
   * With a unit and a remark, the value gets an empty anomaly and the remark beside it is marked
   * instead. Without a unit the remark is not drawn, so the value takes the anomaly itself.
   */
  @Input({ required: true }) result!: LabItemResult;

  /** Whether the explanation shows. */
  isIndex = false;

  /**
   * The flag also feeds aria-expanded, and the description exists only while it is true.
   */
  toggleDescription(): void {
    this.isIndex = !this.isIndex;
  }
}

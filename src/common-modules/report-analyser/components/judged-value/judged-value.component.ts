/*
 * Shows one judged value with its unit, its colour and the platform's remark. The flag and the
 * state of the value together choose the anomaly, which the template writes into the data-anomaly
 * attribute, and the styles colour the value or the label by that attribute. The state alone
 * decides whether the remark is written out or becomes a warning icon.
 */
import { Component, Input } from '@angular/core';
import warning from '@icons/warning.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { unitText } from '@shared/components/lab-value/unit-text';
import { type JudgedValue, PromptState } from '@shared/health-record/report-interpretation';

/**
 * A state without an entry gives undefined, and Angular then leaves the attribute out, so the text
 * keeps the inherited colour.
 */
const anomalies: Record<number, string> = {
  [PromptState.Red]: 'high',
  [PromptState.Green]: 'low',
  [PromptState.Yellow]: 'abnormal',
};

/**
 * A measured 0 counts as a value; only null, undefined and the empty string do not.
 */
export const isMeasured = ({ indexValue }: JudgedValue): boolean => (indexValue ?? '') !== '';

/** A measured value with its unit and the platform's remark, which can stand out as a label. */
@Component({
  selector: 'judged-value',
  imports: [AppSharedModule],
  template: `
    <span class="index-value" [attr.data-anomaly]="anomaly">
      {{ value.indexValue }}{{ value.indexUnit ? ' ' + unitText(value.indexUnit) : '' }}
      @if (value.prompt && isWarning) {
        <ion-icon [icon]="warning" role="img" [attr.aria-label]="value.prompt" />
      } @else if (value.prompt) {
        <span [class.label]="labelled && anomaly">{{ value.prompt }}</span>
      }
    </span>
  `,
  styles: `
    .index-value:not([data-anomaly]) {
      color: inherit;
    }
    .label {
      display: inline-block;
      padding: 0 7px;
      border-radius: 6px;
      color: #fff;
      font-size: var(--text-small);
      font-weight: 500;
      line-height: 1.6;
    }
    [data-anomaly='high'] > .label {
      background: var(--anomaly-high);
    }
    [data-anomaly='low'] > .label {
      background: var(--anomaly-low);
    }
    ion-icon {
      font-size: 1.125em;
    }
  `,
})
export class JudgedValueComponent {
  @Input({ required: true }) value!: JudgedValue;
  @Input() labelled = false;

  readonly warning = warning;
  readonly unitText = unitText;

  /**
   * Without a flag there is no anomaly, whatever the state says. Number() lets a state that came
   * as text find its entry too.
   */
  get anomaly(): string | undefined {
    return this.value.promptFlag ? anomalies[Number(this.value.promptState)] : undefined;
  }

  get isWarning(): boolean {
    return Number(this.value.promptState) === PromptState.Yellow;
  }
}

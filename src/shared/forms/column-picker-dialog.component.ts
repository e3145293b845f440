/*
 * Shows one wheel for each column at the foot of the screen and closes with the options chosen.
 * What the wheels offer and where they stand comes from `arrangement`, which is worked out at the
 * start and again after each report from a wheel, since the options of one column may depend on
 * another. Listeners on the surrounding modal remember the last option tapped, so that a late
 * report from a wheel does not override it.
 */
import { Component, Input, type OnInit, ViewEncapsulation, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { IonPicker } from '@ionic/angular/ion-picker';
import { IonPickerColumn } from '@ionic/angular/ion-picker-column';
import { IonPickerColumnOption } from '@ionic/angular/ion-picker-column-option';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { type Arrangement, type Chosen, type PickerColumns, type PickerValue, arrange } from './picker-columns';

/** What `ColumnPicker` opens. */
@Component({
  selector: 'column-picker-dialog',
  imports: [IonButton, IonButtons, IonPicker, IonPickerColumn, IonPickerColumnOption, IonTitle, IonToolbar],
  template: `
    <ion-toolbar>
      <ion-buttons slot="start">
        <ion-button (click)="onCancel?.(); close()">{{ cancelText }}</ion-button>
      </ion-buttons>
      <ion-title role="heading" aria-level="1">{{ title }}</ion-title>
      <ion-buttons slot="end">
        <ion-button strong (click)="confirm()">{{ okText }}</ion-button>
      </ion-buttons>
    </ion-toolbar>
    <ion-picker [class.many-columns]="arrangement.columns.length > 4">
      @for (column of arrangement.columns; track column.name) {
        <ion-picker-column [value]="arrangement.chosen[column.name]" (ionChange)="choose(column.name, $event)">
          @for (option of column.options; track option.value) {
            <ion-picker-column-option [value]="option.value" [disabled]="!!option.disabled">
              {{ option.text }}
            </ion-picker-column-option>
          }
        </ion-picker-column>
      }
    </ion-picker>
  `,
  // The framework makes the modal itself, which a component's own styles could not reach.
  encapsulation: ViewEncapsulation.None,
  styles: `
    ion-modal.column-picker {
      --height: auto;
      --border-radius: var(--radius) var(--radius) 0 0;
      --background: var(--surface);
      align-items: flex-end;
    }
    ion-modal.column-picker ion-picker {
      --background: var(--surface);
      /* The framework's own fading leaves next to nothing of the neighbours; without a colour there is none. */
      --fade-background-rgb: none;
      mask-image: linear-gradient(transparent, #000 35% 65%, transparent);
      /* The framework's rows are 34 px high and cannot be told otherwise; a thumb wants 44. */
      width: calc(100% / 1.3);
      margin: 0 auto calc(60px + var(--ion-safe-area-bottom, 0px));
      transform: scale(1.3);
      transform-origin: top;
    }
    /* Read without glasses, and turned wherever the thumb comes down. */
    ion-modal.column-picker ion-picker-column {
      flex: 1 1 auto;
      font-size: 20px;
    }
    /* Beside two short buttons, "请选择您的出生日期" fits on a small phone. */
    ion-modal.column-picker ion-title {
      padding-inline: 60px;
    }
    /* What stands in the place of "取消" may be long. */
    ion-modal.column-picker ion-buttons[slot='end'] {
      flex: none;
    }
    /* A date with a time fits on a small phone. */
    ion-modal.column-picker .many-columns ion-picker-column {
      margin: 0 -10px;
      font-size: 14px;
    }
  `,
})
export class ColumnPickerDialogComponent implements OnInit {
  /**
   * Either a list of columns or a function of the choice. It is kept for as long as the dialog is
   * open, because each new choice arranges it again.
   */
  @Input() source: PickerColumns = [];
  /**
   * Where the wheels begin, by column name. Read once, when the dialog starts; from then on the
   * choice lives in `arrangement`.
   */
  @Input() chosen: Chosen = {};
  @Input() title = '';
  @Input() cancelText = '取消';
  @Input() okText = '确定';
  @Input() onCancel?: () => void;

  /**
   * Empty until `ngOnInit`, as the inputs are not yet set when fields are initialised.
   */
  arrangement: Arrangement = { columns: [], chosen: {} };

  private readonly dialog = inject(IonModalToken);
  /** What the user has tapped, and not turned away from since. */
  private tapped?: HTMLIonPickerColumnOptionElement | null;

  ngOnInit(): void {
    this.arrangement = arrange(this.source, this.chosen);
    // A thumb that comes down beside the wheels would throw away what they have been turned to.
    this.dialog.addEventListener('ionBackdropTap', (tap) => tap.stopPropagation(), { capture: true });

    // Any new touch, turn or key press ends the hold of an earlier tap. A tap's own pointerdown
    // comes before its click, so it clears the old option first and the click then records the new
    // one.
    for (const type of ['pointerdown', 'wheel', 'keydown']) {
      this.dialog.addEventListener(type, () => (this.tapped = undefined), { capture: true, passive: true });
    }
    // The click may land on something inside the option, hence `closest`. Beside an option, or on
    // a disabled one, this gives null, which counts as no tap.
    const findOption = ({ target }: Event) =>
      (target as Element).closest<HTMLIonPickerColumnOptionElement>('ion-picker-column-option:not(.option-disabled)');
    // Capturing lets the modal note the tap before the click reaches the wheel inside it.
    this.dialog.addEventListener('click', (click) => (this.tapped = findOption(click)), { capture: true });
  }

  /**
   * A wheel that has just stood still, or has been given other options, reports what stood in its middle a moment later,
   * also when the user has tapped another option by then. The tap holds.
   */
  choose(name: string, { target }: Event): void {
    const wheel = target as HTMLIonPickerColumnElement;
    // A tap counts only for the wheel that contains the option; `contains(null)` is false, so
    // without a tap the wheel's own value is taken. With 5 tapped and a late report of 6, the
    // result is 5.
    const value = wheel.contains(this.tapped ?? null) ? this.tapped!.value : wheel.value;
    // All columns are arranged again, not just this one: going from January to February, for
    // instance, shortens the wheel of days.
    this.arrangement = arrange(this.source, { ...this.arrangement.chosen, [name]: value as PickerValue });
    // Set by hand because the binding writes only when its value changes. If the choice was 5 and
    // stays 5 while the wheel reports 6, Angular sees no change and the wheel would stay at 6.
    wheel.value = this.arrangement.chosen[name];
  }

  /**
   * Answers with whole options, text included, by column name: a chosen "times" under `unit`
   * becomes { text: '次', value: 'times' }. Values are compared strictly, so the number 1 does not
   * find an option with the text "1".
   */
  confirm(): void {
    const { columns, chosen } = this.arrangement;
    this.close(
      Object.fromEntries(
        columns.map(({ name, options }) => [name, options.find(({ value }) => value === chosen[name])]),
      ),
    );
  }

  /**
   * Without an answer the opener gets nothing, which is how it tells a cancelled choice from a
   * confirmed one.
   */
  close(answer?: object): void {
    void this.dialog.dismiss(answer);
  }
}

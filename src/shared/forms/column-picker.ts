import { Injectable, inject } from '@angular/core';
import { ModalUtils } from '@core/overlays/modal-utils';
import { ColumnPickerDialogComponent } from './column-picker-dialog.component';
import type { Chosen, PickerColumns, PickerOption, PickerValue } from './picker-columns';

interface PickerTexts {
  title?: string;
  cancelText?: string;
  okText?: string;
  /** Where the first button leads to something else than back. Gives nothing as an answer, like every other way out. */
  onCancel?: () => void;
}

/** Lets the user choose from wheels at the foot of the screen. */
@Injectable({ providedIn: 'root' })
export class ColumnPicker {
  private readonly modalUtils = inject(ModalUtils);

  /**
   * Several columns. Answers with the option chosen in each, by the column's name, or with nothing:
   *
   *     const chosen = await this.columnPicker.pick([
   *       { name: 'frequency', options: ['1', '2', '3'].map((text) => ({ text, value: text })) },
   *       { name: 'unit', options: [{ text: '次', value: 'times' }] },
   *     ]);
   *     if (chosen) this.content = chosen.frequency.text + chosen.unit.text;
   *
   * Columns that depend on what is chosen in others are given as a function of the choice.
   */
  async pick<Name extends string>(
    columns: PickerColumns<Name>,
    chosen: Chosen = {},
    texts: PickerTexts = {},
  ): Promise<Record<Name, PickerOption> | undefined> {
    const inputs = { source: columns, chosen, ...texts };
    return this.modalUtils.openDialog(ColumnPickerDialogComponent, inputs, { cssClass: 'column-picker' });
  }

  /**
   * One of a list of choices. Answers with its value, or with nothing:
   *
   *     const bloodType = await this.columnPicker.pickOne(bloodTypes, this.form.bloodType, { title: '血型' });
   */
  async pickOne<V extends PickerValue>(
    options: readonly PickerOption<V>[],
    chosen?: V,
    texts?: PickerTexts,
  ): Promise<V | undefined> {
    const answer = await this.pick([{ name: 'choice', options }], { choice: chosen }, texts);
    return answer?.choice.value as V | undefined;
  }
}

import type { CirclePatient } from '../../person';

export type TickedPatient = CirclePatient & { checked?: boolean };

/**
 * The ticks on the patients that are loaded. "全选" shows whether all of them are ticked, whoever has done that: rows that
 * come later are not.
 */
export class PatientChoice {
  constructor(private readonly rows: () => readonly TickedPatient[]) {}

  get checkedAllState(): boolean {
    const rows = this.rows();
    return rows.length > 0 && rows.every(({ checked }) => checked);
  }

  checkedAll(): void {
    const checked = !this.checkedAllState;
    for (const row of this.rows()) row.checked = checked;
  }

  /** In the order of the list. */
  get chosen(): TickedPatient[] {
    return this.rows().filter(({ checked }) => checked);
  }
}

/** Ticks the rows of a list, one by one or all at once. The marks are made in the rows themselves. */
export class Choice<T extends { checked?: boolean }> {
  constructor(
    private readonly rows: () => readonly T[],
    /** What cannot be ticked. */
    readonly isBarred: (row: T) => boolean = () => false,
    /** What is left out when everything is ticked; the same, unless the page is more careful there. */
    private readonly isLeftOut = isBarred,
  ) {}

  /** Everything is ticked that "全选" ticks, whoever has done that: rows that come later are not. */
  get checkedAllState(): boolean {
    const rows = this.rows().filter((row) => !this.isLeftOut(row));
    return rows.length > 0 && rows.every(({ checked }) => checked);
  }

  checkedAll(): void {
    const checked = !this.checkedAllState;
    for (const row of this.rows()) row.checked = checked && !this.isLeftOut(row);
  }

  /** In the order of the list. Marks of an earlier visit may stand where by now none can be made. */
  get chosen(): T[] {
    return this.rows().filter((row) => row.checked && !this.isBarred(row));
  }
}

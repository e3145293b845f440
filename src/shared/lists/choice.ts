/** Ticks the rows of a list, one by one or all at once. The marks are made in the rows themselves. */
export class Choice<T extends { checked?: boolean }> {
  /** "全选" was tapped last to tick everything. */
  checkedAllState = false;

  constructor(
    private readonly rows: () => readonly T[],
    /** What cannot be ticked. */
    readonly isBarred: (row: T) => boolean = () => false,
    /** What is left out when everything is ticked; the same, unless the page is more careful there. */
    private readonly isLeftOut = isBarred,
  ) {}

  checkedAll(): void {
    this.checkedAllState = !this.checkedAllState;
    for (const row of this.rows()) row.checked = this.checkedAllState && !this.isLeftOut(row);
  }

  /** In the order of the list. Marks of an earlier visit may stand where by now none can be made. */
  get chosen(): T[] {
    return this.rows().filter((row) => row.checked && !this.isBarred(row));
  }
}

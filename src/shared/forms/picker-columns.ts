export type PickerValue = string | number;

export interface PickerOption<V extends PickerValue = PickerValue> {
  text: string;
  value: V;
  disabled?: boolean;
}

export interface PickerColumn<Name extends string = string> {
  /** The key of the column's choice in the answer; differs from column to column. */
  name: Name;
  options: readonly PickerOption[];
}

/** The value chosen in each column, by the column's name. */
export type Chosen = Record<string, PickerValue | undefined>;

/** Fixed columns, or a function of what is chosen so far, for columns that depend on one another. */
export type PickerColumns<Name extends string = string> =
  readonly PickerColumn<Name>[] | ((chosen: Chosen) => readonly PickerColumn<Name>[]);

export interface Arrangement {
  columns: readonly PickerColumn[];
  chosen: Chosen;
}

/**
 * The columns for a choice. Where a column no longer offers the value chosen in it, the nearest option that it offers
 * takes its place: 31 becomes 30 as the month changes from May to June.
 */
export function arrange(source: PickerColumns, chosen: Chosen): Arrangement {
  if (typeof source !== 'function') return settle(source, chosen);
  let current = settle(source(chosen), chosen);
  // What one column settles on may change the columns after it, each once at most.
  for (let round = 1; round < current.columns.length; round++) current = settle(source(current.chosen), current.chosen);
  return current;
}

function settle(columns: readonly PickerColumn[], chosen: Chosen): Arrangement {
  const settled = columns.map(({ name, options }) => [name, nearest(options, chosen[name])]);
  return { columns, chosen: Object.fromEntries(settled) };
}

function nearest(options: readonly PickerOption[], wanted?: PickerValue): PickerValue | undefined {
  const place = options.findIndex(({ value }) => value === wanted);
  const distance = ({ value }: PickerOption, position: number) =>
    typeof value === 'number' && typeof wanted === 'number' ? Math.abs(value - wanted) : Math.abs(position - place);
  const offered = options
    .map((option, position) => ({ ...option, distance: distance(option, position) }))
    .filter(({ disabled }) => !disabled);
  return offered.sort((one, other) => one.distance - other.distance)[0]?.value;
}

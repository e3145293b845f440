import { type IndexCondition, IndexRule, type IndexValueRange } from '../../member';

/** An index by which patients can be filtered, with what the doctor has chosen for it. */
export interface IndexFilter extends Pick<IndexValueRange, 'indexId' | 'indexName' | 'indexUnit'> {
  /** What the server offers. */
  defalut: Pick<IndexValueRange, 'beginValue' | 'endValue' | 'charSequence'>;
  /** Nothing: the index does not filter. */
  type?: IndexRule;
  /** One a rule, so that a value typed for one is still there after a look at another. */
  charSequence?: string;
  minValue?: string;
  maxValue?: string;
  beginValue?: string;
  endValue?: string;
}

/** An empty text is a value, too: a rule goes out with what stands in its fields. */
const noRule = { type: undefined, charSequence: '', minValue: '', maxValue: '', beginValue: '', endValue: '' };

export function indexFilter(range: IndexValueRange): IndexFilter {
  const { indexId, indexName, indexUnit, ...defalut } = range;
  return { indexId, indexName, indexUnit, defalut, ...noRule };
}

/** What the patients' values of one index have to be, for the server and for the user. */
export interface AppliedFilter {
  condition: IndexCondition;
  text: string;
}

/** One for each index with a rule, with the values of that rule alone. */
export function appliedFilters(filters: readonly IndexFilter[]): AppliedFilter[] {
  return filters.flatMap(({ indexId, indexName, type, charSequence, minValue, maxValue, beginValue, endValue }) => {
    if (!type) return [];
    const [values, rule] = {
      [IndexRule.Fixed]: [{ charSequence }, charSequence],
      [IndexRule.Greater]: [{ beginValue: minValue }, `大于 ${minValue}`],
      [IndexRule.Less]: [{ endValue: maxValue }, `小于 ${maxValue}`],
      [IndexRule.Between]: [{ beginValue, endValue }, `${beginValue} ~ ${endValue}`],
    }[type] as [Partial<IndexCondition>, string];
    return [{ condition: { indexId, type, ...values }, text: `${indexName} ${rule}` }];
  });
}

export function clearFilter(index: IndexFilter): void {
  Object.assign(index, noRule);
}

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

export function indexFilter(range: IndexValueRange): IndexFilter {
  const { indexId, indexName, indexUnit, ...defalut } = range;
  return { indexId, indexName, indexUnit, defalut };
}

/** What the patients' values have to be: one condition for each index with a rule, with the values of that rule alone. */
export function conditionsOf(filters: readonly IndexFilter[]): IndexCondition[] {
  return filters.flatMap(({ indexId, type, charSequence, minValue, maxValue, beginValue, endValue }) => {
    if (!type) return [];
    const values = {
      [IndexRule.Fixed]: { charSequence },
      [IndexRule.Greater]: { beginValue: minValue },
      [IndexRule.Less]: { endValue: maxValue },
      [IndexRule.Between]: { beginValue, endValue },
    };
    return [{ indexId, type, ...values[type] }];
  });
}

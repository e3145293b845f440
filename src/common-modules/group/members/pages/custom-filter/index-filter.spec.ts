/*
 * Checks the conditions and texts that `appliedFilters` makes of the fields of an index.
 */
import { IndexRule } from '../../member';
import { appliedFilters, indexFilter } from './index-filter';

it('sends and names the values of the chosen rule alone, and nothing for an index without one', () => {
  // Each field has a value of its own, so one taken from the wrong field would show.
  const typed = { charSequence: '阴性', minValue: '1', maxValue: '2', beginValue: '3', endValue: '4' };
  const rules = [undefined, IndexRule.Fixed, IndexRule.Greater, IndexRule.Less, IndexRule.Between];
  // `indexId` is the position in `rules`: 0 has no rule and drops out, so the results begin with
  // 1.
  const filters = rules.map((type, indexId) => ({ indexId, indexName: '肌酐', defalut: {}, type, ...typed }));
  expect(appliedFilters(filters)).toEqual([
    { text: '肌酐 阴性', condition: { indexId: 1, type: '1', charSequence: '阴性' } },
    { text: '肌酐 大于 1', condition: { indexId: 2, type: '2', beginValue: '1' } },
    { text: '肌酐 小于 2', condition: { indexId: 3, type: '3', endValue: '2' } },
    { text: '肌酐 3 ~ 4', condition: { indexId: 4, type: '4', beginValue: '3', endValue: '4' } },
  ]);
});

it('sends a rule without its value all the same', () => {
  // 44 and 133 go to `defalut`, while `minValue` starts as "", which is why neither number turns
  // up below.
  const filter = indexFilter({ indexId: 1, indexName: '肌酐', beginValue: 44, endValue: 133 });
  filter.type = IndexRule.Greater;
  expect(appliedFilters([filter])).toEqual([
    { text: '肌酐 大于 ', condition: { indexId: 1, type: '2', beginValue: '' } },
  ]);
});

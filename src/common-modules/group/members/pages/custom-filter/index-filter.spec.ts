import { IndexRule } from '../../member';
import { conditionsOf } from './index-filter';

it('sends the values of the chosen rule alone, and nothing for an index without one', () => {
  const typed = { charSequence: '阴性', minValue: '1', maxValue: '2', beginValue: '3', endValue: '4' };
  const rules = [undefined, IndexRule.Fixed, IndexRule.Greater, IndexRule.Less, IndexRule.Between];
  const filters = rules.map((type, indexId) => ({ indexId, indexName: '', defalut: {}, type, ...typed }));
  expect(conditionsOf(filters)).toEqual([
    { indexId: 1, type: '1', charSequence: '阴性' },
    { indexId: 2, type: '2', beginValue: '1' },
    { indexId: 3, type: '3', endValue: '2' },
    { indexId: 4, type: '4', beginValue: '3', endValue: '4' },
  ]);
});

import { Choice } from '@shared/lists/choice';
import { type CircleMember, idsOf } from './member';

it('ticks everybody who may be ticked, shows it whoever has ticked them, and names nobody twice', () => {
  const member = (userId: number, circleType: number, checked = false): CircleMember => ({
    userId,
    circleType,
    checked,
    patientName: '',
  });
  // The first patient is a member of two communities.
  const members = [member(1, 1), member(1, 3), member(2, 2, true), member(3, 1, true)];
  const choice = new Choice(
    () => members,
    ({ circleType }) => circleType === 2,
  );
  const state = () => [idsOf(choice.chosen), choice.checkedAllState];
  // The mark on who may not be ticked is from an earlier visit.
  expect(state()).toEqual(['3', false]);
  choice.checkedAll();
  expect(state()).toEqual(['1,3', true]);
  members[0].checked = false;
  expect(choice.checkedAllState).toBe(false);
  members[0].checked = true;
  expect(choice.checkedAllState).toBe(true);
  choice.checkedAll();
  expect(state()).toEqual(['', false]);
});

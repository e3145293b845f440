import { Choice } from '@shared/lists/choice';
import { type CircleMember, idsOf } from './member';

it('ticks everybody who may be ticked, forgets earlier marks on who may not, and names nobody twice', () => {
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
  const chosen = [idsOf(choice.chosen)];
  for (let tap = 0; tap < 2; tap++) {
    choice.checkedAll();
    chosen.push(idsOf(choice.chosen));
  }
  expect(chosen).toEqual(['3', '1,3', '']);
});

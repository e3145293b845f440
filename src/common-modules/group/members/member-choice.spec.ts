/*
 * Runs `MemberChoice` on three members in two groups, one of them barred, and compares the ids
 * chosen before a tap, after one and after two.
 */
import type { CircleMember } from './member';
import { MemberChoice, idsOf } from './member-choice';

it('ticks everybody who may be ticked, and forgets the marks of an earlier visit on who may not', () => {
  const member = (userId: number, circleType: number, checked = false): CircleMember => ({
    userId,
    circleType,
    checked,
    patientName: '',
  });
  const choice = new MemberChoice(({ circleType }) => circleType === 2);
  choice.groups = [
    { code: 'A', list: [member(1, 1), member(2, 2, true)] },
    { code: '#', list: [member(3, 1, true)] },
  ];
  const chosen = [idsOf(choice.chosen)];
  for (let tap = 0; tap < 2; tap++) {
    choice.checkedAll();
    chosen.push(idsOf(choice.chosen));
  }
  // Member 2 is marked but barred, so the first entry is 3 alone.
  expect(chosen).toEqual(['3', '1,3', '']);
});

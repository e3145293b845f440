/*
 * Runs the weights page against a scripted server, with doctors numbered from 1 in team 7. The
 * tests cover stepping a weight up and down, the checks that stop a save, and what is sent when a
 * save has to be repeated.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { RequestFailure } from '@core/http/server-reply';
import { setStage } from '@core/testing/stage';
import { throwError } from 'rxjs';
import { MdtMemberProportionPage } from './mdt-member-proportion.page';

const path = 'mdtGroupDoctor/updateProportion';

const pageWith = (proportions: (number | string | null | undefined)[], reply?: unknown) => {
  const items = proportions.map((proportion, index) => ({ userId: index + 1, mdtGroupId: 7, proportion }));
  const scene = { params: { items }, replies: { [path]: reply }, confirms: false };
  return { items, stage: setStage(MdtMemberProportionPage, scene) };
};

it('steps by exact tenths, never below nothing, and leaves the opener’s records alone', () => {
  const { items, stage } = pageWith([0.2, '1', 0.05, null]);
  const [first, second, third, fourth] = stage.page.items;
  stage.page.addProportion(first);
  // Starting from text also shows that the weight is converted first: '1' + 0.1 would give '10.1'.
  // Ten steps must end on exactly 2, where adding 0.1 repeatedly would drift.
  for (let step = 0; step < 10; step++) stage.page.addProportion(second);
  // One tenth off 0.05 would be -0.05, which is raised to 0.
  stage.page.minusProportion(third);
  stage.page.addProportion(fourth);
  expect(stage.page.items.map(({ proportion }) => proportion)).toEqual([0.3, 2, 0, 0.1]);
  expect(items[0].proportion).toBe(0.2);
});

it.each([
  [0.25, '比例值最多为小数点后一位'],
  ['1.33', '比例值最多为小数点后一位'],
  [-1, '比例值不能小于0'],
])('refuses the weight %s before anything is sent', async (weight, told) => {
  const { stage } = pageWith([3, weight]);
  await stage.page.save();
  expect([stage.told, stage.requests, stage.closedWith]).toEqual([[told], [], []]);
});

it('sends every doctor’s weight as the page holds it, again without a question where no answer came', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  // One reply for each save: the first is lost with status 0, the second succeeds.
  const replies = [throwError(() => new RequestFailure({}, new HttpErrorResponse({ status: 0 }))), {}];
  const { stage } = pageWith([3, '2.5', 0, null, undefined], () => replies.shift());
  await stage.page.save();
  expect(stage.closedWith).toEqual([]);
  await stage.page.save();
  // Text stays text and 0 stays 0, while both null and undefined go out as null.
  const doctorList = [{ 1: 3 }, { 2: '2.5' }, { 3: 0 }, { 4: null }, { 5: null }];
  const shares = { doctorList, mdtGroupId: 7 };
  expect(stage.sent(path)).toEqual([shares, shares]);
  expect([stage.told.at(-1), stage.closedWith]).toEqual(['保存成功', [undefined]]);
});

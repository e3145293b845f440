/*
 * Drives `SettingTagListPage` through a save in which one of three requests fails, then through a
 * second try. It shows that the page stays open after the failure and that finished changes are
 * not sent again.
 */
import { RequestFailure } from '@core/http/server-reply';
import { setStage } from '@core/testing/stage';
import { throwError } from 'rxjs';
import { SettingTagListPage } from './setting-tag-list.page';

it('sends all changes of the tags at once, and once more only what has failed', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  // Taken one by one: adding the catalogue tag fails the first time and succeeds the second.
  const answers = [throwError(() => new RequestFailure({ httpCode: 500, msg: '系统繁忙' })), {}];
  const stage = setStage(SettingTagListPage, {
    params: {
      patientUserId: 1001,
      patientTaglist: [
        { tagId: 8, tagName: '糖尿病', tagUserId: 80 },
        { tagId: 9, tagName: '随访', tagUserId: 90 },
      ],
    },
    replies: {
      'tag/list': { list: [{ id: 9, tagName: '随访' }] },
      'tagPatientUser/addPatientTag': () => answers.shift(),
    },
  });
  await stage.settle();
  const { page } = stage;
  page.addTagList.push({ id: 9, tagName: '随访' });
  page.tagDetail = '按时服药';
  page.saveTag();
  // The second one was chosen again above: it would be gone with its old tie.
  for (const tag of page.patientTaglist) page.removeCurrent(tag);
  await stage.tap('确定');
  expect(stage.closedWith).toEqual([]);
  await stage.tap('确定');
  expect(stage.closedWith).toEqual([undefined]);
  // Only the failed request appears twice. The others emptied their lists on success, so the
  // second try skips them. Tie 90 is never deleted, because its tag 9 was chosen again; only 80
  // goes out.
  expect(
    ['addPatientTag', 'addCustomizedPatientTag', 'delTag'].map((path) => stage.sent(`tagPatientUser/${path}`)),
  ).toEqual([
    Array(2).fill({ patientUserId: 1001, tagIds: '9' }),
    [{ patientUserId: 1001, tagDetails: '按时服药' }],
    [{ tagPatientUserIds: '80' }],
  ]);
});

/*
 * Checks that saving a person isn't repeated needlessly, and that the choice of relations is never
 * left empty.
 */
import { setStage } from '@core/testing/stage';
import { RelationAccountCreatePage } from './relation-account-create.page';

it('adds nobody twice who comes back from the inquiry form and goes on, and lets whoever is added go back', async () => {
  const stage = setStage(RelationAccountCreatePage, { params: { circleId: 9, nextStep: true } });
  await stage.enter();
  Object.assign(stage.page.form, { name: '周小雨', gender: '2', idCode: '1', phone: '1', relationValue: '子女' });
  await stage.tap('下一步');
  // Nothing has changed since the first tap, so this one only opens the inquiry form again. The
  // new name below calls for a second save: three forms opened, two requests sent.
  await stage.tap('下一步');
  stage.page.form.name = '周晓雨';
  await stage.tap('下一步');
  expect(stage.opened).toHaveLength(3);
  expect(stage.sent('consultation/addRelationAccount')).toHaveLength(2);
  await stage.goBack();
  expect(stage.closedWith).toHaveLength(1);
});

it('lets a relation be chosen when the platform names none', async () => {
  // The row has a `name` but no `relationValue`, so it yields no relation and the built-in ones
  // step in.
  const stage = setStage(RelationAccountCreatePage, {
    replies: { 'userRelation/getRelationList': [{ name: '父亲' }] },
  });
  await stage.enter();
  expect(stage.page.relations.value).toContain('子女');
});

/*
 * Runs the treatment and the inspection page through the same change of disease, with replies held
 * back so that an old one arrives late. A second test covers the treatment page without any plan.
 * In both, a stubbed popover stands for the user's choice, and the stage records texts, messages
 * and navigation.
 */
import { RequestFailure } from '@core/http/server-reply';
import { PopoverUtils } from '@core/overlays/popover-utils';
import { setStage } from '@core/testing/stage';
import { Subject } from 'rxjs';
import { QuestionAnswerInspectionPage } from '../question-answer-inspection/question-answer-inspection.page';
import { QuestionAnswerTreatmentPage } from './question-answer-treatment.page';

/**
 * The ids are 1 and 2, matching the reply paths that end in 1 and 2 below.
 */
const data = ['甲病', '乙病'].map((name, index) => ({ name, tavimo_disease_id: index + 1 }));
const plan = (text: string) => ({ detail: [{ fieldName: '用药', content: text }] });
const popoverUtils = (chosen?: object) => ({ provide: PopoverUtils, useValue: { openPopover: async () => chosen } });
const tests = (name: string) => [{ id: 7, name }];

it.each([
  [QuestionAnswerTreatmentPage, 'disease/read/getDiseaseTreatment?id=', plan],
  [QuestionAnswerInspectionPage, 'medLabScience/getMedLabScienceByDiseaseId?diseaseId=', tests],
])('%o shows nothing of one disease under the name of another', async (page, path, reply) => {
  vi.spyOn(console, 'warn').mockReturnValue();
  // Subjects let the test decide when a reply arrives: the first is answered only after the second
  // disease has been chosen.
  const [first, second] = [new Subject<object>(), new Subject<object>()];
  const stage = setStage<QuestionAnswerTreatmentPage | QuestionAnswerInspectionPage>(page, {
    params: { data, backPage: 'question-answer-welcome' },
    replies: { [`${path}1`]: first, [`${path}2`]: second },
    providers: [popoverUtils(data[1])],
  });
  await stage.enter();
  // The popover stub answers with `data[1]`, so tapping the first disease's name ends in the
  // second being selected.
  await stage.tap('甲病');
  first.next(reply('甲的内容'));
  first.complete();
  await stage.settle();
  expect(stage.text).toContain('乙病');
  expect(stage.text).not.toContain('甲的内容');

  second.next(reply('乙的内容'));
  await stage.settle();
  expect(stage.text).toContain('乙的内容');

  // Another look at the same disease fails: what stood there may be of any age.
  second.error(new RequestFailure());
  // The stub chooses the same disease again, and a Subject that has failed passes its error to
  // every later subscriber, so this reload fails at once.
  await stage.tap('乙病');
  expect(stage.text).not.toContain('乙的内容');
  await stage.tap('关闭');
  expect(stage.returnedTo).toEqual(['question-answer/question-answer-welcome']);
});

it('says that there is no plan, and takes feedback all the same', async () => {
  const stage = setStage(QuestionAnswerTreatmentPage, { params: { data }, providers: [popoverUtils()] });
  await stage.enter();
  expect(stage.told).toEqual(['获取不到数据']);
  expect(stage.text).toContain('暂无数据');
  await stage.tap('反馈');
  // Without a plan the feedback still gets a list, though an empty one.
  expect(stage.opened).toEqual([['feedback/feedback-home', { data: [] }]]);
});

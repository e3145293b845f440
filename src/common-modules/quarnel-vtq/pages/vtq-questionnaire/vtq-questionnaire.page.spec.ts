/*
 * Checks when the questionnaire page shows its questions: not before the record list and the
 * latest answers have come, but also when either of those requests fails. Both tests go through
 * `open`, which sets the page up with canned replies by path.
 */
import { Refusal } from '@core/http/server-reply';
import { setStage } from '@core/testing/stage';
import { Subject, throwError } from 'rxjs';
import { VtqQuestionnairePage } from './vtq-questionnaire.page';

const RECORDS = 'investigationRecord/getRecordList';
const LATEST = 'investigationRecord/getLatestRecord';
const QUESTION = '您常常觉得累吗？';

/**
 * `replies` is spread last, so a test replaces just the reply it is about.
 */
function open(replies: Record<string, unknown>) {
  const questions = [{ questionId: 1, questionType: '1', questionContent: QUESTION }];
  return setStage(VtqQuestionnairePage, {
    params: { templateId: 31, saveBeforeFlag: true },
    replies: { 'investigationQuestion/getListByTemplate': questions, [RECORDS]: [], [LATEST]: null, ...replies },
  });
}

it.each([
  ['what stands above them', RECORDS, [{ recordId: 7, time: '2026-11-27 20:15:00' }]],
  ['how they were answered last', LATEST, { record: { qaArray: [] } }],
])('shows the questions once it knows %s', async (_, path, reply) => {
  const late = new Subject<unknown>();
  const stage = open({ [path]: late });
  await stage.enter();
  expect(stage.text).not.toContain(QUESTION);
  late.next(reply);
  // `forkJoin` in the page emits when its sources complete, so the value alone would not bring the
  // questions.
  late.complete();
  await stage.settle();
  expect(stage.text).toContain(QUESTION);
});

it.each([RECORDS, LATEST])('asks them also when %s does not answer', async (path) => {
  const stage = open({ [path]: throwError(() => new Refusal({})) });
  await stage.enter();
  expect(stage.text).toContain(QUESTION);
});

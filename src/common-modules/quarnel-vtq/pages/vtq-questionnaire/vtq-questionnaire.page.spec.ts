import { Refusal } from '@core/http/server-reply';
import { ModalUtils } from '@core/overlays/modal-utils';
import { setStage } from '@core/testing/stage';
import { Subject, throwError } from 'rxjs';
import { VtqQuestionnairePage } from './vtq-questionnaire.page';

const RECORDS = 'investigationRecord/getRecordList';
const QUESTION = '您常常觉得累吗？';

function open(records: unknown) {
  const questions = [{ questionId: 1, questionType: '1', questionContent: QUESTION }];
  return setStage(VtqQuestionnairePage, {
    params: { templateId: 31 },
    replies: { 'investigationQuestion/getListByTemplate': questions, [RECORDS]: records },
    providers: [{ provide: ModalUtils, useValue: {} }],
  });
}

it('shows the questions once it knows what stands above them', async () => {
  const records = new Subject<object[]>();
  const stage = open(records);
  await stage.enter();
  expect(stage.text).not.toContain(QUESTION);
  records.next([{ recordId: 7, time: '2026-11-27 20:15:00' }]);
  records.complete();
  await stage.settle();
  expect(stage.text).toContain('2026-11-27 20:15:00');
  expect(stage.text).toContain(QUESTION);
});

it('asks them also when the earlier records do not come', async () => {
  const stage = open(throwError(() => new Refusal({})));
  await stage.enter();
  expect(stage.text).toContain(QUESTION);
});

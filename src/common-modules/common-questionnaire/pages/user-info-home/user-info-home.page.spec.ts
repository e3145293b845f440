/*
 * Runs next() of the registration page while the last resident is still in storage. Each case sets
 * the stage, changes the form where needed, and looks at what was sent, what the user was told or
 * which drafts can be read afterwards. Whose questionnaire it is gets decided by a replaced action
 * sheet or by the stage's confirms flag.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { RequestFailure } from '@core/http/server-reply';
import { ActionSheetUtils } from '@core/overlays/action-sheet-utils';
import { SCREEN_COVER } from '@core/overlays/open-dialog';
import { setStage } from '@core/testing/stage';
import { NEVER, throwError } from 'rxjs';
import { QuestionnaireDrafts, SCREENING_DRAFT } from '../../questionnaire/questionnaire-draft';
import type { Registered } from '../../questionnaire/same-person';
import type { QuestionnaireContent } from '../../questionnaire/template';
import { type Respondent, UserInfoHomePage } from './user-info-home.page';

const registered = 'questionnaire/updateUserInfo';
const last: Respondent = {
  name: '王桂兰',
  idCode: '330102194912310024',
  phoneNo: '13900001111',
  gender: '2',
  birthday: '1949-12-31',
};
const scene = {
  user: { userId: 1 },
  params: { id: 101 },
  replies: { [registered]: { code: 0, authorInfoId: 7 } },
};
/**
 * Replaces the action sheet, so that the question whose questionnaire it is gets answered at once.
 */
const choosing = (choice: Registered) => ({
  ...scene,
  providers: [{ provide: ActionSheetUtils, useValue: { choose: async () => choice } }],
});

describe('the registration of a resident, after one whose questionnaire was not sent', () => {
  beforeEach(() => {
    localStorage.clear();
    // Has to be stored before setStage, because the page fills its form from this entry when it is
    // created. It is written past OwnStorage, so key and wrapping must match what that reads.
    localStorage.setItem('zelkorin_client-userInfoHomeData', JSON.stringify({ value: last }));
  });

  it('goes on with the last one', async () => {
    const stage = setStage(UserInfoHomePage, scene);
    await stage.page.next();
    expect(stage.sent(registered)).toEqual([last]);
  });

  it('registers the same person again without a question, where no answer has come', async () => {
    vi.spyOn(console, 'warn').mockReturnValue();
    const lost = throwError(() => new RequestFailure({}, new HttpErrorResponse({ status: 0 })));
    // With confirms set to false a question would stop next(); two requests show that none was
    // asked.
    const stage = setStage(UserInfoHomePage, { ...scene, replies: { [registered]: lost }, confirms: false });
    await stage.page.next();
    await stage.page.next();
    expect(stage.sent(registered)).toEqual([last, last]);
  });

  it('keeps nothing of the last one for the next', async () => {
    const stage = setStage(UserInfoHomePage, choosing('next'));
    // Phone, gender and birthday still equal those of the last resident, so they are blanked.
    // Gender and birthday are then derived from the new number, but the phone stays empty, hence
    // the message and no request.
    Object.assign(stage.page.form, { name: '张建军', idCode: '330102195203040031' });
    await stage.page.next();
    expect([stage.told, stage.sent(registered)]).toEqual([['请完整输入用户信息'], []]);

    // A couple has one phone.
    stage.page.form.phoneNo = last.phoneNo;
    // The last resident's entry is gone by now, so the same phone number is taken as typed and not
    // blanked again.
    await stage.page.next();
    const next = { name: '张建军', idCode: '330102195203040031', gender: '1', birthday: '1952-03-04' };
    expect(stage.sent(registered)).toEqual([{ ...next, phoneNo: last.phoneNo }]);
  });

  it.each([
    ['a name', { name: '王桂英' }],
    ['a number', { idCode: '330102194912310044' }],
  ])('has the begun questionnaires follow %s that was mistyped', async (_, change) => {
    const stage = setStage(UserInfoHomePage, choosing('last'));
    const drafts = TestBed.inject(QuestionnaireDrafts);
    // The third question holds the same name without a relation to the person's data, so a
    // correction must leave it alone.
    const answers = (textAnswer: Respondent): QuestionnaireContent => ({
      questionList: [
        { questionId: 1, questionContent: '姓名', relation: 'name', textAnswer: textAnswer.name },
        { questionId: 2, questionContent: '证件号码', relation: 'idCode', textAnswer: textAnswer.idCode },
        { questionId: 3, questionContent: '联系人', textAnswer: last.name },
      ].map(({ relation: baseInfoColumn, ...question }) => ({
        ...question,
        questionType: '3',
        relationQuestionJson: JSON.stringify({ baseInfoColumn }),
      })),
    });
    for (const templateId of [101, 102])
      drafts.write(SCREENING_DRAFT, { templateId, idCode: last.idCode }, answers(last));
    // Belongs to another number: it must stay as it is, although the last resident's name stands
    // in it.
    drafts.write(SCREENING_DRAFT, { templateId: 101, idCode: '330102195203040031' }, answers(last));

    const corrected = { ...last, ...change };
    Object.assign(stage.page.form, change);
    await stage.page.next();
    expect(stage.sent(registered)).toEqual([corrected]);
    // Drafts are stored under the identity number, so after a corrected number they must be found
    // under the new one.
    const begun = [101, 102].map((templateId) =>
      drafts.read(SCREENING_DRAFT, { templateId, idCode: corrected.idCode }),
    );
    expect(begun).toEqual([answers(corrected), answers(corrected)]);
    expect(drafts.read(SCREENING_DRAFT, { templateId: 101, idCode: '330102195203040031' })).toEqual(answers(last));
  });

  it('lets nobody change the person who is on the way to the server', async () => {
    const stage = setStage(UserInfoHomePage, { ...scene, replies: { [registered]: NEVER } });
    await stage.enter();
    // Not awaited, since the reply never comes; the cover is looked for while the request is
    // pending.
    void stage.page.next();
    await vi.waitFor(() => expect(document.querySelector(`.${SCREEN_COVER}`)).not.toBeNull());
  });

  it('does not take another name for the same person unasked', async () => {
    const stage = setStage(UserInfoHomePage, { ...scene, confirms: false });
    stage.page.form.name = '张建军';
    await stage.page.next();
    // A declined question ends next() before anything is sent.
    expect(stage.sent(registered)).toEqual([]);
  });
});

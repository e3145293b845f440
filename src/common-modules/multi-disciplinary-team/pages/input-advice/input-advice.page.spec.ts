/*
 * Opens the editor for the case with patientInfoId 9, sets the text on the form, taps 提交 and
 * compares what was sent, what the user was told and whether the page closed. The cases cover both
 * ways of sending, a new or changed opinion and the final one. They also cover the moments in
 * which nothing may be sent or the text must outlive a failure.
 */
import { By } from '@angular/platform-browser';
import { RequestFailure } from '@core/http/server-reply';
import { type Scene, setStage } from '@core/testing/stage';
import { AvatarPickerDirective } from '@shared/pictures/image-picker.directive';
import { Subject, throwError } from 'rxjs';
import { InputAdvicePage } from './input-advice.page';

const path = 'mdtPatientTreatmentOpinion/';
const roomInfo = { patientInfoId: 9 };

describe('the editor of an opinion', () => {
  // A case adds its params and replies to the defaults here. Its other settings, such as confirms,
  // are passed to the stage as they are.
  async function open(params: object, { replies, ...scene }: Scene = {}) {
    const stage = setStage(InputAdvicePage, {
      params: { roomInfo, ...params },
      // Nobody has written yet.
      replies: { [`${path}getPatientOpinionList`]: null, ...replies },
      ...scene,
    });
    await stage.enter();
    return stage;
  }

  it.each([
    ['a new one', {}, 'createMyOpinion'],
    ['the final one', { final: true }, 'publishFinalOpinion'],
  ])('sends %s as it was typed, and closes', async (_title, params, operation) => {
    const stage = await open(params);
    // Blank and newline trim to nothing, so the user is told and no request goes out.
    stage.page.opinion.form.content = ' \n';
    await stage.tap('提交');
    expect([stage.told, stage.sent(path + operation)]).toEqual([['内容不能为空'], []]);

    // Trimming serves only the check for emptiness: the text is sent with its blank and its
    // newline. The empty picture list joins to '', which becomes undefined, and toEqual treats
    // that like a missing imgUrl.
    stage.page.opinion.form.content = ' 停药\n';
    await stage.tap('提交');
    expect(stage.sent(path + operation)).toEqual([{ ...roomInfo, content: ' 停药\n' }]);
    expect([stage.closedWith.length, stage.told.at(-1)]).toEqual([1, '填写成功']);
  });

  it('adds a picture to those that are there', async () => {
    const opinionList = [{ content: '旧', imgUrlList: ['a', 'b', 'c'], opinionType: 1, canEdit: 1 }];
    const stage = await open({}, { replies: { [`${path}getPatientOpinionList`]: { opinionList } } });
    const picker = stage.fixture.debugElement.query(By.directive(AvatarPickerDirective));
    // Stands in for a finished upload without any file. The new picture goes behind the three
    // stored ones, and the page sends all four joined by commas.
    picker.injector.get(AvatarPickerDirective).uploadFinish.emit(['d']);
    await stage.tap('提交');
    expect(stage.sent(`${path}createMyOpinion`)).toMatchObject([{ imgUrl: 'a,b,c,d' }]);
  });

  it('begins with what the doctor has written before, and with nothing until that is known: it would be lost', async () => {
    const opinions = new Subject<object>();
    // Used up in order: the first load fails, and the retry stays open until the Subject speaks.
    const replies = [throwError(() => new RequestFailure()), opinions];
    const stage = await open({}, { replies: { [`${path}getPatientOpinionList`]: () => replies.shift() } });
    const isThere = () => !!stage.element.querySelector('ion-textarea');
    expect(isThere()).toBe(false);
    await stage.tap('点击重试');
    // The form is not ready while the retry is pending, so submit returns before it checks or
    // sends anything.
    await stage.tap('提交');
    expect([isThere(), stage.sent(`${path}createMyOpinion`)]).toEqual([false, []]);

    // Only the third entry is the user's own: the first cannot be edited, and the second is of
    // type 2, the final opinion. Its codes are strings where the others are numbers, and it must
    // be found all the same.
    opinions.next({
      opinionList: [
        { content: '别人的', opinionType: 1, canEdit: 0 },
        { content: '总结', opinionType: 2, canEdit: 1 },
        { content: '停药', imgUrlList: ['a'], opinionType: '1', canEdit: '1' },
      ],
    });
    await stage.settle();
    stage.page.opinion.form.content += '，复查';
    await stage.tap('提交');
    expect(stage.sent(`${path}createMyOpinion`)).toEqual([{ ...roomInfo, content: '停药，复查', imgUrl: 'a' }]);
    // 更新成功 and not 填写成功, because an earlier opinion was found in the list.
    expect(stage.told.at(-1)).toBe('更新成功');
  });

  // The last value of each row is the number of requests. A refused confirmation stops before
  // sending, which gives 0; a failing server has been asked once, which gives 1. The final opinion
  // loads nothing beforehand, so no other request is counted.
  it.each([
    ['the user thinks again', { confirms: false }, 0],
    [
      'the server fails',
      { replies: { [`${path}publishFinalOpinion`]: throwError(() => new RequestFailure({ msg: '会诊已结束' })) } },
      1,
    ],
  ])('keeps the text when %s', async (_title, scene, requests) => {
    const stage = await open({ final: true }, scene);
    stage.page.opinion.form.content = '手术';
    await stage.tap('提交');
    expect([stage.requests.length, stage.closedWith, stage.page.opinion.form.content]).toEqual([requests, [], '手术']);
  });
});

/*
 * Opens CreateGroupPage on a stage with canned replies, edits the form component inside it and
 * taps 完成 to save. What was sent, what the user was told and whether the page closed are then
 * compared with what each case expects. One community record, and a room made from it, serve as
 * starting points and reach the page as its `item`. The organisation is read from local storage,
 * so it is written there before the page is set up and removed after each test.
 */
import { By } from '@angular/platform-browser';
import { RequestFailure } from '@core/http/server-reply';
import { OrgId } from '@core/state/org-info';
import { setStage } from '@core/testing/stage';
import { CircleType } from '@shared/conversation/conversation';
import { Subject, throwError } from 'rxjs';
import type { CreateGroupData, ExpertCircle } from '../../community';
import { CreateGroupComponent } from '../../components/create-group/create-group.component';
import { CreateGroupPage } from './create-group.page';

describe('the settings of a community', () => {
  const community: ExpertCircle = {
    expertCircleId: 501,
    name: '肾友之家',
    faceUrl: '',
    introduce: '每周三<br/>答疑',
    userId: 2001,
    userName: '林若溪',
    feePerYear: '365',
    freeQuestionNumber: 3,
    extraFeePerQuestion: 20,
    askAgainNumber: 2,
    askAgainTime: 48,
    currentPatientNumber: 300,
    maxPatientNumber: 500,
    joinCheckFlag: 0,
    customizedInfos: [{ title: '须知', description: '' }],
  };
  // The spread copies the community, and the later `introduce: undefined` wins over the copied
  // text, so the room starts without an introduction.
  const room = { ...community, circleType: CircleType.InquiryRoom, introduce: undefined };

  // Leaving `item` undefined opens the page for founding a community. `replies` is keyed by
  // operation, such as `circle/expertCircle`.
  function openSettings(item: ExpertCircle | undefined, replies = {}, orgId = OrgId.Civoran) {
    localStorage.setItem('zelkorin_client-org-info', JSON.stringify({ value: { orgId } }));
    const stage = setStage(CreateGroupPage, { params: { item }, replies });
    // The form is a child of the page, so it is found through its directive. Tests use its
    // instance to set values and call methods without going through the controls.
    const { componentInstance } = stage.fixture.debugElement.query(By.directive(CreateGroupComponent));
    return { stage, form: componentInstance as CreateGroupComponent };
  }

  afterEach(() => localStorage.clear());

  const incomplete = '请完整填写创建群的详细内容';
  // With organisation 13 these replace the fee of '365' and the maximum of 1. That maximum is
  // below the 300 members, yet saving succeeds because 9999 is filled in before the limit is
  // checked.
  const ofOrganisation = { feePerYear: 0, joinCheckFlag: true, maxPatientNumber: 9999 };

  // Each row holds a title, the record to open, the values typed over it, the organisation, the
  // operation that replies, and the outcome. A string as outcome is the refusal shown to the user;
  // an object lists fields that the sent settings must contain.
  it.each<[string, ExpertCircle, object, OrgId, string, object | string]>([
    ['takes whole questions', community, { freeQuestionNumber: 2.7 }, 10, 'expertCircle', { freeQuestionNumber: 2 }],
    ['takes no half follow-ups', community, { askAgainNumber: 2.5 }, 10, 'expertCircle', incomplete],
    ['has a name', community, { circleName: ' ' }, 10, 'expertCircle', incomplete],
    ['is free without a fee', community, { feePerYear: null }, 10, 'expertCircle', { feePerYear: 0 }],
    ['limits the fee of a question', community, { extraFeePerQuestion: 501 }, 10, 'expertCircle', incomplete],
    ['lets a room ask more', room, { extraFeePerQuestion: 1000 }, 10, 'updateCircle', { extraFeePerQuestion: 1000 }],
    ['limits a room as well', room, { extraFeePerQuestion: 4000 }, 10, 'updateCircle', incomplete],
    [
      'keeps room for its members',
      community,
      { maxPatientNumber: 299 },
      10,
      'expertCircle',
      '您输入的最大加入人数不能低于当前已有患者的人数',
    ],
    ['is fixed by the organisation', { ...community, maxPatientNumber: 1 }, {}, 13, 'expertCircle', ofOrganisation],
    [
      'lets the organisation’s rooms do without an introduction',
      room,
      {},
      13,
      'updateCircle',
      { circleName: room.name },
    ],
  ])('%s', async (_title, item, typed, orgId, operation, expected) => {
    const { stage, form } = openSettings(item, { [`circle/${operation}`]: {} }, orgId);
    form.createForm.patchValue(typed);
    await stage.tap('完成');
    const isRefused = typeof expected === 'string';
    // A refusal sends nothing, gives its reason and leaves the page open. A success sends one
    // request, reports 更新成功 and closes once.
    expect(stage.sent(`circle/${operation}`)).toEqual(isRefused ? [] : [expect.objectContaining(expected)]);
    expect(stage.told).toEqual([isRefused ? expected : '更新成功']);
    expect(stage.closedWith).toHaveLength(isRefused ? 0 : 1);
  });

  it('remembers the fee of a community that is free for a while', async () => {
    const { stage, form } = openSettings(community, { 'circle/expertCircle': {} });
    form.createForm.patchValue({ feePerYear: 88 });
    // Switching to free and back must bring 88 back instead of the 0 that a free community is
    // saved with.
    for (const free of [true, false]) form.update(free);
    expect(form.item.feePerYear).toBe(88);
    form.update(true);
    await stage.tap('完成');
    // The introduction was opened as 每周三<br/>答疑 and goes out with a plain line break, because the
    // page turns markup into typed text when it copies the record.
    expect(stage.sent('circle/expertCircle')).toMatchObject([{ feePerYear: 0, introduce: '每周三\n答疑' }]);
  });

  // The middle column lists the values typed one after another before the usual fee arrives. Null
  // stands for a field that ends up empty.
  it.each<[string, string[], number | null]>([
    ['fills in the usual fee', [], 365],
    ['leaves a fee of nothing', ['0'], 0],
    ['leaves another fee', ['88'], 88],
    ['leaves a fee that was taken away', ['8', ''], null],
  ])('%s when that arrives late', async (_title, typed, expected) => {
    // A subject lets the test choose the moment of the reply, so that typing can come first.
    const charges = new Subject<object>();
    const { stage, form } = openSettings(undefined, { 'circle/getDefaultCreateCircleCharge': charges });
    // Not awaited, since the charges that entering asks for have not been emitted yet.
    void stage.enter();
    const field = stage.element.querySelector<HTMLInputElement>('ion-input')!;
    for (const value of typed) {
      field.value = value;
      field.dispatchEvent(new CustomEvent('ionInput', { detail: { value } }));
    }
    // The charges are emitted twice, and the expected fee must still stand after the second time.
    // With '8' and then '' typed, the field stays empty and is not filled with 365 again.
    for (let arrival = 0; arrival < 2; arrival++) {
      charges.next({ defaultCreateCircleCharge: 300, doctorCreateCircleCharge: '365' });
      await stage.settle();
    }
    // An unset fee may be undefined or null; both count as no fee here.
    expect(form.item.feePerYear ?? null).toBe(expected);
  });

  it('sends the columns as they are at the last attempt, and leaves the opener’s own alone', async () => {
    const sent: unknown[] = [];
    // Notes the columns of each attempt and then fails, which keeps the page open for a second
    // try.
    const refuse = ({ jsonArrStr }: CreateGroupData) => {
      sent.push(jsonArrStr);
      return throwError(() => new RequestFailure({ httpCode: 500, msg: '忙' }));
    };
    const { stage, form } = openSettings(community, { 'circle/expertCircle': refuse });
    await stage.tap('完成');
    form.delete(0);
    await stage.tap('完成');
    // The first attempt carries the one column as JSON. After `delete(0)` none is left, and the
    // second sends undefined, not an empty list.
    expect(sent).toEqual(['[{"title":"须知","description":""}]', undefined]);
    expect(stage.closedWith).toEqual([]);
    // The deletion worked on the form's own copy, so the record that the opener passed still has
    // its column.
    expect(community.customizedInfos).toHaveLength(1);
  });

  it('is not deleted while it has members', async () => {
    // The community counts 300 members, so the form must warn and stop before any request goes
    // out.
    const { stage, form } = openSettings(community);
    await form.deleteGroup();
    expect([stage.told, stage.sent('circle/deleteExpertCircle')]).toEqual([['警告，该群还有成员禁止删除此群'], []]);
  });
});

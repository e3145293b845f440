import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { AppEvents } from '@core/events/app-events';
import { RequestFailure } from '@core/http/server-reply';
import { ModalController } from '@core/overlays/modal-controller';
import { type Scene, setStage } from '@core/testing/stage';
import { AvatarPickerDirective } from '@shared/pictures/image-picker.directive';
import { throwError } from 'rxjs';
import { InputAdvicePage } from './input-advice.page';

const path = 'mdtPatientTreatmentOpinion/';
const roomInfo = { patientInfoId: 9 };

describe('the editor of an opinion', () => {
  function open(params: object, scene: Scene = {}) {
    const stage = setStage(InputAdvicePage, {
      params: { roomInfo, ...params },
      providers: [{ provide: ModalController, useValue: {} }],
      ...scene,
    });
    const published: string[] = [];
    const events = TestBed.inject(AppEvents);
    for (const topic of ['getPatientOpinionList:update', 'publishFinalOpinion:update']) {
      events.subscribe(topic, () => published.push(topic));
    }
    return { stage, published };
  }

  it.each([
    ['a new one', {}, 'createMyOpinion', 'getPatientOpinionList:update', '填写成功'],
    ['one that is changed', { item: { content: '旧' } }, 'createMyOpinion', 'getPatientOpinionList:update', '更新成功'],
    ['the final one', { final: true }, 'publishFinalOpinion', 'publishFinalOpinion:update', '填写成功'],
  ])('sends %s as it was typed, closes and tells', async (_title, params, operation, topic, told) => {
    const { stage, published } = open(params);
    stage.page.content = ' \n';
    await stage.tap('提交');
    expect([stage.told, stage.requests]).toEqual([['内容不能为空'], []]);

    stage.page.content = ' 停药\n';
    await stage.tap('提交');
    expect(stage.sent(path + operation)).toEqual([{ ...roomInfo, content: ' 停药\n' }]);
    expect([published, stage.closedWith.length, stage.told.at(-1)]).toEqual([[topic], 1, told]);
  });

  it('adds a picture to those that are there, and leaves the opinion of the page below alone', async () => {
    const item = { content: '旧', imgUrlList: ['a', 'b', 'c'] };
    const { stage } = open({ item });
    stage.fixture.detectChanges();
    const picker = stage.fixture.debugElement.query(By.directive(AvatarPickerDirective));
    picker.injector.get(AvatarPickerDirective).uploadFinish.emit(['d']);
    await stage.tap('提交');
    expect(stage.sent(`${path}createMyOpinion`)).toMatchObject([{ imgUrl: 'a,b,c,d' }]);
    expect(item.imgUrlList).toEqual(['a', 'b', 'c']);
  });

  it('goes on from what the doctor has written before, which would be lost otherwise', async () => {
    const opinionList = [
      { content: '别人的', opinionType: 1, canEdit: 0 },
      { content: '停药', imgUrlList: ['a'], opinionType: '1', canEdit: '1' },
    ];
    const { stage } = open({}, { replies: { [`${path}getPatientOpinionList`]: { opinionList } } });
    await stage.enter();
    stage.page.content += '，复查';
    await stage.tap('提交');
    expect(stage.sent(`${path}createMyOpinion`)).toEqual([{ ...roomInfo, content: '停药，复查', imgUrl: 'a' }]);
    expect(stage.told).toEqual(['更新成功']);
  });

  it.each([
    ['the user thinks again', { confirms: false }, 0],
    [
      'the server fails',
      { replies: { [`${path}publishFinalOpinion`]: throwError(() => new RequestFailure({ msg: '会诊已结束' })) } },
      1,
    ],
  ])('keeps the text when %s', async (_title, scene, requests) => {
    const { stage, published } = open({ final: true }, scene);
    stage.page.content = '手术';
    await stage.tap('提交');
    expect([stage.requests.length, published, stage.closedWith, stage.page.content]).toEqual([
      requests,
      [],
      [],
      '手术',
    ]);
  });
});

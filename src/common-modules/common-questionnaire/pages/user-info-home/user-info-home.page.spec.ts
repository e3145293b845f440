import { ModalUtils } from '@core/overlays/modal-utils';
import { setStage } from '@core/testing/stage';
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
  params: { id: 101 },
  replies: { [registered]: { code: 0, authorInfoId: 7 } },
  providers: [{ provide: ModalUtils, useValue: {} }],
};

describe('the registration of a resident, after one whose questionnaire was not sent', () => {
  beforeEach(() => {
    localStorage.clear();
    localStorage.setItem('zelkorin_client-userInfoHomeData', JSON.stringify({ value: last }));
  });

  it('goes on with the last one', async () => {
    const stage = setStage(UserInfoHomePage, scene);
    await stage.page.next();
    expect(stage.sent(registered)).toEqual([last]);
  });

  it('keeps nothing of the last one for another identity number', async () => {
    const stage = setStage(UserInfoHomePage, scene);
    Object.assign(stage.page.form, { name: '张建军', idCode: '330102195203040031' });
    stage.page.deriveFromIdCode();
    await stage.page.next();
    expect([stage.told, stage.sent(registered)]).toEqual([['请完整输入用户信息'], []]);

    // A couple has one phone.
    stage.page.form.phoneNo = last.phoneNo;
    stage.page.deriveFromIdCode();
    await stage.page.next();
    const next = { name: '张建军', idCode: '330102195203040031', gender: '1', birthday: '1952-03-04' };
    expect(stage.sent(registered)).toEqual([{ ...next, phoneNo: last.phoneNo }]);
  });

  it('does not take another name for the same person unasked', async () => {
    const stage = setStage(UserInfoHomePage, { ...scene, confirms: false });
    stage.page.form.name = '张建军';
    await stage.page.next();
    expect(stage.sent(registered)).toEqual([]);
  });
});

/*
 * Runs the account pages of the health house against prepared server replies and checks what they
 * show, tell and send. A case sets the stage with replies by path, enters the page or lets it
 * settle, and then taps buttons by their text. Some cases change the replies between two requests
 * to play a failure and the recovery from it.
 */
import { TestBed } from '@angular/core/testing';
import { unionIdState } from '@core/login/login-state';
import { userDetailInfoState } from '@core/login/user-detail-info';
import { StateService } from '@core/state/state.service';
import { setStage } from '@core/testing/stage';
import { CreateRelativesAccountPage } from '../create-relatives-account/create-relatives-account.page';
import { RelativesAccountListPage } from '../relatives-account-list/relatives-account-list.page';
import { VtqMyPage } from '../vtq-my/vtq-my.page';
import { VtqAccountDetailPage } from './account-detail.page';

const details = 'vtqPhysicalExaminationUserInfo/getUserInfo';
const update = 'vtqPhysicalExaminationUserInfo/updateUserInfo';
const idCardNo = '330102195803120039';

/**
 * The user starts without a phone, so one that is found in the state later comes from the form.
 */
const showDetails = (userInfo: object) =>
  setStage(VtqAccountDetailPage, {
    user: { userId: 7, name: '周建国' },
    replies: { [details]: { code: 0, userInfo }, [update]: { code: 0 } },
  });

describe('the accounts of the health house', () => {
  // Each row gives the data, then the message of the own page and that of the relative's page. The
  // two check in a different order: with only a phone, the first asks for the identity number and
  // the second for the birth date.
  it.each([
    [{}, '请填写手机号', '请填写手机号'],
    [{ phone: '1' }, '请填写身份证号', '请选择出生日期'],
    [{ phone: '1', birth: '1958-03-12' }, '请填写身份证号', '请填写身份证号'],
    [{ phone: '1', idCardNo }, '请选择出生日期', '请选择出生日期'],
  ])('say what is missing in %j', async (filledIn, ofOwn, ofRelative) => {
    const own = showDetails(filledIn);
    await own.settle();
    await own.tap('保存');
    // TestBed cannot be set up anew once it is in use, so the second page needs a reset.
    TestBed.resetTestingModule();
    const relative = setStage(CreateRelativesAccountPage);
    // This page is given no stored data, so the values go straight into its form.
    Object.assign(relative.page.account.form, filledIn);
    await relative.tap('保存');
    expect([own.told, relative.told]).toEqual([[ofOwn], [ofRelative]]);
    expect([own.sent(update), relative.sent('subAccount/add')]).toEqual([[], []]);
  });

  it('send back what the form does not show, and the birth date as a day', async () => {
    const userInfo = { name: '周建国', phone: null, birth: '1958-03-12 00:00:00', idCardNo, gender: 1, level: 'A3' };
    const page = showDetails(userInfo);
    await page.settle();
    const phone = page.element.querySelector<HTMLElement & { readonly: boolean }>('ion-input[type=tel]')!;
    // The stored phone is null, and the lock depends on that stored value rather than on what is
    // being typed.
    Object.assign(page.page.account.form, { phone: '1', name: '周大国' });
    await page.settle();
    // The first digit does not lock the field.
    expect(phone.readonly).toBe(false);
    await page.tap('保存');
    // Level comes back untouched, name and phone come from the form, and the birth date loses its
    // time of day.
    const sent = { ...userInfo, name: '周大国', phone: '1', birth: '1958-03-12' };
    expect([page.sent(update), page.closedWith.length]).toEqual([[sent], 1]);
    const user = () => TestBed.inject(StateService).getState(userDetailInfoState.stateName);
    expect(user()).toEqual({ userId: 7, name: '周大国', phone: '1' });
    // Nobody's results are without an owner.
    page.page.account.form.name = '';
    // The name is not a required field, so the second update is sent; only the state holds on to
    // the former name.
    await page.tap('保存');
    expect([page.sent(update).length, user().name]).toEqual([2, '周大国']);
  });

  it('are not edited before the server has given them', async () => {
    const replies: Record<string, unknown> = { [details]: { code: -1, msg: '账号已停用' } };
    const page = setStage(VtqAccountDetailPage, { replies });
    await page.settle();
    expect(page.text).toContain('网络故障, 请稍候账号已停用刷新尝试');
    await page.tap('保存');
    expect([page.told, page.sent(update)]).toEqual([['请填写手机号'], []]);
    // The stage holds on to the same object, so the next request meets the new reply.
    replies[details] = { code: 0, userInfo: { phone: '138' } };
    await page.tap('刷新');
    await vi.waitFor(() => expect(page.text).toContain('身份证号'));
    expect(page.page.account.form.phone).toBe('138');
  });

  const main = { userId: 1, name: '周建国', phone: '138', accountType: 0 };
  const wife = { userId: 2, name: '吴秀兰', phone: '139', accountType: 1 };
  const inUse = { selected: true };
  // Adding takes a main account in use and fewer than three accounts in the list. Two accounts
  // with the main one selected allow it; a third account, a selected relative or no selection at
  // all rules it out.
  it.each([
    ['a third one', true, [{ ...main, ...inUse }, wife]],
    ['no fourth one', false, [{ ...main, ...inUse }, wife, wife]],
    ['none for a relative', false, [main, { ...wife, ...inUse }]],
    ['none while nobody knows which is in use', false, [main, wife]],
  ])('allow %s', async (_case, mayAdd, list) => {
    const page = setStage(RelativesAccountListPage, { replies: { 'subAccount/list': { code: 0, list } } });
    await page.enter();
    expect(page.text.includes('新增')).toBe(mayAdd);
    expect(page.text).toContain('周建国(主账号)138吴秀兰139');
  });

  // A reply with code 0 is not enough for a switch: this one carries no account, and the page
  // tells of a server error.
  it('stay as they are where a switch names nobody', async () => {
    const page = setStage(RelativesAccountListPage, {
      replies: { 'subAccount/list': { code: 0, list: [main, wife] }, 'subAccount/changeAccount': { code: 0 } },
    });
    TestBed.inject(StateService).updateState(unionIdState.stateName, { mainUnionId: 'a', roleUnionId: 'a' });
    await page.enter();
    await page.tap('吴秀兰');
    expect(page.told).toEqual(['服务器出错啦~']);
  });

  // The last column counts the banners: one for a user without a membership, none for a member.
  it.each([
    [{}, '普通会员 精选好物 健康必备', 1],
    [{ memberName: '黄金会员', expiration: '2027-12-02' }, '黄金会员 有效期至 2027-12-02', 0],
  ])('show the membership %j', async (memberInfo, text, banners) => {
    const userInfo = { name: '周建国', phone: '138' };
    const page = setStage(VtqMyPage, { replies: { [details]: { code: 0, userInfo, memberInfo } } });
    await page.enter();
    expect(page.text).toContain(text);
    expect(page.element.querySelectorAll('vip-banner')).toHaveLength(banners);
  });

  it('give way to a failure, whatever was there before', async () => {
    const replies: Record<string, unknown> = { [details]: { code: 0, userInfo: { name: '周建国' } } };
    const page = setStage(VtqMyPage, { replies });
    await page.enter();
    // The second entry fails after a first that went well, so the name already on the screen has
    // to go.
    replies[details] = { code: -1 };
    await page.enter();
    expect(page.text).toContain('网络故障, 请稍候');
    expect(page.text).not.toContain('周建国');
    replies[details] = { code: 0, userInfo: { name: '周建国' } };
    await page.tap('刷新');
    expect(page.text).toContain('周建国');
  });
});

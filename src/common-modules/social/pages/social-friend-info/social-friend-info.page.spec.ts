/*
 * Checks what the page of another person shows to different viewers, and that a follow outlives a
 * late reply. The first test runs a table of viewer, role and verification against the parts found
 * on the page. The second holds back a reply and lets it arrive after the follow.
 */
import { UserRoleType } from '@core/login/user-detail-info';
import { setStage } from '@core/testing/stage';
import { Subject, of } from 'rxjs';
import { SocialFriendInfoPage } from './social-friend-info.page';

const { Doctor, Assistant, Patient, All } = UserRoleType;
/**
 * Four tags, one more than show at first, so the text must stop after the third and offer more.
 */
const tagList = ['甲', '乙', '丙', '丁'].map((tagName) => ({ tagName }));

const open = async (roleType: UserRoleType | undefined, userRoleType: string, doctorAuthentication?: number) => {
  const detail = { userId: 7, username: '秦川', userRoleType, doctorAuthentication, hospital: '一院', tagList };
  const stage = setStage(SocialFriendInfoPage, {
    params: { userId: '7' },
    user: { userId: 1, roleType },
    replies: { 'me/baseInfo': { detail } },
  });
  await stage.enter();
  return stage;
};

// Verifications 1 and 2 bring out the hospital; undefined, 0, 3 and 4 make the person a patient,
// whatever the role says. Tags and record then appear to a doctor or an assistant alone.
it.each<[viewer: UserRoleType | undefined, role: string, authentication: number | undefined, shown: string]>([
  [Doctor, 'patient', undefined, '标签 档案 帖子'],
  [Assistant, 'doctor', 3, '标签 档案 帖子'],
  [Patient, 'patient', undefined, '帖子'],
  [All, 'doctor', 0, '帖子'],
  [undefined, 'assistant', 4, '帖子'],
  [Doctor, 'doctor', 1, '医生 一院 社区'],
  [Patient, 'assistant', 2, '一院 社区'],
])('to a viewer who is %s, a %s with the verification %s shows: %s', async (viewer, role, authentication, shown) => {
  const { text, element } = await open(viewer, role, authentication);
  const parts = {
    医生: text.includes('秦川 医生'),
    一院: text.includes('一院'),
    标签: text.includes('#甲#,#乙#,#丙#, 更多') && text.includes('设置标签'),
    档案: text.includes('查看健康档案'),
    帖子: element.querySelector('h2.section-title')?.textContent === '帖子',
    社区: text.includes('医生社区'),
  };
  // Names are joined in the order of the parts object, so the last column has to keep that order.
  expect(
    Object.entries(parts)
      .filter(([, isShown]) => isShown)
      .map(([name]) => name)
      .join(' '),
  ).toBe(shown);
});

it('shows that the viewer follows the person, whatever was asked for before', async () => {
  const detail = (followFlag: boolean) => ({ detail: { userId: 7, username: '秦川', followFlag } });
  const late = new Subject<object>();
  // The first visit gets its reply at once, the second waits on the subject, and later requests
  // say that the person is followed.
  const answers = [of(detail(false)), late];
  const replies = {
    'me/baseInfo': () => answers.shift() ?? detail(true),
    'socialFriendRelation/addFriend': { success: true },
  };
  const stage = setStage(SocialFriendInfoPage, { params: { userId: 7 }, replies });
  await stage.enter();
  await stage.leave();
  await stage.enter();
  await stage.tap('关注');
  // This reply was asked for before the follow and still says false; it must not undo what the tap
  // has changed.
  late.next(detail(false));
  await stage.settle();
  expect(stage.text).toContain('已关注');
});

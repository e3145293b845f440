/*
 * Tests what the home page offers to each role, state of verification and kind of build. `openAs`
 * sets up the page for one user, with optional replies from the server, and `tiles` reads the
 * entries in the order drawn. The tests compare these entries, the addresses opened by tapping and
 * the texts shown, before and after the page is entered.
 */
import { BuildPlatform, ENVIRONMENT } from '@core/environment/environment';
import { settings } from '@core/environment/settings';
import { AuthenticationState, type UserDetailInfo, UserRoleType } from '@core/login/user-detail-info';
import { readText, setStage } from '@core/testing/stage';
import { MyInfoHomePage } from './my-info-home.page';

const { Doctor, Assistant, Patient, All } = UserRoleType;
const { NotVerified, VerifiedEstablished, Verifying, Failed } = AuthenticationState;

function openAs(user: UserDetailInfo, buildTarget = BuildPlatform.NativeShell, replies = {}) {
  // Only `production` and the platform differ from the usual settings. The defaults stand for a
  // native build, so a test names a build target only if it needs another or passes replies.
  const environment = { ...settings.environment, production: true, platform: { buildTarget } };
  const stage = setStage(MyInfoHomePage, {
    user: { userId: 7, ...user },
    replies,
    providers: [{ provide: ENVIRONMENT, useValue: environment }],
  });
  const tiles = () => [...stage.element.querySelectorAll('.tile')].map(readText);
  return { stage, tiles };
}

/**
 * The entries in groups, so that each expected list below shows what a role adds or lacks; the
 * order within and between groups is checked too.
 */
const doctorsTools = ['随访二维码', '发表文章', '常用语'];
const tools = ['健康助手', '上传记录', '我的积分', '我的收藏'];
const service = ['联系客服'];
const ofShell = ['帮助中心', '设置'];

// Changing the role is offered until a doctor is verified. A patient has the finances as a tile in
// place of the doctors' three tools.
it.each([
  [{ roleType: Doctor, authentication: VerifiedEstablished }, [...doctorsTools, ...tools, ...service, ...ofShell]],
  [{ roleType: Doctor, authentication: Verifying }, [...doctorsTools, ...tools, ...service, '切换角色', ...ofShell]],
  [{ roleType: Patient, authentication: NotVerified }, ['我的财务', ...tools, ...service, '切换角色', ...ofShell]],
])('a user with %j finds the own rows', (user, rows) => {
  expect(openAs(user).tiles()).toEqual(rows);
});

// Compared with the patient in the native build, the last three tiles are gone: the role, the help
// and the settings.
it('a web build has no settings, no messages and no other role', () => {
  const { stage, tiles } = openAs({ roleType: Patient }, BuildPlatform.Wechat);
  expect(tiles()).toEqual(['我的财务', ...tools, ...service]);
  expect(stage.element.querySelector('[aria-label=消息]')).toBeNull();
});

const lite = 'health-record/health-record-lite';

// The columns follow the title, which uses the first five; the last one says whether the page asks
// for verification. Being unverified is not enough for that: the patient here is not asked, and
// neither is a doctor whose verification is under way.
it.each([
  [Doctor, VerifiedEstablished, 'my-info/update-doctor-data', 'finance/finance-home', 'health-record', false],
  [Doctor, Verifying, 'my-info/update-patient-data', 'finance/finance-home', 'health-record', false],
  [Assistant, Failed, 'my-info/update-patient-data', 'finance/account-detail', 'health-record', true],
  [Patient, NotVerified, 'my-info/update-patient-data', 'finance/account-detail', lite, false],
  [All, NotVerified, 'my-info/update-patient-data', 'finance/account-detail', lite, true],
])('%s (%i) edits at %s, finds money at %s and the record at %s', async (...row) => {
  const [roleType, authentication, editor, finance, record, isAskedToVerify] = row;
  const { stage } = openAs({ roleType, authentication });
  // The taps run one after the other, so `opened` holds the editor, the finances and the record in
  // this order, and index 2 below is the record.
  for (const name of ['编辑个人信息', '我的财务', '查看健康档案']) await stage.tap(name);
  expect(stage.opened.map(([url]) => url)).toEqual([editor, finance, record]);
  // The same for every role: whoever opens the own record does so as "patient", even a doctor.
  expect(stage.opened[2][1]).toEqual({
    healthRecordPageState: {
      healthRecordUserId: 7,
      viewerRoleType: 'patient',
      permissionUserAccount: 2,
      permissionReportIndex: 2,
    },
  });
  expect(stage.text.includes('请完善认证信息')).toBe(isAskedToVerify);
});

it('an unverified doctor has no follow-up code yet', async () => {
  const { stage } = openAs({ roleType: Doctor, authentication: Verifying });
  // The tap must open nothing and give the reason in exactly one message.
  await stage.tap('随访二维码');
  expect([stage.opened, stage.told]).toEqual([[], ['此功能尚未开通，请认证成功后使用']]);
});

it('shows on every visit what is new: messages, an income, a verification that has come through', async () => {
  const before = { roleType: Doctor, authentication: NotVerified };
  // The server knows more than the user the page was opened with: `before` is unverified, while
  // the reply, whose later `authentication` overrides the spread one, is verified.
  const { stage } = openAs(before, BuildPlatform.NativeShell, {
    'user/userDetailInfo': { ...before, userId: 7, authentication: VerifiedEstablished, incomeTotal: 1234.5 },
    'messageReminder/getMessageReminder': { total: 3 },
  });
  // Checked before entering, to prove that the request to verify was there and that the visit
  // removes it.
  expect(stage.text).toContain('请完善认证信息');
  await stage.enter();
  expect(stage.element.querySelector('.unread')).not.toBeNull();
  expect(stage.text).not.toContain('请完善认证信息');
  // 1234.5 gets a thousands separator and two decimals. The reply has no amount that can be
  // withdrawn, which shows as 0.00.
  expect(stage.text).toContain('￥1,234.50 累计收入 ￥0.00 可提现');
});

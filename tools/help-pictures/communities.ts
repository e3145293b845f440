/*
 * Leads a patient or a doctor through the communities of the running app and takes the pictures
 * for the help topics on the way. Each walk gets a freshly opened phone from the script that runs
 * it, so it begins at the start page and must find its own way from there. The taps go by texts of
 * the sample data, and a changed sample can break a walk. A picture is named in the walk but gets
 * its height from the topics, and a name unknown there ends the walk with an error.
 */
import type { Phone, Walks } from './phone';

/** To a community that the patient has joined. */
async function openJoined(phone: Phone) {
  await phone.tap('智慧社区');
  // A pattern may match a part of what a control says, while a string must match all of it.
  await phone.tap(/肾友之家/);
}

/** To one that the doctor leads. */
async function openOwn(phone: Phone) {
  await phone.tap('智慧社区');
  await phone.tap('进入肾友之家');
}

/**
 * The count is part of the sample data. The anchor matters: "4 / 500 成员" matches, "14 / 500 成员"
 * does not. With a fifth member the taps on it would find nothing.
 */
const members = /^4 \/ 500\s+成员/;

async function openMembers(phone: Phone) {
  await phone.tap('智慧社区');
  await phone.tap(members);
}

/** What the row of the member named so offers. */
const offered = (phone: Phone, name: string, action: string) =>
  phone.page.locator('article', { hasText: name }).getByRole('button', { name: action, exact: true });

/**
 * A tap toggles, so a box that is ticked already would lose its tick. The boxes are tapped one
 * after the other, each once the screen is at rest. A name may be a part of the label, but must
 * fit one box only, or the click fails.
 */
async function tick(phone: Phone, ...names: string[]) {
  for (const name of names) await phone.tap(phone.page.getByRole('checkbox', { name }));
}

const reminder = '最近天气变冷，请注意保暖，按时量血压。';

/**
 * The keys are what the command line takes as names of walks. They are merged with those of the
 * other groups, where a key used twice would keep just the later walk.
 */
export const communities: Walks = {
  joinCircle: [
    'patient',
    async (phone) => {
      await phone.tap('智慧社区');
      // Found by its role, as Phone.fill goes by labels. Pages below this one can stay in the
      // document, hence the filter for what is visible.
      await phone.page.getByRole('searchbox').filter({ visible: true }).fill('陈思远');
      await phone.showAndTap('joinCircle-1', '搜索');
      await phone.tap(/高血压之友/);
      await phone.show('joinCircle-2', '同意', '加入社区');
    },
  ],
  question: [
    'patient',
    async (phone) => {
      await openJoined(phone);
      await phone.showAndTap('question-1', '提问');
      await phone.fill('问题', '我今年六十八岁，最近早上量血压都在 150 左右，需要调整用药吗？');
      await phone.show('question-2', '提交');
    },
  ],
  quitCircle: [
    'patient',
    async (phone) => {
      await openJoined(phone);
      await phone.showAndTap('quitCircle-1', '查看社区详情');
      await phone.show('quitCircle-2', '退出社区');
    },
  ],
  automaticCreateCircle: [
    'doctor',
    async (phone) => {
      await phone.tap('智慧社区');
      await phone.tap('进入林若溪医生的图文问诊室');
      await phone.tap('社区设置');
      await phone.show('automaticCreateCircle-1', '每个问题收费');
    },
  ],
  moneyRules: [
    'doctor',
    async (phone) => {
      await phone.tap('智慧社区');
      await phone.tap('更多');
      await phone.tap('创建社区');
      // An empty text clears the field, so the picture shows it without a value.
      await phone.fill('智慧社区年费', '');
      await phone.show('moneyRules-1', '智慧社区年费');
    },
  ],
  updataCircle: [
    'doctor',
    async (phone) => {
      await phone.tap('智慧社区');
      await phone.show('updataCircle-1', '修改名称：肾友之家', '进入肾友之家');
      await phone.tap('进入肾友之家');
      await phone.show('updataCircle-2', '社区设置');
    },
  ],
  doctorjoinCircle: [
    'doctor',
    async (phone) => {
      await openOwn(phone);
      await phone.tap('邀请患者加入');
      await phone.show('doctorjoinCircle-1', '微信邀请', '朋友圈', '生成二维码');
    },
  ],
  metastasis: [
    'doctor',
    async (phone) => {
      await openMembers(phone);
      await phone.show('metastasis-1', offered(phone, '吴秀兰', '转群'));
      await phone.tap('批量操作');
      // The rows of the members offer 转群 as well, so the search stays inside the popover. The
      // locator is looked up anew at each use: once for the ring, once for the tap.
      const menu = phone.page.locator('ion-popover').getByText('转群');
      await phone.showAndTap('metastasis-2', menu);
      await tick(phone, '吴秀兰', '郑浩然');
      await phone.show('metastasis-3', '转群');
    },
  ],
  Introduction: [
    'doctor',
    async (phone) => {
      await openOwn(phone);
      await phone.tap(/他克莫司漏服/);
      await phone.hide('提醒');
      await phone.showAround('Introduction-1', '发送');
    },
  ],
  articleUpload: [
    'doctor',
    async (phone) => {
      await phone.tap('我的');
      await phone.hide('我的服务');
      await phone.showAndTap('articleUpload-1', '发表文章');
      // The same words as in the tap before, but looked up after the screen has come to rest
      // again, so this finds the control on what that tap has opened.
      await phone.tap('发表文章');
      await phone.page.getByPlaceholder('请输入标题').last().fill('换季时怎样保护肾脏');
      await phone.page.getByPlaceholder('请输入文章').last().fill('天气转凉，请注意保暖，预防感冒。');
      await phone.tap('选择需要展示的智慧社区');
      await tick(phone, '肾友之家');
      await phone.tap('确认');
      await phone.show('articleUpload-2', '发表');
    },
  ],
  message: [
    'doctor',
    async (phone) => {
      await phone.tap('智慧社区');
      await phone.tap('更多');
      await phone.hide('问卷库');
      await phone.showAndTap('message-1', '提醒患者');
      await tick(phone, '陈丽', '程伟');
      await phone.showAndTap('message-2', '提醒成员');
      await phone.fill('提醒内容', reminder);
      // The button is shown and not tapped, so the reminder is never sent from here.
      await phone.show('message-3', '发送');

      // A second phone of the same doctor, in the same world but back at the start page, takes the
      // other way to a reminder without undoing the steps of the first.
      const other = await phone.beside('doctor');
      await other.tap('智慧社区');
      await other.showAndTap('message-4', members);
      await other.tap('批量操作');
      await other.showAndTap('message-5', '提醒患者');
      await tick(other, '吴秀兰', '郑浩然');
      await other.show('message-6', '提醒成员');
    },
  ],
  messageRemind: [
    'doctor',
    async (phone) => {
      await openMembers(phone);
      await phone.showAndTap('messageRemind-1', offered(phone, '吴秀兰', '提醒'));
      await phone.fill('提醒内容', reminder);
      await phone.show('messageRemind-2', '发送');
    },
  ],
  exportdoctor: [
    'doctor',
    async (phone) => {
      await openMembers(phone);
      await phone.tap('批量操作');
      await phone.tap('导出健康档案');
      await tick(phone, '欧阳慧敏', '周建国');
      // These words were also what opened the choice of members, so the footer tells which control
      // is meant.
      await phone.showAndTap('exportdoctor-1', phone.page.locator('ion-footer').getByText('导出健康档案'));
      await phone.page.getByPlaceholder('请输入您的 email 地址').last().fill('linruoxi@example.com');
      await phone.page.getByRole('radio', { name: 'pdf' }).check();
      await phone.show('exportdoctor-2', '提交');
    },
  ],
};

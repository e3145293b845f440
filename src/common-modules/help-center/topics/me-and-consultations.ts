/*
 * Holds the help texts about accounts, fees, rewards, feedback and joint consultations, keyed by
 * topic type. It is plain data, put together once when the module loads; wording and pictures that
 * several topics need are kept in constants, and the customer service texts come from one function
 * that varies the heading and the first picture. The app's catalogue spreads these entries last,
 * so a key that also stood in a sibling module would replace the one there. The web catalogue
 * takes over the entries that its help list names and loads their pictures from the file host.
 */
import { type HelpTemplate, type HelpTemplates, picture } from './help-template';

/**
 * Shared by `invite` and `recommend`, which take the text by index 0 and the picture by index 1.
 * `as const` keeps this a tuple, so that each index has its own type; as an ordinary array, both
 * would be string or picture, and a picture could slip into a template string as "[object
 * Object]". The text carries no step number, because `invite` puts it in the middle of a paragraph
 * while `recommend` sets "2. " before it. The 30 points are also named in `points`, so both have
 * to change together.
 */
const invitation = [
  '点【二维码邀请】，让朋友用手机扫描屏幕上的二维码。也可以点【立即邀请】，在微信里把邀请发给朋友。朋友注册成功以后，您得到 30 积分。',
  picture('invite-1', '邀请有礼页面：底部是“二维码邀请”和“立即邀请”', 480),
] as const;

/** Some builds keep these entries back. */
const withoutInvitation = '这一栏里没有【推荐邀请】时，说明这个功能还没有开放。';
/**
 * Ends the first step of `createGroup` and of `discussion`, the two topics that start from this
 * entry on the home page, so that a reader who can't find it doesn't go on searching. It covers an
 * entry that is absent as well as one that does nothing when tapped. It is appended right behind
 * another sentence, without a space or line break, and therefore has to remain a full sentence of
 * its own.
 */
const withoutConsultations = '首页上没有【多学科会诊】，或点了没有反应时，说明这个功能还没有开放。';

/**
 * One object serves both `points` and `doctorpoints`, so an edit reaches patients and doctors
 * alike. Doctors open it as `doctorpoints` in the shell and as `points` on the web, which is why
 * both keys are needed. As an example of the rules it states, someone who registers, checks in on
 * two days and brings one friend who registers has 20 + 2 × 10 + 30 = 70 points.
 */
const points: HelpTemplate = {
  heading: '如何获得积分',
  blocks: [
    '1. 注册成功，得到 20 积分。',
    '2. 每天签到，得到 10 积分。点屏幕右下角的【我的】，再点【我的积分】，然后点【签到】。',
    '3. 邀请新朋友。朋友注册成功以后，您得到 30 积分。',
  ],
};

/** How to write to customer service, about whatever it is. */
const customerService = (heading: string, entrance: string): HelpTemplate => ({
  heading,
  blocks: [
    '1. 点屏幕右下角的【我的】。往下滑，找到【更多】一栏，点【联系客服】。',
    picture(entrance, '我的页面：“更多”一栏里有“联系客服”', 440),
    '2. 在【问题类型】里点一种类型，再在【反馈内容】里写下您的问题。往下滑，可以留下手机号码或者 QQ 号，不留也可以。最后点【提交】。',
    picture('complaint-2-1', '联系客服页面：选好了问题类型，写好了反馈内容', 540),
    picture('complaint-2-2', '联系客服页面往下滑：留下了手机号码，底部是“提交”', 360),
    '3. 提交以后，手机会打开【处理进度】页面。看到【已处理】时，点这一条，就能读到客服的回复。以后想再看，请打开【联系客服】，点右上角的【处理进度】。',
    picture('complaint-3', '处理进度页面：每条反馈的右边写着有没有处理', 260),
  ],
});

/** One’s own account, the platform’s rules, and consultations of several doctors. */
export const meAndConsultations: HelpTemplates = {
  approve: {
    heading: '如何认证？',
    blocks: [
      '1. 点屏幕右下角的【我的】，往下滑，点【请完善认证信息】。也可以点屏幕底部的【智慧社区】，再点【去认证】。',
      // It also shows doctors where to recommend the app, hence no ring.
      picture('approve-1', '我的页面：“更多”一栏里有“推荐邀请”，下面是“请完善认证信息”', 460),
      picture('approve-1-2', '智慧社区页面：图片下面是“去认证”', 420),
      '2. 填写姓名，选择科室、医院和职称。往下滑，一共有五种证件：点每种证件的图片，给证件拍照，或者从手机相册里选照片。最后点【提交认证】。',
      picture('approve-2', '医生认证页面：上面是个人信息，中间是五种证件的照片，底部是“提交认证”', 960),
      '3. 提交以后，请等待工作人员审核。这时【智慧社区】页面显示“认证中...”，【我的】页面不再提醒您认证。审核通过以后，您会收到通知。有疑问的话，请点【我的】页面上的【联系客服】。',
      picture('approve-3', '我的页面：“更多”一栏里有“联系客服”', 440),
      picture('approve-4', '智慧社区页面显示“认证中...”', 420),
    ],
  },
  recharge: {
    heading: '费用充值',
    blocks: [
      '您不用提前充值。需要付钱时，点【确认支付】，再用微信支付付款。账户里有余额时，会先用余额。\n\n在微信里打开 Vandrel 时只能用余额付款，余额不够时请使用 Vandrel 手机应用。',
    ],
  },
  updateUserInfo: {
    heading: '如何修改个人信息？',
    blocks: [
      '1. 点屏幕右下角的【我的】。您的名字右边有一个图标，样子是一支笔。点这个图标。',
      picture('updateUserInfo-1', '我的页面：名字右边有一支笔的图标', 260),
      '2. 点您的姓名或者手机号码，改成新的。换了手机号码，还要点【获取验证码】，再填写手机短信里的验证码。最后点【保存】。',
      picture('updateUserInfo-2', '编辑个人信息页面：手机号码已经改过，下面是“获取验证码”和“保存”', 480),
    ],
  },
  invite: {
    heading: '推荐邀请',
    blocks: [
      `点屏幕右下角的【我的】。往下滑，找到【更多】一栏，点【推荐邀请】。${invitation[0]}${withoutInvitation}`,
      invitation[1],
    ],
  },
  points,
  complaint: customerService('关于投诉', 'complaint-1'),
  updateApproveInfo: {
    heading: '如何修改个人信息？',
    blocks: [
      '点屏幕右下角的【我的】。您的名字右边有一个图标，样子是一支笔。点这个图标，再点您要修改的一项；医院和简介要点右边的【修改】。改科室、职称或者医院时，在名单里点新的一项。改姓名、手机或者简介时，写好新的内容，再点【保存】。',
      picture('updateApproveInfo-1', '我的页面：名字右边有一支笔的图标', 260),
      picture('updateApproveInfo-2', '编辑个人信息页面：有姓名、手机、科室、职称、医院和简介', 700),
    ],
  },
  platformDescription: {
    heading: '平台管理费用说明',
    blocks: [
      '问答收入：平台收取 20% 的管理费。例如患者付 100 元，平台收取 20 元。',
      '赞赏收入：平台收取 10% 的管理费。例如读者赞赏 100 元，平台收取 10 元。',
    ],
  },
  doctorpersonalDescription: {
    heading: '个人所得税说明',
    blocks: [
      '个人所得税说明：平台每月 1 日结算上个月的收入，并替您预扣税款。',
      picture(
        'personalDescription-1',
        '第一步，算出要计税的金额：一个月的收入不超过 800 元，不用缴税；超过 800 元、不超过 4000 元，收入减去 800 元；超过 4000 元，收入减去 20%。第二步，算出税款：计税金额不超过 20000 元的，乘以 20%；超过 20000 元、不超过 50000 元的，乘以 30%，再减去 2000 元；超过 50000 元的，乘以 40%，再减去 7000 元。例如收入 5000 元，计税金额是 4000 元，税款是 800 元。',
        610,
      ),
    ],
  },
  createGroup: {
    heading: '如何创建多学科团队？',
    blocks: [
      `1. 在首页点【多学科会诊】，再点【管理多学科团队】。${withoutConsultations}`,
      picture('createGroup-1', '多学科会诊页面：第一项是“管理多学科团队”', 385),
      '2. 点页面底部的【创建多学科团队】。',
      picture('createGroup-2', '多学科团队页面：底部是“创建多学科团队”', 400),
      '3. 填写团队的名称和费用，选择科室，再写一段简介。最后点【完成】。新的团队会出现在名单里，点它就能打开。',
      picture('createGroup-3', '创建多学科团队页面：名称、科室、费用和简介已经填好，底部是“完成”', 620),
      picture('createGroup-4', '多学科团队页面：名单里有新的团队', 360),
      '4. 在【团队人员】一栏，点秘书或者成员下面的【邀请】。点【APP内医生】，找到同事，再点他名字右边的【邀请】。也可以点【发送链接】，在微信里发给同事。',
      picture('createGroup-5', '团队页面：秘书和成员下面各有一个“邀请”', 480),
      '5. 同事加入以后，在【费用】一栏点【设置分成比例】。点加号或者减号，调整每位医生的数字。数字越大，分到的收入越多。最后点【保存分成】。',
      picture('createGroup-6', '团队页面：“费用”一栏右边是“设置分成比例”', 400),
      picture('createGroup-7', '设置分成比例页面：每位医生下面有一个数字，底部是“保存分成”', 360),
    ],
  },
  inquiryTask: {
    heading: '如何处理会诊任务？',
    blocks: [
      '1. 别人邀请您参加会诊时，您会收到消息。点屏幕右下角的【我的】，再点右上角的铃铛。点这条消息，然后点【同意】。',
      picture('inquiryTask-1', '消息页面：第三条消息邀请您参加多学科会诊', 340),
      '2. 到了会诊时间，再点一次这条消息。也可以打开【多学科会诊】，点【我的会诊任务】，选择【处理中】，再点患者的名字。看完病情介绍以后，点页面底部的【下一步】。',
      picture('inquiryTask-2', '多学科会诊室页面：“处理中”里有患者周建国', 320),
      picture('inquiryTask-3', '会诊页面：显示病情介绍，底部是“下一步”', 480),
      '3. 点【点击填写会诊意见】，写下您的意见，再点【提交】。大家都写好以后，组长或者秘书点【点击填写最终会诊意见】，写下最后的结论，点【提交】，再点【确认】，会诊就结束了。',
      picture('inquiryTask-4', '会诊页面：底部是“点击填写会诊意见”和“点击填写最终会诊意见”', 480),
      picture('inquiryTask-5', '最终会诊意见页面：结论已经写好，下面是“提交”', 600),
    ],
  },
  discussion: {
    heading: '如何发起病例讨论？',
    blocks: [
      `1. 您还没有多学科团队时，请先创建一个。在首页点【多学科会诊】，再点【发起病例讨论】。找到患者，点他名字右边的【开始会诊】。${withoutConsultations}`,
      picture('discussion-1', '医生替患者发起页面：每位患者的右边是“开始会诊”', 400),
      '2. 核对患者的健康档案，然后点页面底部的【下一步】。',
      picture('discussion-2', '健康档案页面：底部是“下一步”', 480),
      '3. 选择会诊时间：点【立即开始】，或者点【会诊日期】选一个时间。再写下主诉、病情摘要和会诊目的。最后点【下一步】。',
      picture('discussion-3', '医生替患者发起页面：会诊时间和病情已经填好，底部是“下一步”', 560),
      '4. 选择一个多学科团队，然后点【下一步】。',
      picture('discussion-4', '选择多学科团队页面：选中了一个团队，底部是“下一步”', 320),
      '5. 选择参加会诊的医生：点他们名字左边的圆圈。',
      picture('discussion-5', '选择医生列表页面：医生名字的左边有圆圈', 560),
      '6. 点页面底部的【完成】。选中的医生会收到邀请。',
      picture('discussion-6', '选择医生列表页面：选中了两位医生，右下角是“完成”', 660),
    ],
  },
  groupHelp: {
    heading: '多学科会诊费用如何分配？',
    blocks: [
      '会诊收入按组长设置的分成比例，分给参加会诊的医生。例如一次会诊收入 1000 元，参加的有组长和两位成员，他们的比例分别是 a、b、c。组长得到 1000 × a ÷（a + b + c）元。如果 a 是 2，b 和 c 都是 1，组长得到 500 元，两位成员各得到 250 元。',
    ],
  },
  doctorsettingCommon: {
    heading: '常用语设置',
    blocks: [
      '1. 点屏幕右下角的【我的】。在【医生工具】一栏点【常用语】。',
      picture('doctorsettingCommon-1', '我的页面：“医生工具”一栏里有“常用语”', 500),
      '2. 点页面底部的【添加】。',
      picture('doctorsettingCommon-2', '常用语页面：底部是“添加”', 360),
      '3. 写下您经常要说的话，再点右上角的【完成】。新的常用语会出现在名单里。',
      picture('doctorsettingCommon-3', '新增页面：常用语已经写好，右上角是“完成”', 320),
      picture('doctorsettingCommon-4', '常用语页面：名单里有新的常用语', 360),
    ],
  },
  recommend: {
    heading: '推荐有奖',
    blocks: [
      `1. 点屏幕右下角的【我的】。往下滑，找到【更多】一栏，点【推荐邀请】。${withoutInvitation}`,
      picture('approve-1', '我的页面：“更多”一栏里有“推荐邀请”', 460),
      `2. ${invitation[0]}`,
      invitation[1],
    ],
  },
  doctorpoints: points,
  // The way there is on a picture that doctors see elsewhere, too.
  doctorcomplaint: customerService('关于投诉', 'approve-3'),
  doctorfeedback: customerService('关于问题反馈', 'approve-3'),
};

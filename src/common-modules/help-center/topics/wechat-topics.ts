import { settings } from '@core/environment/settings';
import { wechatHelpList } from '../help-lists';
import { appTopics } from './app-topics';
import { type HelpCatalogue, type HelpTemplate, type HelpTemplates, PICTURE_FOLDER, picture } from './help-template';

/** For readers in WeChat, who may not have the app yet: shown above what the topic says elsewhere. */
const shortTopics: HelpCatalogue = [
  [
    'healthUpload',
    {
      heading: '如何上传问诊单？',
      blocks: [
        '在 Vandrel 里打开【健康档案】，点右上角的【新增信息】，选择【报告单】，再选一种录入方法，就可以上传问诊单。',
        picture('health-1', '健康档案页面：右上角是“新增信息”', 300),
        picture('health-2', '点“新增信息”后弹出的菜单：第一项是“报告单”', 360),
        picture('health-3', '报告单录入页面：有“手动录入”和“拍照录入”', 360),
      ],
    },
  ],
  [
    'createCircle',
    {
      heading: '如何创建智慧社区？',
      blocks: [
        '在 Vandrel 里点屏幕底部的【智慧社区】，选择【我创建的】。点右上角的三个点，再点【创建社区】，填写社区的每一项设置，然后点页面底部的【完成】。',
        picture('circle-1', '智慧社区页面：上方是“我创建的”，右上角是三个点', 320),
        picture('circle-2', '点三个点后弹出的菜单：最后一项是“创建社区”', 480),
        picture('circle-3', '创建我的智慧社区页面：头像、年费和其他设置', 560),
      ],
    },
  ],
  [
    'question',
    {
      heading: '如何向医生提问？',
      blocks: [
        '在 Vandrel 里打开【智慧社区】，点一个您已经加入的社区，再点页面底部的【提问】，写下您的问题，然后点右上角的【提交】。',
        picture('circle-4', '首页：底部中间是“智慧社区”', 320),
        picture('circle-5', '我加入的页面：列出您已经加入的社区', 400),
        picture('circle-6', '社区详情页面：右下角是“提问”', 400),
        picture('circle-7', '提问页面：问题已经写好，右上角是“提交”', 320),
      ],
    },
  ],
];

/** In place of what the phone shell has to say, or on what only the web builds have. */
const ownTopics: HelpTemplates = {
  createSocial: {
    heading: '如何创建交流圈？',
    blocks: ['请在电脑上登录网页管理后台，打开“运营管理”，再打开“社交圈管理”，在那里创建交流圈。'],
  },
  createCircle: {
    heading: '如何创建智慧社区？',
    blocks: [
      '点屏幕底部的【智慧社区】，选择【我创建的】。点右上角的三个点，再点【创建社区】。填写页面上的每一项，最后点页面底部的【完成】。',
      picture('createCircle-1', '智慧社区页面：右上角三个点的菜单里，最后一项是“创建社区”', 480),
    ],
  },
  shared: {
    heading: '如何向亲友共享健康档案？',
    blocks: [
      '在首页点【健康档案】，再点【完整版健康档案】，然后点【导出健康档案】。填写亲友的电子邮件地址，选择文件格式，再点【提交】。审核通过以后，亲友就能收到您的档案。\n\n' +
        '亲友也想有自己的健康档案时，点屏幕右下角的【我的】，再点【推荐邀请】，然后点【二维码邀请】，请对方扫描二维码注册。没有看到【推荐邀请】时，请对方自己打开 Vandrel，点【注册新用户】。',
      picture('invite-1', '邀请有礼页面：底部是“二维码邀请”和“立即邀请”', 480),
    ],
  },
};

const typesOf = (groups: (typeof wechatHelpList)['patient']) =>
  groups.flatMap(({ list }) => list.map(({ type }) => type));
const types = new Set([...typesOf(wechatHelpList.patient), ...typesOf(wechatHelpList.doctor)]);

const hostFolder = `${settings.serverBaseAddresses.i}help_center/`;
/** The one long topic that has a picture of the app’s own. */
const keptPicture = `${PICTURE_FOLDER}healthInfo-2.png`;

/** With its pictures from the file host, so that the web build carries few of them. */
const fromHost = ({ heading, blocks }: HelpTemplate): HelpTemplate => ({
  heading,
  blocks: blocks.map((block) =>
    typeof block === 'string' || block.src === keptPicture
      ? block
      : { ...block, src: block.src.replace(PICTURE_FOLDER, hostFolder) },
  ),
});

/** What the topics say in the web builds. */
export const wechatTopics: HelpCatalogue = [
  ...shortTopics,
  ...Object.entries({ ...Object.fromEntries(appTopics), ...ownTopics })
    .filter(([type]) => types.has(type))
    .map(([type, template]) => [type, fromHost(template)] as const),
];

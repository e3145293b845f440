import { settings } from '@core/environment/settings';
import { wechatHelpList } from '../wechat-help-list';
import { appTopics } from './app-topics';
import { type HelpCatalogue, type HelpTemplate, PICTURE_FOLDER, picture } from './help-template';

/** For readers in WeChat, who may not have the app yet: shown above what the topic says elsewhere. */
const shortTopics: HelpCatalogue = [
  [
    'healthUpload',
    {
      heading: '如何上传问诊单？',
      blocks: [
        '在 Vandrel 里打开【健康档案】，点右上角的【新增信息】，选择【报告单】，再选一种录入方法，就可以上传问诊单。',
        picture('health-1', '健康档案页面：右上角是“新增信息”', 300),
        picture('health-2', '点“新增信息”后弹出的菜单：第一项是“报告单”', 300),
        picture('health-3', '报告单录入页面：有“手动录入”和“拍照录入”', 360),
      ],
    },
  ],
];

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
  ...appTopics.filter(([type]) => types.has(type)).map(([type, template]) => [type, fromHost(template)] as const),
];

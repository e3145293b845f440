/*
 * Declares the help topics once and derives two tables from them while the module loads, one for
 * the phone shell and one for the web builds. Both come from the same pass over the data, with a
 * different rule for picking a topic's type; a topic that gets no type under a rule is missing
 * from that table. The type is the key by which a text page later finds what to show. The web
 * catalogue also drops texts whose types are not in the web table, so a change here affects what
 * that build can show.
 */
import { circleTopics } from './circle-topics';
import type { HelpTable, HelpTopicGroup } from './help-topic';

/** A topic with the text that it opens: in the web builds that of `webType`, if any. Without a `type` it is theirs alone. */
interface OfferedTopic {
  /**
   * Titles are the same in both tables; what varies between the builds is the type, and whether
   * the topic appears.
   */
  title: string;
  type?: string;
  webType?: string;
}

/**
 * Lets a group hold topics without a `type`, which HelpTopicGroup does not allow. A finished group
 * such as circleTopics still fits, as `webType` is optional.
 */
type OfferedGroup = Omit<HelpTopicGroup, 'list'> & { list: readonly OfferedTopic[] };

/**
 * Both tables keep the order given here. One title can open different texts: 如何上传化验单？ leads
 * patients to healthUpload, and doctors to doctorhealthUpload in the shell but to healthUpload on
 * the web.
 */
const offered: Record<keyof HelpTable, readonly OfferedGroup[]> = {
  patient: [
    {
      title: '智慧健康档案',
      type: 'health',
      list: [
        { title: '通用指标和器官移植', type: 'healthInfo' },
        { title: '如何上传化验单？', type: 'healthUpload' },
        { title: '如何建立亲情账户？', type: 'setUpHealth' },
        { title: '如何向亲友共享健康档案？', webType: 'shared' },
        { title: '如何导出健康档案？', type: 'export' },
        { title: '关于健康档案的授权？', type: 'patientauthorize', webType: 'authorize' },
      ],
    },
    {
      title: '智慧社区',
      type: 'circle',
      list: [
        { title: '如何加入智慧社区？', type: 'joinCircle' },
        { title: '如何向医生提问？', type: 'question' },
        { title: '如何退出智慧社区？', type: 'quitCircle' },
        { title: '设置你的主治医生', type: 'setting' },
      ],
    },
    {
      title: '报告解读',
      type: 'report',
      list: [
        { title: '单张报告解读', type: 'oneReport' },
        { title: '如何查看一定时间阶段内的健康评估', type: 'selectPhase' },
        { title: '如何查看指定时间内的健康评估', type: 'selectAssignation' },
      ],
    },
    circleTopics,
    { title: '财务', type: 'money', list: [{ title: '费用充值', type: 'recharge' }] },
    {
      title: '其他',
      type: 'other',
      list: [
        { title: '如何修改个人信息？', type: 'updateUserInfo' },
        { title: '如何设置用药提醒？', type: 'settingRemind' },
        { title: '推荐邀请', type: 'invite' },
        { title: '如何获得积分', type: 'points' },
        { title: '关于投诉', type: 'complaint' },
        { title: '关于问题反馈', webType: 'doctorfeedback' },
      ],
    },
  ],
  doctor: [
    {
      title: '医生认证',
      type: 'doctorApprove',
      list: [
        { title: '如何认证？', type: 'approve' },
        { title: '如何修改个人信息？', type: 'updateApproveInfo' },
      ],
    },
    {
      title: '智慧社区',
      type: 'circle',
      list: [
        { title: '关于智慧社区的自动创建。', type: 'automaticCreateCircle' },
        { title: '如何创建智慧社区？', webType: 'createCircle' },
        { title: '智慧社区收费规则。', type: 'moneyRules' },
        { title: '如何修改智慧社区？', type: 'updataCircle' },
        { title: '如何邀请患者加入智慧社区？', type: 'doctorjoinCircle' },
        { title: '如何实现患者在社区中的转移？', type: 'metastasis' },
        { title: '智慧社区问答页面功能介绍', type: 'Introduction' },
        { title: '如何上传患教文章？', type: 'articleUpload' },
        { title: '如何发送群消息？', type: 'message' },
        { title: '如何给单独患者发送提醒消息？', type: 'messageRemind' },
        { title: '如何导出患者的档案？', type: 'exportdoctor' },
        { title: '关于患者健康档案的授权', type: 'authorize' },
      ],
    },
    {
      title: '财务',
      type: 'money',
      list: [
        { title: '平台管理费用说明', type: 'platformDescription' },
        { title: '个人所得税说明', type: 'doctorpersonalDescription' },
      ],
    },
    {
      title: '智慧健康档案',
      type: 'health',
      list: [
        { title: '如何上传化验单？', type: 'doctorhealthUpload', webType: 'healthUpload' },
        { title: '如何建立亲情账户？', type: 'setUpHealth' },
        { title: '如何向亲友共享健康档案？', webType: 'shared' },
      ],
    },
    {
      title: '多学科会诊',
      type: 'inquiry',
      list: [
        { title: '如何创建多学科团队？', type: 'createGroup' },
        { title: '如何处理会诊任务？', type: 'inquiryTask' },
        { title: '如何发起病例讨论？', type: 'discussion' },
        { title: '多学科会诊费用如何分配？', type: 'groupHelp' },
      ],
    },
    {
      title: '其他',
      type: 'healthInput',
      list: [
        { title: '如何设置用药提醒？', type: 'doctorsettingRemind', webType: 'settingRemind' },
        { title: '常用语设置', type: 'doctorsettingCommon' },
        { title: '推荐有奖', type: 'recommend' },
        { title: '如何获得积分', type: 'doctorpoints', webType: 'points' },
        { title: '关于投诉', type: 'doctorcomplaint', webType: 'complaint' },
        { title: '关于问题反馈', type: 'doctorfeedback' },
      ],
    },
  ],
};

/** The groups with the topics for which `typeOf` names a text. */
function tableOf(typeOf: (topic: OfferedTopic) => string | undefined): HelpTable {
  const topicsOf = (list: readonly OfferedTopic[]) =>
    list.flatMap((topic) => {
      const type = typeOf(topic);
      // The empty array makes `flatMap` drop the topic. 如何向亲友共享健康档案？ has just the webType
      // "shared": the shell's rule yields undefined and no entry, the web's rule yields an entry
      // of type "shared". Building a new object also leaves `webType` out of the result.
      return type ? [{ title: topic.title, type }] : [];
    });
  // The spread makes a new group each time, so circleTopics, which is exported for use elsewhere,
  // keeps its own list. A group that lost all its topics would stay, with an empty list.
  const groupsOf = (groups: readonly OfferedGroup[]) =>
    groups.map((group) => ({ ...group, list: topicsOf(group.list) }));
  return { patient: groupsOf(offered.patient), doctor: groupsOf(offered.doctor) };
}

/** The help of the app in the phone shell. */
export const appHelpList = tableOf(({ type }) => type);

/** The help of the web builds, which offer more ways to share a record. */
export const wechatHelpList = tableOf(({ type, webType }) => webType ?? type);

/*
 * Holds the greetings of the chat and the sample questions behind the transplant topics. The home
 * page starts the conversation with one greeting; when a topic is tapped, it looks up the type_id
 * in sampleDataQa and appends a copy of what it finds. The type_id values tie both lists together,
 * so a new topic needs an entry in each.
 */
import type { ChatCard } from '../../components/pelkin-chat-list/chat';

/** What the bot says first. */
export const welcome: ChatCard = {
  type: 'welcome',
  content:
    '您好，我是您的专属Pelkin医疗机器人管家，我容纳了包括疾病、药物、指标、症状等海量的医疗知识，为您在线解答，Pelkin还在不断学习当中，希望能为您答疑解惑',
  sample_title: '您可以将您的问题直接发送给Pelkin，Pelkin就可以根据您的问题为您在线解答，提问的方式比如：',
  sample_list: [
    { title: '什么是BK病毒感染？' },
    { title: '他克莫司是处方药么？' },
    { title: '肌酐的正常值是多少？' },
    { title: '肌酐上升怎么办？' },
    { title: '造血干细胞移植供者的临床路径' },
  ],
};

/** What it says to those who ask about a transplant. */
export const transplantWelcome: ChatCard = {
  type: 'welcome',
  pelkin_type: 'qa',
  content:
    'Hi，我是您的健康助理Pelkin，请先告诉我您当前的病情详细状况或者面临的问题，请尽量完整告诉我，方便我为您在线解答。',
  sample_title: '我将为您解答以下方面的问题',
  sample_list: [
    { title: '手术与配型', type_id: 1 },
    { title: '生活与饮食', type_id: 2 },
    { title: '费用与法规', type_id: 3 },
    { title: '性与生育', type_id: 4 },
    { title: '感染与排斥', type_id: 5 },
    { title: '术后合并症', type_id: 6 },
    { title: '药物与其他', type_id: 7 },
  ],
};

const topic = (type_id: number, ...questions: string[]) => {
  // The heading quotes the greeting, for example “手术与配型” for 1. An id that the greeting lacks
  // would throw while this module loads, and transplantWelcome must be declared before the first
  // call.
  const sample_title = `关于“${transplantWelcome.sample_list!.find((sample) => sample.type_id === type_id)!.title}”，您可以这样问：`;
  return { type_id, list: [{ type: 'sample', sample_title, sample_list: questions.map((title) => ({ title })) }] };
};

/** Questions for each of those topics. */
export const sampleDataQa: { type_id: number; list: ChatCard[] }[] = [
  topic(1, '什么是原位肾移植，需吻合哪些血管？', '移植的术前准备主要包括哪些？'),
  topic(2, '肾移植术后患者，吃什么水果比较好？', '肾移植术后盐分摄入有没有要求？', '肾移植术后可以运动吗？'),
  topic(3, '做肾移植配型检查要多少费？', '为什么18岁以下肾移植等待者有优先权？'),
  topic(4, '肾移植术后是否可以生小孩？', '肾移植术后多久可以恢复性生活？'),
  topic(5, '肾移植术后排斥反应有哪些表现？', '肾移植术后三月出现肺部感染，反复发烧，呼吸困难？'),
  topic(6, '肾移植术后血糖升高怎么办？', '57岁，肾移植术后，40%肾小球硬化，如何治疗？'),
  topic(7, '忘记服用排异药怎么办？', '肾移植术后两年半，今天把平时吃的排异药服重了，会有什么问题？'),
];

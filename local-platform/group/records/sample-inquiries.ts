/*
 * Turns compact rows of text into complete sample inquiries, once, when the module loads. The rows
 * stand under their circle id; conversation ids, patients and days are not written down but follow
 * from the place of a room among the rooms and of a row within its room. Inserting or moving a row
 * therefore changes the ids of those behind it.
 */
import { crowdIds } from '../../people/people';

/** What a patient asked a doctor by text and pictures, the answer, and how the patient rated it. */
interface SampleInquiry {
  conversationId: number;
  circleId: number;
  patientUserId: number;
  /**
   * 70 for the first row of a room and nine more for each further one, so the twelfth has 169.
   */
  day: number;
  /**
   * Three parts with *#* between them: the complaint, its course or background, and what the
   * patient wants to know.
   */
  question: string;
  answer: string;
  starNum: number;
  comment: string;
}

type Row = [question: string, answer: string, starNum: number, comment: string];

/** By inquiry room. One of the doctors has been asked often enough to fill more than a page. */
const rows: Record<number, Row[]> = {
  510: [
    [
      '双下肢水肿，晨起眼睑浮肿*#*两周前感冒后出现，逐渐加重*#*想知道是不是肾炎，需要做哪些检查',
      '先查尿常规、24 小时尿蛋白和肾功能，低盐饮食。结果出来后再发给我看。',
      5,
      '林医生回复很及时，讲得清楚，按建议检查后心里有底了。',
    ],
    [
      '肌酐 135，轻度乏力*#*体检发现半年，一直没有用药*#*需要吃药吗，饮食怎么控制',
      '目前以控制血压、减少蛋白尿为主，建议到门诊完善检查后再决定用药。',
      4,
      '回答很专业，饮食建议很实用。',
    ],
  ],
  521: [
    [
      '心慌、胸闷，夜间明显*#*近一个月反复发作，每次几分钟*#*是否需要做 24 小时心电图',
      '需要。做动态心电图的同时查一下甲状腺功能，发作时请记录脉搏。',
      5,
      '陈医生很耐心，检查做完又帮我看了结果。',
    ],
  ],
  522: [
    ['移植后手抖*#*换成他克莫司后出现*#*能不能减量', '先查血药浓度，请不要自行减量。', 5, '很负责任，当天就回复了。'],
    ['尿量比平时少*#*天热，喝水不多，两天了*#*要不要紧', '请补足水分，明天复查肌酐和尿常规。', 5, '说得明白，不慌了。'],
    ['口腔溃疡反复发作*#*服用西罗莫司三个月*#*需要换药吗', '查浓度后再决定，先用漱口水。', 4, '建议有用，溃疡好多了。'],
    [
      '想接种流感疫苗*#*移植术后两年，病情稳定*#*能不能打',
      '可以接种灭活疫苗，不要接种减毒活疫苗。',
      5,
      '问了很多地方，这里回答最清楚。',
    ],
    [
      '血糖升高，空腹 7.8*#*术后一直服用激素*#*要不要吃降糖药',
      '先控制饮食并监测一周，再发给我看。',
      5,
      '孙主任很细心。',
    ],
    [
      '切口处隐痛*#*术后半年，阴雨天明显*#*是不是排异',
      '多为神经恢复的表现，如伴发热或尿量减少请立即就诊。',
      4,
      '解除了我的担心。',
    ],
    [
      '准备怀孕*#*移植术后三年，肌酐 92*#*用药怎么调整',
      '吗替麦考酚酯需提前停用并换药，请来门诊面谈。',
      5,
      '给了明确的方向，非常感谢。',
    ],
    [
      '腹泻三天*#*吃了冷饮之后*#*抗排异药还要继续吃吗',
      '继续服用，腹泻会影响浓度，请尽快复查。',
      5,
      '半夜提问，一早就回复了。',
    ],
    [
      '血压 158/96*#*近两周升高*#*降压药怎么选',
      '可以先把现用药加量，避免地尔硫䓬，它会影响他克莫司浓度。',
      5,
      '专业，连药物相互作用都提醒了。',
    ],
    ['体检发现肾囊肿*#*移植肾上，1.2 厘米*#*需要处理吗', '不需要，半年复查一次超声即可。', 4, '简单明了。'],
    ['掉头发*#*术后四个月开始*#*和用药有关吗', '与他克莫司有关，多数会逐渐好转。', 3, '回答偏短，希望再详细一点。'],
    [
      '感冒发热 38.2*#*今天下午开始*#*能吃什么退烧药',
      '可以用对乙酰氨基酚，超过 38.5 或持续两天请来院。',
      5,
      '及时、放心。',
    ],
  ],
  524: [
    [
      '口干、多饮，体重下降 4 公斤*#*两个月*#*是不是糖尿病',
      '很可能是，请尽快查空腹血糖和糖化血红蛋白。',
      5,
      '多亏提醒，早发现早治疗。',
    ],
  ],
  525: [['偏头痛*#*每月发作两三次*#*怎样预防', '请记头痛日记，避免熬夜。发作频繁时再用预防药。', 4, '方法有效。']],
};

/**
 * The room is a position, not the circle id. Object.entries puts whole-number keys in ascending
 * order, so 510 is room 0 and 525 is room 4. The keys come as text, hence the conversion below.
 */
export const sampleInquiries: readonly SampleInquiry[] = Object.entries(rows).flatMap(([circleId, asked], room) => {
  const patients = crowdIds(asked.length);
  // The third row of circle 522, which is room 2, becomes conversation 6001 + 200 + 6 = 6207 with
  // day 88.
  return asked.map(([question, answer, starNum, comment], index) => ({
    conversationId: 6001 + room * 100 + index * 3,
    circleId: Number(circleId),
    patientUserId: patients[index],
    day: 70 + index * 9,
    question,
    answer,
    starNum,
    comment,
  }));
});

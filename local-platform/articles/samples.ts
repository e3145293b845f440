/*
 * Holds the articles that a world starts with, from which the records build their list. A sample's
 * place in the array decides its id and date: the fourth becomes 9004 and is dated ten days ago,
 * as each step adds three days to a start of one. Moving or inserting a sample therefore changes
 * the ids and dates of those after it.
 */
import type { Reward } from './records';

/** An article as the samples write it: by one of the platform's people, or by an office. */
interface SampleArticle {
  /**
   * Counts from 1 through the homes' list of labels, so 3 is 用药指导.
   */
  label: number;
  title: string;
  /**
   * A number becomes the article's authorId and a text its office. Only numbered authors appear in
   * communities and earn from rewards.
   */
  author: number | string;
  /**
   * Left out for an ordinary article, which then gets an empty type.
   */
  type?: string;
  /**
   * The starting count, to which this world's readers are added: 7406 becomes 7407 after the first
   * of them.
   */
  readNumber: number;
  /** Drawings in `public/i/articles`. */
  pictures: string[];
  /**
   * Plain text, not markup. A blank line starts a new paragraph and a single break a new line;
   * signs such as "<" can be typed as they are, since they are escaped for the homes. In a paid
   * article, whatever stands before the first blank line is shown to everybody, so the opening
   * must make sense alone and hold nothing that is to be paid for.
   */
  content: string;
  /** Where a doctor has chosen communities. */
  circles?: string;
  /** The whole of it costs a reading coupon. */
  isPaid?: true;
  /**
   * Oldest first, in cents, so 500 is shown as 5. The list is copied for each world, so later
   * rewards don't reach the sample.
   */
  rewards?: Reward[];
}

/** The kidney doctor's communities, but for those that are to have no articles. */
const kidney = '501,502,505,512';

/** Newest first. */
export const sampleArticles: SampleArticle[] = [
  {
    label: 1,
    title: '体检报告上的箭头，哪些需要马上看医生？',
    author: 2001,
    readNumber: 12840,
    pictures: ['report', 'checkup'],
    circles: kidney,
    rewards: [
      { userId: 1002, cents: 500 },
      { userId: 1007, cents: 1000 },
      { userId: 1004, cents: 200 },
    ],
    content:
      '箭头只说明数值超出了参考范围，并不等于生病。\n\n下面几种情况请尽快就诊：\n1. 血钾<3.0或>6.0 mmol/L；\n2. 血肌酐比上次升高30%以上；\n3. 血红蛋白<60 g/L。\n\n其他轻度异常，一般两到四周后复查即可。复查前三天清淡饮食，不熬夜，不做剧烈运动。',
  },
  {
    label: 1,
    title: '关于春节期间线上问诊服务安排的通知',
    author: '平台运营中心',
    type: '官方通知',
    readNumber: 0,
    pictures: ['notice'],
    content: '春节期间线上问诊照常开放，医生的回复可能比平时慢一些。急症请直接前往就近医院急诊。',
  },
  {
    label: 1,
    title: '血压总在清晨升高？先看看这五个习惯',
    author: 2002,
    readNumber: 9631,
    pictures: ['pressure'],
    content:
      '清晨血压升高很常见，先对照下面五条：\n1. 起床后马上量血压；\n2. 晚餐太咸；\n3. 睡前饮酒；\n4. 打鼾、睡不好；\n5. 降压药没有按时吃。\n\n改正两周后仍然偏高，请带着血压记录来门诊。',
  },
  {
    label: 1,
    title: '冬季流感疫苗预约已开放',
    author: '江州市第一人民医院',
    type: '广告',
    readNumber: 0,
    pictures: ['vaccine'],
    content: '慢性病患者和六十岁以上的老人建议每年接种。接种前请告诉医生正在服用的药物。',
  },
  {
    label: 1,
    title: '化验单拍照上传，怎样拍得更清楚',
    author: '健康小助手',
    readNumber: 5217,
    pictures: ['photo'],
    content: '把化验单平放在光线充足的桌面上，手机与纸面平行，四个角都拍进来，避开自己的影子。',
  },
  {
    label: 2,
    title: '糖尿病患者的一天：监测、饮食与运动如何安排',
    author: 2001,
    readNumber: 8102,
    pictures: ['sugar', 'meal', 'walk'],
    circles: kidney,
    rewards: [{ userId: 1010, cents: 500 }],
    content:
      '早上：空腹测血糖，按时用药，早餐有蛋白质。\n中午：主食一拳头，先吃菜，后吃饭。\n下午：快走30分钟，随身带两块糖。\n晚上：看看双脚有没有破口，记下今天的血糖。',
  },
  {
    label: 2,
    title: '肾移植术后第一年，这些指标要按时复查',
    author: 2001,
    readNumber: 7406,
    pictures: ['checkup'],
    circles: kidney,
    content:
      '术后第一年最容易出现排异和感染，请按时复查血肌酐、尿蛋白、血常规和药物浓度。\n\n前三个月每两周一次，之后每月一次。抽血测药物浓度的当天，先抽血，后吃药。',
  },
  {
    label: 2,
    title: '高血压合并高尿酸，饮食上应当注意什么',
    author: 2002,
    readNumber: 4310,
    pictures: ['pressure'],
    content: '少盐，少喝老火汤，不喝啤酒，每天喝水1500到2000毫升。豆制品可以适量吃，不必完全忌口。',
  },
  {
    label: 3,
    title: '抗排异药漏服一次怎么办',
    author: 3001,
    readNumber: 6625,
    pictures: ['pills'],
    content: '想起来时离下一次服药超过6小时，可以马上补服；不到6小时就跳过这一次。不要一次吃两份。',
  },
  {
    label: 3,
    title: '二甲双胍饭前吃还是饭后吃',
    author: 3001,
    readNumber: 11093,
    pictures: ['pills'],
    content: '普通片随餐或餐后服用，肠胃更舒服；缓释片晚餐时整片吞服，不要掰开。',
  },
  {
    label: 4,
    title: '低盐不等于没味道：六道家常菜的做法',
    author: '营养科',
    readNumber: 3987,
    pictures: ['meal'],
    isPaid: true,
    content:
      '用葱、姜、蒜、醋、柠檬和花椒提味，出锅前再放盐，同样的咸味可以少放一半。\n\n1. 清蒸鲈鱼：鱼身铺姜丝，蒸8分钟，淋一勺热油和半勺蒸鱼豉油。\n2. 番茄炒蛋：番茄炒出汁，不放盐，只在蛋液里加一点。\n3. 醋溜白菜：大火快炒，醋沿锅边淋下。\n4. 柠檬鸡丝：鸡胸肉煮熟撕开，用柠檬汁、蒜末和少许生抽拌匀。\n5. 花椒油豆腐：热油浇花椒，拌嫩豆腐。\n6. 蒜蓉西兰花：焯水后与蒜末同炒，起锅前放盐。',
  },
  {
    label: 5,
    title: '久病之后，如何与焦虑相处',
    author: '心理科',
    readNumber: 2874,
    pictures: ['calm'],
    content: '把担心的事写下来，分成今天能做的和今天做不了的。连续两周睡不好，请告诉您的医生。',
  },
  {
    label: 6,
    title: '膝关节不好，还能快走吗',
    author: '康复科',
    readNumber: 5120,
    pictures: ['walk'],
    content: '不红不肿时可以走平路，从每次10分钟开始，穿软底鞋，少走楼梯和坡路。',
  },
];

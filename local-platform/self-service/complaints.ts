import { AFTER_TRANSPLANT, URGENT, dangerIn, withoutDenied } from '../dangers/words';
import type { CurrentHealth } from '../health-record/current-health';

/** What speaks for one kind of a complaint, and where it leads. */
interface Kind {
  answer: string;
  departments: string[];
  /** How likely each is, in per cent; the knowledge base has them by these names. */
  diseases: Record<string, number>;
}

/** What people come with. The triage and the self-diagnosis both ask from here. */
export interface Complaint {
  name: string;
  /** How people write it. */
  words: RegExp;
  /** With any of these a doctor has to see them at once. None where the complaint is such a danger itself. */
  dangers: string[];
  /** Tells the kinds apart. */
  question: string;
  kinds: Kind[];
  /** A high blood pressure may be behind it. */
  withPressure?: true;
}

const kind = (answer: string, departments: string, diseases: Record<string, number>): Kind => ({
  answer,
  departments: departments.split(' '),
  diseases,
});

/** The first whose words somebody uses counts. */
export const complaints: readonly Complaint[] = [
  {
    name: '胸痛或胸闷',
    words: /胸(?!片|椎|部?(CT|X))|心(口|脏|前区|窝).{0,8}([疼痛闷堵]|难受|不舒服|发作)|心(绞痛|梗|肌梗)/,
    dangers: [],
    question: '',
    kinds: [],
  },
  {
    name: '头痛',
    words: /头.{0,3}[疼痛胀]/,
    dangers: ['突然发生，从没这么痛过', '发热，脖子发硬', '手脚无力或说话不清', '呕吐不止或意识模糊'],
    question: '头痛是什么样的？',
    kinds: [
      kind('两侧发紧，像戴了个箍', '神经内科', { 紧张性头痛: 78, 高血压: 31.5, 失眠: 24 }),
      kind('一侧跳痛，怕光怕吵', '神经内科', { 偏头痛: 82, 紧张性头痛: 35 }),
      kind('早上或激动时头胀', '心血管内科 神经内科', { 高血压: 71, 紧张性头痛: 40 }),
    ],
    withPressure: true,
  },
  {
    name: '头晕',
    words: /头.{0,3}[晕昏]|眩晕|天旋地转/,
    dangers: ['手脚无力或说话不清', '看东西重影', '晕倒过', '胸痛'],
    question: '什么时候头晕？',
    kinds: [
      kind('翻身、低头时天旋地转', '耳鼻咽喉科', { 耳石症: 80, 高血压: 22 }),
      kind('站起来时眼前发黑', '心血管内科', { 缺铁性贫血: 48, 低血糖: 36 }),
      kind('饿的时候，还会手抖出汗', '内分泌科', { 低血糖: 76, 甲状腺功能亢进: 30 }),
      kind('整天昏昏沉沉', '神经内科 心血管内科', { 高血压: 55, 失眠: 46, 缺铁性贫血: 38 }),
    ],
    withPressure: true,
  },
  {
    name: '发热或咳嗽',
    words: /[发高低][热烧]|体温|咳嗽?|痰|嗓子[疼痛]?|喉咙[疼痛]?|咽[疼痛喉]?/,
    dangers: ['呼吸困难', '咳血', '体温超过39℃，吃药也不退', '意识模糊或抽搐'],
    question: '还有哪里不舒服？',
    kinds: [
      kind('鼻塞、流涕或咽痛', '呼吸内科', { 普通感冒: 82, 急性支气管炎: 45 }),
      kind('痰多，咳了一两个星期', '呼吸内科', { 急性支气管炎: 76, 普通感冒: 40 }),
      kind('尿频、尿痛或腰痛', '肾内科 泌尿外科', { 尿路感染: 80, 普通感冒: 20 }),
      kind('没有别的不舒服', '内科', { 普通感冒: 50, 尿路感染: 28 }),
    ],
  },
  {
    name: '拉肚子或呕吐',
    words: /拉(肚子|稀)|腹泻|腹痛|呕?吐|肚子[疼痛]?/,
    dangers: ['呕血或大便带血', '喝不进水，尿很少', '肚子剧痛，不能碰', '高热不退'],
    question: '什么时候开始的？',
    kinds: [
      kind('吃了不干净的东西以后', '消化内科', { 急性胃肠炎: 84, 肠易激综合征: 18 }),
      kind('一紧张就犯，反复很久了', '消化内科', { 肠易激综合征: 72, 慢性胃炎: 30 }),
      kind('说不清，这几天才有', '消化内科', { 急性胃肠炎: 65, 肠易激综合征: 28 }),
    ],
  },
  {
    name: '胃痛或反酸',
    words: /胃.{0,2}[疼痛胀]|胃|反酸|烧心|消化不良/,
    dangers: ['呕血或黑便', '肚子发硬，不能碰', '胸口压迫感，出冷汗'],
    question: '什么时候最难受？',
    kinds: [
      kind('空腹或吃饱以后，上腹隐痛', '消化内科', { 慢性胃炎: 75, 反流性食管炎: 38 }),
      kind('躺下或弯腰时反酸、烧心', '消化内科', { 反流性食管炎: 82, 慢性胃炎: 45 }),
    ],
  },
  {
    name: '小便不正常',
    words: /尿[频急痛疼血]?|小便|口渴/,
    dangers: ['发热、寒战并且腰痛', '尿量明显减少，或尿不出来', '尿里有血块'],
    question: '小便有什么变化？',
    kinds: [
      kind('刺痛，总想上厕所', '泌尿外科 肾内科', { 尿路感染: 84 }),
      kind('又多又频，还总是口渴', '内分泌科', { '2型糖尿病': 72, 尿路感染: 20 }),
      kind('泡沫多，久久不散', '肾内科', { 慢性肾脏病: 70, '2型糖尿病': 40 }),
    ],
  },
  {
    name: '水肿',
    words: /浮肿|水肿|[脚腿脸].{0,2}肿|眼(皮|睑).{0,2}肿/,
    dangers: ['呼吸困难', '只有一条腿肿，还很痛', '尿量明显减少'],
    question: '哪里肿，什么时候最明显？',
    kinds: [
      kind('眼皮和脸，早上最明显', '肾内科', { 慢性肾脏病: 76, 甲状腺功能减退: 34 }),
      kind('脚踝，傍晚最明显', '心血管内科 肾内科', { 慢性肾脏病: 44, 甲状腺功能减退: 28 }),
    ],
    withPressure: true,
  },
  {
    name: '心慌',
    words: /心慌|心悸|心跳/,
    dangers: ['胸痛', '呼吸困难', '晕倒过'],
    question: '还有哪些变化？',
    kinds: [
      kind('怕热、多汗、越来越瘦', '内分泌科', { 甲状腺功能亢进: 80, 失眠: 22 }),
      kind('脸色苍白，一动就累', '心血管内科 内科', { 缺铁性贫血: 72, 甲状腺功能亢进: 26 }),
      kind('紧张或没睡好时才有', '心血管内科', { 失眠: 52, 甲状腺功能亢进: 35 }),
    ],
  },
  {
    name: '腰背或关节痛',
    words: /(腰|背|关节|膝盖?|脚趾).{0,2}[疼痛酸肿]|腰|背|关节|膝|脚趾/,
    dangers: ['大小便控制不住', '腿越来越没力气', '发热', '摔倒或撞伤以后不能走路'],
    question: '是哪一种痛？',
    kinds: [
      kind('久坐或搬重物后腰酸', '骨科 康复医学科', { 腰肌劳损: 80, 骨质疏松: 25 }),
      kind('轻轻一碰就痛，人也变矮了', '骨科', { 骨质疏松: 74, 腰肌劳损: 38 }),
      kind('上下楼时膝盖痛', '骨科', { 膝骨关节炎: 80 }),
      kind('脚趾突然红肿剧痛', '内分泌科', { 高尿酸血症: 84, 膝骨关节炎: 15 }),
    ],
  },
  {
    name: '皮疹或瘙痒',
    words: /皮?疹|瘙?痒|红点|疙瘩|皮肤/,
    dangers: ['嘴唇、舌头或喉咙肿', '呼吸困难', '发热并且起水疱'],
    question: '皮肤是什么样的？',
    kinds: [
      kind('一片片鼓起来，很快又消了', '皮肤科', { 荨麻疹: 84, 湿疹: 20 }),
      kind('干燥脱屑，反复发作', '皮肤科', { 湿疹: 80, 荨麻疹: 18 }),
    ],
  },
  {
    name: '鼻塞或打喷嚏',
    words: /鼻(塞|涕|子|血)?|流涕|喷嚏/,
    dangers: ['鼻血止不住', '高热并且脸痛', '喘不上气'],
    question: '什么时候最厉害？',
    kinds: [
      kind('早上或换季时，鼻子很痒', '耳鼻咽喉科', { 过敏性鼻炎: 84, 普通感冒: 25 }),
      kind('这几天才有，还咽痛、乏力', '呼吸内科', { 普通感冒: 82, 过敏性鼻炎: 30 }),
    ],
  },
  {
    name: '睡不好',
    words: /失眠|睡(不[好着])?/,
    dangers: ['有过不想活的念头', '胸痛', '呼吸困难'],
    question: '是哪一种睡不好？',
    kinds: [
      kind('躺下很久睡不着', '神经内科', { 失眠: 80, 甲状腺功能亢进: 20 }),
      kind('半夜常醒，起来上厕所', '神经内科 内分泌科', { 失眠: 58, '2型糖尿病': 32 }),
    ],
  },
];

/** The complaint that somebody comes with, if the words name one. */
export const complaintIn = (text: string) => complaints.find(({ words }) => words.test(withoutDenied(text)));

/** Where somebody is sent, and what they are told. */
interface Referral {
  department: string;
  advice: string;
}

const child =
  /宝宝|婴儿|新生儿|(?<!怀了?|怀不上|[生带抱哄接])(孩子|小孩|娃)|(?<![\d十])(1[0-3]|\d|[一二两三四五六七八九])岁|个月大|满月/;

/** Somebody's daughter may be eight or forty. */
const relative = /女儿|儿子|孙[子女]|外孙|弟弟|妹妹|[男女]孩|侄/;

/** Whether it has to be asked first if all this is about a child. */
export const mayBeChild = (text: string): boolean => relative.test(text) && !/岁/.test(text) && !child.test(text);

/** Whom no dialogue can judge, and who does. */
const specialCare: [who: RegExp, department: string, advice: string][] = [
  [
    /移植|排[异斥]|换[过了]?([肾肝肺]|心脏)/,
    '器官移植科',
    `您做过器官移植，请当天联系您的移植随访医生，不要自行服药，也不要停用排异药。\n\n${AFTER_TRANSPLANT}联系不上医生，或气促、意识模糊、移植部位剧痛时，请立即到急诊科。`,
  ],
  [
    /(?<!没有?|未|不是|无)(怀孕|怀了|怀着|孕妇|孕期|孕\d|孕[早中晚]期|妊娠|哺乳)/,
    '妇产科',
    '怀孕和哺乳期间的不适请由妇产科医生判断，用药前请先咨询医生。\n\n出血、流水、肚子剧痛、头痛眼花或胎动明显减少时，请立即到急诊科。',
  ],
  [
    child,
    '儿科',
    '孩子的不适请由儿科医生判断，不要给孩子服用成人的药。发热或越来越没精神的，请今天就去。\n\n孩子体温超过39℃、精神很差、呼吸费力、尿很少，或不满三个月就发热时，请立即到急诊科。',
  ],
  // A cold lasts no month and takes no weight, and those below it are ill already.
  [
    /(?<!减肥.*)(瘦了|消瘦|体重(下降|减轻))|吞咽困难|[吞咽]不下|[咳烧热].*([三四34]个?(星期|周)|个多?月)|化疗|放疗|肝硬化|艾滋|华法林|抗凝|透析/,
    '内科',
    '这种情况要由医生查明原因。请这几天就到医院检查，不要自己用药；已经在治疗的，请先联系您的主治医生。\n\n发热、气促、出血或突然加重时，请立即到急诊科。',
  ],
];

/** Whoever asks, as the record knows them. */
export type Owner = Partial<Pick<CurrentHealth, 'conditions' | 'isChild'>>;

/** Who has to see a doctor at once, whatever else there is to ask. */
export function emergencyIn(text: string): Referral | undefined {
  const advice = dangerIn(text);
  if (advice) return { department: '急诊科', advice };
  // Without kinds there is nothing to ask.
  return complaintIn(text)?.kinds.length === 0 ? { department: '急诊科', advice: URGENT } : undefined;
}

/**
 * Who has to see a doctor at once, or a certain one, before anything else is asked. What the record says is of its owner,
 * and says nothing of a child.
 */
export function referralFor(text: string, owner?: Owner): Referral | undefined {
  const emergency = emergencyIn(text);
  if (emergency) return emergency;
  const words = child.test(text) ? text : [text, owner?.isChild && '孩子', ...(owner?.conditions ?? [])].join(' ');
  const special = specialCare.find(([who]) => who.test(words));
  return special && { department: special[1], advice: special[2] };
}

/** The same for the dangers that somebody has ticked. */
export const referralForDangers = (dangers: string): Referral =>
  emergencyIn(dangers) ?? { department: '急诊科', advice: URGENT };

/** For whoever comes with something that is not known here. */
export const UNKNOWN =
  '您说的情况还不能判断，请先由内科医生当面检查。\n\n症状严重或突然加重时，请立即到急诊科，或拨打120。';

/** What else can be said to a question about complaints, and about dangers. */
export const OTHER = '其他不适';
export const NO_DANGER = '都没有';

/** The dangers that somebody with this complaint is asked about. */
export const dangersOf = ({ dangers }: Complaint): string[] => [...dangers, '难受得厉害，或者越来越重', NO_DANGER];

/** Asked where it is not clear whom all this is about. */
export const FOR_CHILD = { question: '是为不满14岁的孩子问的吗？', yes: '是', no: '不是' };

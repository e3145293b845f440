/*
 * Holds the short cards the bot can show for emergencies, care pathways and symptoms, built by one
 * helper into a single list. Crisis and symptom cards carry their whole advice in the text, where
 * \n parts the paragraphs. Pathway cards have one line of summary and name an HTML file instead.
 * The ids run in a separate block for each kind, 801 to 804, 811 to 813 and 821 to 824.
 */
import type { BotCardEntry } from '../../src/common-modules/pelkin-bot/pelkin-bot.server';

type Kind = 'clinical_crisis' | 'clinical_pathway' | 'symptom';

/**
 * Name and content are both strings, so swapping them would still compile. Without a fifth
 * argument show_file is present but undefined, and JSON.stringify leaves it out.
 */
const entry = (type: Kind, show_id: number, show_name: string, show_content: string, show_file?: string) => ({
  type,
  show_id,
  show_name,
  show_content,
  show_file,
});

/** What the bot tells in a few sentences, without a page of the knowledge base. */
export const clinicalEntries: (BotCardEntry & { type: Kind; show_name: string })[] = [
  entry(
    'clinical_crisis',
    801,
    '高血压危象',
    '血压在短时间内明显升高（常在180/120 mmHg以上），并出现剧烈头痛、胸痛、气促、视物模糊或说话不清时，可能是高血压危象。\n\n请立即拨打120，让患者安静地坐下或半卧，记下血压数值，不要自行加服降压药。',
  ),
  entry(
    'clinical_crisis',
    802,
    '甲状腺危象',
    '甲状腺功能亢进的患者出现高热、大汗、心跳很快、烦躁或嗜睡、呕吐腹泻时，可能是甲状腺危象，多由感染、手术或突然停药引起。\n\n请立即拨打120，并把正在服用的药物带给医生看。',
  ),
  entry(
    'clinical_crisis',
    803,
    '肾上腺危象',
    '长期服用泼尼松等糖皮质激素的人突然停药，或遇到感染、手术、严重呕吐腹泻时，可能出现极度乏力、腹痛、血压下降和意识模糊。\n\n请立即拨打120，并告诉急救人员正在服用激素。平时不要自行停用激素。',
  ),
  entry(
    'clinical_crisis',
    804,
    '高钙血症危象',
    '血钙明显升高时，可出现口渴、多尿、恶心呕吐、嗜睡甚至意识模糊。\n\n请立即到急诊就诊，并带上正在服用的钙剂和维生素D。',
  ),
  entry('clinical_pathway', 811, '造血干细胞移植供者的临床路径', '从配型、体检到采集和随访', 'stem-cell-donor.html'),
  entry('clinical_pathway', 812, '肾移植术后随访的临床路径', '出院后第一年的复查安排', 'kidney-follow-up.html'),
  entry('clinical_pathway', 813, '2型糖尿病的临床路径', '诊断、并发症评估和治疗', 'diabetes.html'),
  entry(
    'symptom',
    821,
    '发热',
    '做过移植的，体温达到38℃请当天联系移植随访医生。其他人体温超过39℃、三天不退，或伴有气促、意识模糊时，请尽快就医。\n体温超过37.3℃称为发热，多由感染引起。请多休息、多饮水，并每四小时测一次体温。',
  ),
  entry(
    'symptom',
    822,
    '咳嗽',
    '伴有高热、气促、胸痛或咳血时，请立即就医；做过移植的，请当天联系移植随访医生。\n其他人的咳嗽多由感冒引起，超过三周不好的，请到呼吸内科检查。',
  ),
  entry(
    'symptom',
    823,
    '头晕',
    '伴有肢体无力、说话不清、剧烈头痛或晕倒时，请立即拨打120。\n请先坐下或躺下，避免跌倒，并测量血压；有糖尿病的，同时测量血糖。',
  ),
  entry(
    'symptom',
    824,
    '水肿',
    '短时间内明显加重，或伴有气促、尿量减少时，请当天就医；做过移植的，请当天联系移植随访医生。\n水肿可与肾脏、心脏和肝脏疾病有关，也可能是药物引起的。请每天早晨称体重并记录。',
  ),
];

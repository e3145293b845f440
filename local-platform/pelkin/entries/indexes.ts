import { type IndexDefinition, referenceValue, reportDefinitions } from '../../dictionary/examinations';
import type { KnowledgeEntry, KnowledgeSection } from '../knowledge';

/** What an index out of its range may mean, by its code. */
const anomalies: Record<string, { aliases?: string[]; 升高?: string; 降低?: string; 阳性?: string; 提示?: string }> = {
  WBC: {
    aliases: ['白细胞'],
    升高: '多见于感染和炎症，服用泼尼松等糖皮质激素时也可升高。请结合发热、咳嗽等表现由医生判断。',
    降低: '可见于病毒感染，也可能与吗替麦考酚酯等药物有关。正在服用免疫抑制剂的，请联系医生，不要自行停药。',
  },
  RBC: {
    aliases: ['红细胞'],
    升高: '可见于脱水、长期吸烟、高原居住和慢性缺氧。持续升高时请到血液科就诊。',
    降低: '提示贫血，应结合血红蛋白查明原因。',
  },
  HGB: {
    升高: '可见于脱水和高原居住。使用重组人促红素注射液期间升高时，请联系医生调整。',
    降低: '提示贫血，常见原因有缺铁、失血和慢性肾脏病。',
  },
  PLT: {
    aliases: ['血小板'],
    升高: '可见于炎症、缺铁和术后恢复期。持续升高时请到血液科就诊。',
    降低: '容易出血。出现皮肤瘀斑、牙龈出血时，请尽快就医。',
  },
  NEUT: { 升高: '多见于细菌感染，服用糖皮质激素时也可升高。', 降低: '可见于病毒感染，应结合白细胞计数判断。' },
  ALT: {
    aliases: ['谷丙转氨酶'],
    升高: '可见于肝炎、脂肪肝、饮酒，以及阿托伐他汀、非布司他等药物的作用。请告诉医生您正在服用的所有药物。',
    降低: '通常没有特别的意义。',
  },
  AST: {
    aliases: ['谷草转氨酶'],
    升高: '可见于肝脏、心肌或肌肉受损，剧烈运动后也可升高。',
    降低: '通常没有特别的意义。',
  },
  TBIL: { 升高: '可见于肝炎、胆道梗阻和溶血。皮肤或巩膜发黄时，请尽快就医。', 降低: '通常没有特别的意义。' },
  ALB: { 升高: '多因脱水引起。', 降低: '可见于营养不良、肝病，以及有大量尿蛋白的肾病，常伴水肿。' },
  CREA: {
    aliases: ['血清肌酐', '血肌酐'],
    升高: '移植术后升高时，请当天联系移植随访医生，排除排斥反应。也见于肾功能下降、脱水和剧烈运动后，请由医生判断。',
    降低: '多见于肌肉量较少的人，通常没有特别的意义。',
  },
  UREA: {
    升高: '可见于肾功能下降、脱水、消化道出血和高蛋白饮食，应结合肌酐判断。',
    降低: '可见于蛋白质摄入不足和肝病。',
  },
  UA: { 升高: '称为高尿酸血症，可引起痛风。', 降低: '通常没有特别的意义，也可见于服用非布司他期间。' },
  EGFR: {
    升高: '可见于妊娠期和糖尿病早期，请由医生判断。',
    降低: '低于60并持续三个月以上提示慢性肾脏病，部分药物需要调整剂量，如二甲双胍。',
  },
  TC: { 升高: '增加动脉硬化和冠心病的风险。', 降低: '可见于营养不良和甲状腺功能亢进。' },
  TG: { 升高: '常与饮酒、甜食和肥胖有关。明显升高时可能引起胰腺炎，请尽快就医。', 降低: '通常没有特别的意义。' },
  HDL: { 升高: '多为好的表现。', 降低: '增加冠心病的风险，戒烟和规律运动可以使它升高。' },
  LDL: {
    aliases: ['坏胆固醇'],
    升高: '是动脉硬化的主要原因之一。目标值因人而异，已有冠心病或糖尿病的要求更低。',
    降低: '服用阿托伐他汀等药物后降低是治疗的目的，不要因此自行停药。',
  },
  GLU: { 升高: '达到7.0 mmol/L时，需要复查以确定是否为糖尿病。', 降低: '低于3.9 mmol/L时，糖尿病患者应按低血糖处理。' },
  HBA1C: { 升高: '达到6.5%提示糖尿病，需要由医生确诊。', 降低: '可见于反复低血糖，贫血时结果也可能偏低。' },
  PRO: { 阳性: '可见于慢性肾脏病、糖尿病和高血压，发热或剧烈运动后也可一过性出现。请留取晨尿复查。' },
  'GLU-U': { 阳性: '多因血糖过高引起，请检查空腹血糖。服用部分降糖药后也会出现。' },
  BLD: { 阳性: '可见于尿路感染、结石和肾炎。女性请避开月经期复查。' },
  SG: { 升高: '多因饮水少或脱水引起。', 降低: '可见于大量饮水，持续偏低时应检查肾功能。' },
  FK506: {
    aliases: ['他克莫司浓度'],
    升高: '请当天联系移植随访医生，不要自行减量。浓度过高可能损伤肾脏，并引起手抖、头痛。',
    降低: '请当天联系移植随访医生，不要自行加量。浓度不足时，排斥反应的风险增加。',
  },
  TSH: { 升高: '提示甲状腺功能减退，或左甲状腺素的剂量不足。', 降低: '提示甲状腺功能亢进，或左甲状腺素的剂量偏大。' },
  FT3: { 升高: '见于甲状腺功能亢进。', 降低: '可见于甲状腺功能减退和严重疾病期间。' },
  FT4: { 升高: '见于甲状腺功能亢进，或左甲状腺素的剂量偏大。', 降低: '见于甲状腺功能减退。' },
  SBP: {
    升高: '多次达到140 mmHg提示高血压。',
    降低: '伴头晕、乏力时请坐下或躺下，并联系医生，尤其是正在服用降压药时。',
  },
  DBP: { 升高: '多次达到90 mmHg提示高血压。', 降低: '伴头晕时请联系医生。' },
  HR: {
    升高: '可见于运动、情绪激动、发热、贫血和甲状腺功能亢进。',
    降低: '经常运动的人可以偏慢。伴头晕或晕倒时请立即就医。',
  },
  WT: { 升高: '两三天内增加2公斤以上，可能是水肿，请联系医生。', 降低: '没有减重却持续下降时，请就医查明原因。' },
  UV: { 升高: '可见于饮水多和血糖过高。', 降低: '移植术后尿量减少时，请当天联系移植随访医生。其他人也请当天就医。' },
  BMI: { 升高: '增加高血压、糖尿病和高脂血症的风险。', 降低: '可能营养不足，请咨询医生或营养师。' },
  WC: { 升高: '提示腹部脂肪过多，增加糖尿病和冠心病的风险。', 降低: '通常没有特别的意义。' },
  FATIGUE: { 提示: '常见原因有睡眠不足、贫血、甲状腺功能减退和肾功能下降。持续两周以上时，请就医检查。' },
  EDEMA: { 提示: '可与肾脏、心脏和肝脏疾病有关，氨氯地平也可引起踝部水肿。请每天称体重并记录。' },
  FEVER: { 提示: '做过移植的，体温达到38℃请当天联系移植随访医生，不要自行服用退烧药后等待。' },
};

/** Asked about, though no report of the platform has them. */
const further: { group: string; index: IndexDefinition; aliases: string[]; 升高?: string; 阳性?: string }[] = [
  {
    group: '肿瘤标志物',
    index: {
      indexId: 1901,
      indexCode: 'CEA',
      indexName: '癌胚抗原',
      unit: 'ng/ml',
      range: { low: 0, high: 5, digits: 1 },
      clinicalSignificance: '一种肿瘤标志物，主要用于观察治疗效果。单凭它不能诊断或排除肿瘤。',
    },
    aliases: ['CEA'],
    升高: '吸烟和肠道、肝脏的良性疾病也可使它轻度升高。明显升高或持续升高时，请尽快到医院进一步检查。',
  },
  {
    group: '粪便检验',
    index: {
      indexId: 1902,
      indexCode: 'OB',
      indexName: '大便隐血',
      unit: '',
      words: ['阴性', '阳性'],
      clinicalSignificance: '用于发现肉眼看不见的消化道出血，也用于肠癌筛查。',
    },
    aliases: ['便隐血'],
    阳性: '可见于痔疮、溃疡、息肉和肿瘤，动物血和铁剂也可能影响部分检查方法。请到消化内科就诊，不要只等复查。',
  },
];

/** What is normal for one person is not for another. */
const personal = ['WT', 'WC'];

function entryOf(index: IndexDefinition, group: string, known: (typeof anomalies)[string]): KnowledgeEntry {
  const { aliases, 提示: hint, ...texts } = known;
  const range = `${referenceValue(index)} ${index.unit}`.trim();
  const sections: KnowledgeSection[] = hint
    ? [['健康提示', `<p>${hint}</p>`]]
    : [
        ['临床意义', `<p>${index.clinicalSignificance}</p>`],
        ['参考范围', personal.includes(index.indexCode) ? '' : `<p>${range}</p><p>各医院的参考范围可能略有不同。</p>`],
        ['异常提示', Object.entries(texts).map(([typeName, content]) => ({ typeName, content }))],
      ];
  return { type: 'index', id: index.indexId, code: index.indexCode, name: index.indexName, aliases, group, sections };
}

export const indexEntries: KnowledgeEntry[] = [
  ...reportDefinitions.flatMap(({ reportName, indexes }) =>
    indexes
      .filter(({ indexCode }) => anomalies[indexCode])
      .map((index) => entryOf(index, reportName, anomalies[index.indexCode])),
  ),
  ...further.map(({ group, index, ...known }) => entryOf(index, group, known)),
];

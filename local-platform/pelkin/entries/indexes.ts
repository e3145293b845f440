/*
 * Builds the entries on lab values from two sources, which one function brings into the same
 * shape. A value from the platform's reports gets an entry only if there are meanings for its
 * code, and its report's name becomes its group. The values defined here bring their own group,
 * aliases and texts.
 */
import { type IndexDefinition, referenceValue, reportDefinitions } from '../../dictionary/examinations';
import { anomalies } from '../../dictionary/index-meanings';
import type { KnowledgeEntry, KnowledgeSection } from '../knowledge';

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
    升高: '请到医院进一步检查，持续升高时请尽快去。吸烟和肠道、肝脏的良性疾病也可使它轻度升高。',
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
    阳性: '请到消化内科就诊，不要只等复查。可见于痔疮、溃疡、息肉和肿瘤，动物血和铁剂也可能影响部分检查方法。',
  },
];

/** What is normal for one person is not for another. */
const personal = ['WT', 'WC'];

function entryOf(index: IndexDefinition, group: string, known: (typeof anomalies)[string]): KnowledgeEntry {
  // What remains in texts are the labelled cases, so CEA leaves just 升高, which becomes one item of
  // 异常提示.
  const { aliases, 提示: hint, ...texts } = known;
  // An empty unit, as that of OB, would leave a space at the end.
  const range = `${referenceValue(index)} ${index.unit}`.trim();
  // A hint replaces all three usual sections. For the personal codes the range is emptied rather
  // than dropped, as field ids count positions: 异常提示 stays third, which makes it 190103 for index
  // 1901.
  const sections: KnowledgeSection[] = hint
    ? [['健康提示', `<p>${hint}</p>`]]
    : [
        ['临床意义', `<p>${index.clinicalSignificance}</p>`],
        ['参考范围', personal.includes(index.indexCode) ? '' : `<p>${range}</p><p>各医院的参考范围可能略有不同。</p>`],
        ['异常提示', Object.entries(texts).map(([typeName, content]) => ({ typeName, content }))],
      ];
  return { type: 'index', id: index.indexId, code: index.indexCode, name: index.indexName, aliases, group, sections };
}

/**
 * Lookups take the first match, so an index that stands in several reports is found under the
 * earliest one.
 */
export const indexEntries: KnowledgeEntry[] = [
  ...reportDefinitions.flatMap(({ reportName, indexes }) =>
    indexes
      .filter(({ indexCode }) => anomalies[indexCode])
      .map((index) => entryOf(index, reportName, anomalies[index.indexCode])),
  ),
  ...further.map(({ group, index, ...known }) => entryOf(index, group, known)),
];

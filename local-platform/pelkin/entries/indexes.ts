import { referenceValue, reportDefinitions } from '../../dictionary/examinations';
import type { KnowledgeEntry, KnowledgeSection } from '../knowledge';

/** What is known of an index beyond the dictionary, by its code. */
const more: Record<string, { aliases?: string[]; sections: KnowledgeSection[] }> = {
  CREA: {
    aliases: ['血清肌酐', '血肌酐'],
    sections: [
      [
        '异常提示',
        [
          { typeName: '升高', content: '常见于肾功能下降、脱水和剧烈运动后，请结合估算肾小球滤过率由医生判断。' },
          { typeName: '降低', content: '多见于肌肉量较少的人，通常没有特别的意义。' },
        ],
      ],
    ],
  },
};

export const indexEntries: KnowledgeEntry[] = reportDefinitions.flatMap(({ reportName, indexes }) =>
  indexes
    .filter(({ clinicalSignificance }) => clinicalSignificance)
    .map((index): KnowledgeEntry => {
      const { aliases, sections = [] } = more[index.indexCode] ?? {};
      const range = `${referenceValue(index)} ${index.unit}`.trim();
      return {
        type: 'index',
        id: index.indexId,
        name: index.indexName,
        aliases,
        group: reportName,
        sections: [
          ['临床意义', `<p>${index.clinicalSignificance}</p>`],
          ['参考范围', `<p>${range}</p><p>各医院的参考范围略有不同，以报告单为准。</p>`],
          ...sections,
        ],
      };
    }),
);

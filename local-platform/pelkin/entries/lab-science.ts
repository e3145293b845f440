/*
 * Describes examinations under the names the dictionary gives them. The names are read while the
 * module loads, so an id unknown to the dictionary fails at startup, not on a request.
 */
import { reportDefinition } from '../../dictionary/examinations';
import type { KnowledgeEntry, KnowledgeSection } from '../knowledge';

/** An examination, by its id and name in the dictionary. */
const examination = (id: number, sections: KnowledgeSection[]): KnowledgeEntry => ({
  type: 'med_lab_science',
  id,
  name: reportDefinition(id)!.reportName,
  sections,
});

export const labScienceEntries: KnowledgeEntry[] = [
  examination(13, [
    ['检查目的', '<p>了解肾脏的滤过和排泄功能，主要指标有肌酐、尿素和尿酸。</p>'],
    ['检查准备', '<p>抽血前一天避免剧烈运动和大量吃肉。是否需要空腹请听从医院安排。</p>'],
  ]),
];

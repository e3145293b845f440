import type { Id } from '@core/http/server-reply';
import type { IndexHit } from '@shared/health-record/server/report.server';
import type { ExamTemplateTreeNode } from '../../index-report.server';

/** A template that a search has found: by its own name, by those of its indexes, or by both. */
export interface ExamTemplateSearchResult {
  reportId: Id;
  reportName: string;
  /** The indexes by which it was found. */
  indexList: Pick<IndexHit, 'indexId' | 'indexName' | 'indexAlias'>[];
}

/** The nodes above only group the templates. */
const templateLevel = 3;

const mostIndexHits = 15;

export function templatesNamed(nodes: ExamTemplateTreeNode[], query: string): ExamTemplateTreeNode[] {
  const text = query.toLowerCase();
  return nodes.filter(
    ({ level, examName }) => Number(level) === templateLevel && examName.toLowerCase().includes(text),
  );
}

/** One result a template, in the order of the templates' ids. */
export function searchResults(named: ExamTemplateTreeNode[], hits: IndexHit[] = []): ExamTemplateSearchResult[] {
  const results = new Map<string, ExamTemplateSearchResult>();
  for (const { examTemplateId: reportId, examName: reportName } of named) {
    results.set(String(reportId), { reportId, reportName, indexList: [] });
  }
  for (const { basReportId: reportId, basReportName: reportName, ...index } of hits.slice(0, mostIndexHits)) {
    const result = results.get(String(reportId)) ?? { reportId, reportName, indexList: [] };
    result.indexList = [...result.indexList.filter(({ indexId }) => String(indexId) !== String(index.indexId)), index];
    results.set(String(reportId), result);
  }
  for (const { indexList } of results.values()) indexList.sort((one, other) => +one.indexId - +other.indexId);
  return [...results.values()].sort((one, other) => +one.reportId - +other.reportId);
}

/** " 包含指标: 肌酐 (CREA) 尿素": an alias that the name holds already is left out. */
export function indexNames({ indexList }: ExamTemplateSearchResult): string {
  if (!indexList.length) return '';
  const names = indexList.map(({ indexName, indexAlias }) =>
    indexAlias && !indexName.includes(indexAlias) ? `${indexName} (${indexAlias}) ` : `${indexName} `,
  );
  return ` 包含指标: ${names.join('')}`;
}

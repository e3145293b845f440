import type { Id } from '@core/http/server-reply';
import { type Observable, map, of } from 'rxjs';
import type { IndexHit, ReportTreeNode } from './server/report.server';

/** A report template that a search has found: by its own name, by those of its indexes, or by both. */
interface FoundTemplate {
  reportId: Id;
  reportName: string;
  /** The indexes by which it was found. */
  indexList: FoundIndex[];
}

type FoundIndex = Pick<IndexHit, 'indexId' | 'indexName' | 'indexAlias'>;

type Template = Pick<ReportTreeNode, 'reportName'> & { level?: number; reportId?: Id };

/** The nodes above only group the templates. */
const templateLevel = 3;

export const isTemplate = ({ level }: Template): boolean => Number(level) === templateLevel;

/** So many templates with a fitting name are choice enough. */
const enough = 8;

const mostIndexHits = 15;

/**
 * Finds report templates by their names among the nodes of their tree, and where few fit, also by the names of their
 * indexes, for which the server is asked. One result a template, in the order of the templates' ids.
 */
export function findTemplates(
  nodes: readonly Template[],
  query: string,
  searchIndexes: (query: string) => Observable<IndexHit[]>,
): Observable<FoundTemplate[]> {
  const text = query.toLowerCase();
  const named = nodes.filter((node) => isTemplate(node) && node.reportName?.toLowerCase().includes(text));
  if (named.length >= enough) return of(join(named, []));
  return searchIndexes(query).pipe(map((hits) => join(named, hits)));
}

function join(named: Template[], hits: IndexHit[]): FoundTemplate[] {
  const found = new Map<string, FoundTemplate>();
  for (const { reportId = 0, reportName } of named) {
    found.set(String(reportId), { reportId, reportName, indexList: [] });
  }
  for (const { basReportId: reportId, basReportName: reportName, ...index } of hits.slice(0, mostIndexHits)) {
    const template = found.get(String(reportId)) ?? { reportId, reportName, indexList: [] };
    template.indexList = [
      ...template.indexList.filter(({ indexId }) => String(indexId) !== String(index.indexId)),
      index,
    ];
    found.set(String(reportId), template);
  }
  for (const { indexList } of found.values()) indexList.sort((one, other) => +one.indexId - +other.indexId);
  return [...found.values()].sort((one, other) => +one.reportId - +other.reportId);
}

/** "肌酐 (CREA) ": an alias that the name holds already is left out. */
export const foundIndexName = ({ indexName, indexAlias }: FoundIndex): string =>
  indexAlias && !indexName?.includes(indexAlias) ? `${indexName ?? ''} (${indexAlias}) ` : `${indexName ?? ''} `;

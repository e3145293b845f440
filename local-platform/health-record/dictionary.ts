/*
 * Answers the look-ups behind the entry forms: hospitals, report templates with their indexes, and
 * drugs. The operations only read the shared dictionaries, filter them by the text or ids asked
 * for, and reshape what is found into the replies. The helpers below hold the filters and shapes,
 * so that operations asking for the same thing give the same matches.
 */
import type { ReportProvider } from '../../src/shared/health-record/server/report.server';
import type { HospitalQuery } from '../../src/core/doctor/hospital';
import type { PageRequest } from '../../src/shared/lists/paged-list';
import { hospitals } from '../dictionary/hospitals';
import { WholeReply, answersFor, operation, pageOf } from '../framework/operation';
import {
  type IndexDefinition,
  referenceValue,
  reportDefinition,
  reportDefinitions,
  unitsOf,
} from '../dictionary/examinations';
import { drugs, immunosuppressants } from '../dictionary/drugs';

const answer = answersFor<ReportProvider>();

export const dictionaryOperations = [
  operation<HospitalQuery>('PUT', 'e', 'hospital/getHospitalByName', findHospitals),
  answer('getHospitalListForIndexStandard', 'PUT', 'q', 'medHospital/read/list', findHospitals),

  answer('getNewReportTree', 'POST', 'k', 'basReport/', ({ reportType = 1 }) => ({
    tree: reportTree(Number(reportType)),
  })),

  answer('getBasIndexListByReport', 'PUT', 'k', 'healthApp/', ({ reportIds }: { reportIds: string }) => {
    // Unknown ids drop out, because flatMap flattens the empty array. The templates keep the order
    // in which the ids were asked for.
    const templates = reportIds.split(',').flatMap((reportId) => reportDefinition(reportId) ?? []);
    // True as soon as one chosen template is of kind 3 or 4, the kinds that reportTree lists as
    // examinations.
    return {
      fuZhuFlag: templates.some(({ kind }) => kind === '3' || kind === '4'),
      reportArray: templates.map(({ reportId, reportName, indexes }) => ({
        reportId,
        reportName,
        indexArray: indexes.map(formRow),
      })),
    };
  }),

  answer('searchReport', 'PUT', 'k', 'basIndex/getReportByIndexName', ({ indexName }) => ({
    list: reportDefinitions.flatMap(({ reportId, reportName, indexes }) =>
      indexes
        .filter((index) => `${index.indexName} ${index.indexCode}`.toLowerCase().includes(indexName.toLowerCase()))
        .map((index) => ({
          basReportId: reportId,
          basReportName: reportName,
          indexId: index.indexId,
          indexName: index.indexName,
          indexAlias: index.indexCode,
        })),
    ),
  })),

  operation<{ name: string }>('POST', 'k', 'basDrug/getByParam', ({ name }) => findDrugs(name).slice(0, 30)),

  operation('PUT', 'k', 'basDict/read/immunosuppressant', () => immunosuppressants),

  operation<PageRequest & { name: string; dictValue: string }>(
    'POST',
    'k',
    'basDrug/findDrugByImmunosuppressant',
    ({ name, dictValue, ...page }) => {
      // Only drugs with a category can match here. An empty dictValue accepts any category.
      const found = findDrugs(name).filter(({ category }) => category && (!dictValue || category === dictValue));
      return pageOf(found, page);
    },
  ),
];

/**
 * Has to stay a function declaration: the table above passes it by name while the module loads,
 * when a const defined here would not be ready yet. An empty name matches all hospitals.
 */
function findHospitals({ hospitalName = '', pageNum = 1, pageSize = 30 }: HospitalQuery) {
  const found = hospitals.filter((hospital) => hospital.hospitalName.includes(hospitalName.trim()));
  // The pages are counted from all matches before the cut: 31 hospitals at 30 a page make 2, and
  // no match makes 0.
  return new WholeReply({ pages: Math.ceil(found.length / pageSize), data: pageOf(found, { pageNum, pageSize }) });
}

/**
 * Searches both names at once and ignores case. An empty name finds all drugs, so callers limit
 * the result by a slice or a page.
 */
function findDrugs(name: string) {
  return drugs.filter(({ showName, engName }) => `${showName} ${engName}`.toLowerCase().includes(name.toLowerCase()));
}

/**
 * An index with a range is filled in as a number, one without as text. The words become the
 * choices on offer, and the list is empty if there are none.
 */
function formRow(index: IndexDefinition) {
  const { range, words, unit } = index;
  return {
    indexId: index.indexId,
    indexCode: index.indexCode,
    indexName: index.indexName,
    engAbbreviation: index.indexCode,
    indexType: range ? 'digital' : 'text',
    indexUnit: unit,
    unit,
    unitList: unitsOf(index),
    selectValueArray: (words ?? []).map((value) => ({ value })),
    referenceValue: referenceValue(index),
    clinicalSignificance: index.clinicalSignificance,
  };
}

/** Flat nodes of three levels: the whole, the groups, the templates. Examinations end at the second. */
function reportTree(reportType: number) {
  // Kinds are compared as text, which works while they are single digits. Type 2 takes those above
  // '2', and any other type takes the rest.
  const templates = reportDefinitions.filter(({ kind }) => (reportType === 2 ? kind > '2' : kind < '3'));
  // Groups stand in the order in which they first appear; their position here gives them their ids
  // below.
  const groups = [...new Set(templates.map(({ group }) => group))];
  // A reportId of 0 tells a heading from a template that can be opened.
  const node = (id: number, parentId: number | null, level: number, reportName: string, reportId = 0) => {
    return { id, parentId, level, reportId, reportName };
  };
  // Examinations hang directly under the root, with no groups between.
  if (reportType === 2) {
    const leaves = templates.map(({ reportId, reportName }) => node(reportId, 1, 2, reportName, reportId));
    return [node(1, null, 1, '辅助检查'), ...leaves];
  }
  // Group ids count up from 1001, and indexOf leads a template back to its group: one in the
  // second group gets parent 1002. Templates use their reportId as node id, so report ids must
  // stay clear of 1 and of the group ids.
  return [
    node(1, null, 1, '化验单'),
    ...groups.map((group, index) => node(1001 + index, 1, 2, group)),
    ...templates.map(({ reportId, reportName, group }) =>
      node(reportId, 1001 + groups.indexOf(group), 3, reportName, reportId),
    ),
  ];
}

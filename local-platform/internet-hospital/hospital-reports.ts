/*
 * Holds the hospital's reports for each patient and passes them on in the forms that the gateway
 * needs: grouped lists, and the values of one sheet. It also takes the reports that a user has
 * ticked, to add them to the user's own health record or to have them interpreted. Both ways find
 * a sheet through reportBy, and so only in files that are open for the call.
 */
import type {
  CheckedReport,
  HospitalReport,
  QueryReportsServer,
  ReportKey,
} from '../../src/common-modules/internet-hospital/query-reports.server';
import { type Call, Refusal, answersFor, required } from '../framework/operation';
import { type World, worldPart } from '../framework/world';
import { type Report, ownRecordOf } from '../health-record/record';
import { addReport } from '../health-record/reports';
import { reportsOf } from '../health-record/sample-entries';
import { templatesOf, valuesOf } from '../health-record/values';
import { interpretAndKeep } from '../interpretation/history';
import { isImaging } from '../interpretation/interpret';
import { type PatientFile, openFiles } from './patient-files';

const answer = answersFor<QueryReportsServer>();

/** What every sample patient has been examined for, the newest first. One sheet is older than the app looks back. */
const sampleReports = () =>
  reportsOf([
    { reportIds: [13], days: [6, 130], values: { CREA: [88, 91], UA: [452, 438] } },
    { reportIds: [14], days: [6], values: { LDL: [3.9], TG: [1.9] } },
    { reportIds: [11], days: [34] },
    {
      reportIds: [301],
      days: [19],
      values: { 'US-F': ['双肾大小形态正常，皮髓质分界清晰，集合系统无分离。'], 'US-C': ['双肾未见明显异常'] },
    },
  ]);

/**
 * Filled for a patient at the first request and kept after that, so that the ids of the reports
 * stay the same within a world.
 */
const reportsByPatient = worldPart(() => new Map<string, Report[]>());

/** Somebody whose file is new has not been examined yet. */
function reportsOfPatient(world: World, { patid }: PatientFile): Report[] {
  const all = reportsByPatient(world);
  const isSample = patid.startsWith('6000');
  if (!all.has(patid)) {
    // Each sheet gets an id of this world in place of the one from the samples. Patients whose
    // number does not start with 6000 begin with an empty list.
    const reports = isSample ? sampleReports().map((report) => ({ ...report, id: world.newId() })) : [];
    all.set(patid, reports);
  }
  return all.get(patid)!;
}

/** The number names the patient and the sheet, so that it is the same in every world. */
const entryOf = ({ patid }: PatientFile, report: Report, position: number): HospitalReport => {
  // A sheet may hold values of several templates; the first one gives its kind and name.
  const [template] = templatesOf(report);
  return {
    bgdh: `${patid}-${position + 1}`,
    bglbdm: `${template.reportId}`,
    bglbmc: template.reportName,
    bgfbsj: `${report.checkTime} 15:20:00`,
  };
};

export function reportGroups(world: World, file: PatientFile, firstDay: string, lastDay: string) {
  // Numbers are given before the days are filtered, because reportBy counts in the full list.
  // Filtering first would make a number point at another sheet.
  const entries = reportsOfPatient(world, file)
    .map((report, position) => ({ report, entry: entryOf(file, report, position) }))
    .filter(({ report }) => report.checkTime >= firstDay && report.checkTime <= lastDay);
  const listOf = (isWanted: (report: Report) => boolean) =>
    entries.filter(({ report }) => isWanted(report)).map(({ entry }) => entry);
  return { lis: { lisList: listOf((report) => !isImaging(report)) }, ris: { risList: listOf(isImaging) } };
}

/** A report by its number, for whoever has opened the patient's file. */
export function reportBy(call: Call, { bgdh, bglbdm }: ReportKey): Report | undefined {
  // Undoes entryOf: 60001001-2 is the patient 60001001 and index 1. A number that is missing or
  // out of range leads to undefined.
  const [patid, number] = String(bgdh).split('-');
  const file = openFiles(call).find((item) => item.patid === patid);
  const report = file && reportsOfPatient(call.world, file)[Number(number) - 1];
  // The kind must fit as well, compared as text because the app may send either form.
  return report && String(templatesOf(report)[0].reportId) === String(bglbdm) ? report : undefined;
}

export const lisResults = (report: Report) =>
  valuesOf(report).map(({ indexName, indexValue, unit, referenceValue }) => ({
    jyzbxmmc: indexName,
    jyjg: indexValue,
    jgdw: unit,
    jgckz: referenceValue,
  }));

export const risResults = (report: Report) =>
  valuesOf(report).map(({ indexName, indexValue }) => ({ zbxmmc: indexName, zbjg: indexValue }));

/**
 * One unknown report refuses the whole request.
 */
const tickedReports = (params: { lis: CheckedReport[] }, call: Call): Report[] =>
  required(params, 'lis').map((ticked) => {
    const report = reportBy(call, ticked);
    if (!report) throw new Refusal('该报告不存在');
    return report;
  });

export const reportProcessingOperations = [
  answer(
    'updateReports',
    'POST',
    'b',
    'internetHospitalDataProcessing/saveInternetHospitalReportDate',
    (params, call) => {
      const record = ownRecordOf(call);
      // All ticked reports are looked up before the loop adds the first, so a refusal leaves the
      // record without a part of them.
      for (const report of tickedReports(params, call)) addReport(record, report);
    },
  ),

  answer('interpretationInternetHospitalReportDate', 'POST', 'b', 'internetHospitalDataProcessing/', (params, call) =>
    interpretAndKeep(call.world, call.account.userId, tickedReports(params, call)),
  ),
];

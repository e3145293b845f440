import type { Id } from '@core/http/server-reply';

/** An index of a patient with its latest values. */
export interface IndexAnomalyEntry {
  /** The report that the index belongs to. */
  parentName?: string | null;
  indexName: string;
  /** Among the bot's knowledge. */
  indexCode?: Id;
  indexId?: Id;
  valueList?: IndexAnomalyValue[];
}

export interface IndexAnomalyValue {
  checkDate: number | string;
  indexValue: number | string;
  unit?: string;
  /** "high", "low" or "abnormal"; anything else is a normal value. */
  indexAnomaly?: string;
}

/** The abnormal indexes of a patient with the titles that they are shown under. */
export interface IndexAnomalyList {
  indexAnomalyShowList?: IndexAnomalyEntry[];
  indexTitleList?: IndexAnomalyEntry['parentName'][];
}

/** Indexes that a patient has supplied, with the titles that they are shown under. */
export interface SuppliedIndexList {
  title: IndexAnomalyEntry['parentName'][];
  data: IndexAnomalyEntry[];
}

/** The titles to show indexes under: every report once, in the order of its first index. */
const indexTitles = (entries: IndexAnomalyEntry[]) => [...new Set(entries.map(({ parentName }) => parentName))];

/** Indexes that a patient has, as the list of abnormal ones shows them. */
export const withIndexTitles = <T extends IndexAnomalyList>(record: T): T =>
  record.indexAnomalyShowList ? { ...record, indexTitleList: indexTitles(record.indexAnomalyShowList) } : record;

export const suppliedIndexes = (data: IndexAnomalyEntry[]): SuppliedIndexList => ({ title: indexTitles(data), data });

/** An index whose value is asked for. */
export interface SupplyIndex {
  indexId: Id;
  indexCode?: Id;
  indexName: string;
  indexUnit?: string;
  /** "select_type": one of `selectValue` may be picked. */
  valueType?: string;
  selectValue?: { value: string }[];
  /** As typed. */
  indexValue?: string;
}

export interface SupplyReport {
  basReportId: Id;
  basReportName: string;
  indexList?: SupplyIndex[] | null;
  /** The patient has folded it away. */
  active?: boolean;
}

/** Values that a patient enters as an examination of its own. */
export interface SuppliedExam {
  /** "YYYY-MM-DD". */
  checkTime: string;
  examDetails: { basReportId: Id; dailyIndexInfoList: { indexId: Id; indexValue: string }[] }[];
}

/** What a smart diagnosis needs the values for. */
export type SuppliedFor = 'diseaseIndex' | 'treatmentIndex';

/** Values that a smart diagnosis has asked for. */
export interface SuppliedValues {
  examDate: string;
  supplement: true;
  messageId?: Id;
  indexType?: SuppliedFor;
  list: {
    indexCode?: Id;
    parentName: string;
    reportId: Id;
    indexValue: string;
    indexUnit?: string;
    indexName: string;
  }[];
}

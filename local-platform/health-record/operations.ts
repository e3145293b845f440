/*
 * Joins the operations of the health record's modules into one flat list, without any logic of its
 * own.
 */
import { basicInformationOperations } from './basic-information';
import { cancerOperations } from './cancers';
import { concernModuleOperations } from './concern-modules';
import { dictionaryOperations } from './dictionary';
import { exportOperations } from './export';
import { historyOperations } from './histories';
import { liteOperations } from './lite';
import { organOperations } from './organs';
import { reportReadingOperations } from './report-reading';
import { reportOperations } from './reports';
import { treatmentOperations } from './treatments';
import { unclassifiedFileOperations } from './unclassified-files';

/**
 * A further module takes part in this list once its array is spread in here. Each group keeps its
 * inner order, and the groups follow one another as written.
 */
export const healthRecordOperations = [
  ...basicInformationOperations,
  ...cancerOperations,
  ...concernModuleOperations,
  ...dictionaryOperations,
  ...exportOperations,
  ...historyOperations,
  ...liteOperations,
  ...organOperations,
  ...reportReadingOperations,
  ...reportOperations,
  ...treatmentOperations,
  ...unclassifiedFileOperations,
];

import { createHash } from 'node:crypto';
import type { OcrIndex, OcrResult } from '../../src/shared/health-record/ocr-records';
import {
  type IndexDefinition,
  indexNamed,
  isLabReport,
  judge,
  reportDefinition,
  reportDefinitions,
} from '../dictionary/examinations';
import { hospitals, workplaceNames } from '../dictionary/hospitals';
import { daysAgo } from '../framework/days';
import { uploadedFiles } from '../framework/files';
import { Refusal } from '../framework/operation';
import type { World } from '../framework/world';
import { type SampleSheet, samplePictures } from './samples';

/** What the platform makes of one sheet in a picture. */
interface Reading {
  /** Missing where nothing could be read. */
  result?: OcrResult;
  /** It is a sheet with writing on it, though maybe without lab values. */
  isLegible: boolean;
  /** How long the reading takes. */
  seconds: number;
}

/**
 * Reads an uploaded picture, sheet by sheet. The browser's camera has written into its pictures of sample sheets what it
 * was held at; every other picture gets an answer that would be believed.
 */
export function readPicture(world: World, address: string): Reading[] {
  const name = /uploads\/[\w.]+$/.exec(address)?.[0];
  const picture = name && uploadedFiles(world).get(name);
  if (!picture) throw new Refusal('图片不存在，请重新上传');

  const sampleName = /sheets\/([\w-]+)\.svg/.exec(picture.content.toString('latin1', 0, 200))?.[1];
  const sample = samplePictures.find((item) => item.name === sampleName);
  if (!sample) return [{ result: believable(picture.content, address), isLegible: true, seconds: 0 }];
  return sample.sheets.map((sheet) => ({
    result: sheet.fault ? undefined : printed(sheet, address),
    isLegible: sheet.fault !== 'blurred',
    seconds: sample.seconds ?? 0,
  }));
}

function printed({ hospitalId, days, values }: SampleSheet, reportImageUrl: string): OcrResult {
  const indexes = values.map(({ code, value, unit, printedName, read }): OcrIndex => {
    const index = indexNamed(code);
    const wrong = read?.value && { error_tip: '请核对' };
    return {
      ...readIndex(index, read?.value ?? value, unit),
      ...(read?.code && { index_id: read.code }),
      ...wrong,
      originName: printedName,
    };
  });
  const hospitalName = hospitalId && workplaceNames.hospital(hospitalId);
  return sheet({ hospitalId, hospitalName: hospitalName || undefined, reportImageUrl }, daysAgo(days), indexes);
}

/** The same picture always says the same. */
function believable(content: Buffer, reportImageUrl: string): OcrResult {
  const bytes = createHash('sha1').update(content).digest();
  const templates = reportDefinitions.filter(isLabReport);
  const { indexes } = templates[bytes[0] % templates.length];
  const hospital = hospitals[bytes[1] % hospitals.length];
  const values = indexes.map((index, position) => {
    const { range, words } = index;
    if (!range) return readIndex(index, words?.[0] ?? '');
    // Now and then a little outside the range.
    const share = (bytes[position + 2] / 255) * 1.3 - 0.15;
    return readIndex(index, (range.low + share * (range.high - range.low)).toFixed(range.digits));
  });
  const { hospitalId, hospitalName } = hospital;
  return sheet({ hospitalId, hospitalName, reportImageUrl }, daysAgo(bytes[2] % 7), values);
}

function sheet(head: Omit<OcrResult, 'ocrList'>, checkTime: string, indexes: OcrIndex[]): OcrResult {
  const indexDetailArray = indexes.map((index, position) => ({ ...index, sequence: position + 1 }));
  return { ...head, ocrList: { checkTime, indexDetailArray } };
}

function readIndex(index: IndexDefinition, value: string, unit = index.unit): OcrIndex {
  const { indexId, indexCode } = index;
  const basReportId = reportDefinition(Math.floor(indexId / 100))!.reportId;
  return { basReportId, index_id: indexCode, value, unit, indexAnomaly: judge(index, value, unit) };
}

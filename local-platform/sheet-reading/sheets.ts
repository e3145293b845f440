import type { Id } from '../../src/core/http/server-reply';
import { type OcrBatchItem, type OcrResult, OcrState } from '../../src/shared/health-record/ocr-records';
import { now } from '../framework/days';
import { type Call, Refusal, findOrRefuse } from '../framework/operation';
import { worldPart } from '../framework/world';
import type { Report } from '../health-record/record';
import { readPicture } from './reading';

/** A lab sheet that somebody has photographed, from the upload until it is interpreted or deleted. */
interface PhotographedSheet {
  ocrId: number;
  ownerId: number;
  image: string;
  createTime: string;
  /** When the platform has read it, in milliseconds. */
  readAt: number;
  isLegible: boolean;
  result?: OcrResult;
  /** An earlier examination that the sheet joins. */
  parentexamMainId?: Id;
  /** What the owner has saved from it. It stands in the health record as well, unless the owner has kept it out. */
  report?: Report;
  isInterpreted?: boolean;
}

const photographedSheets = worldPart((): PhotographedSheet[] => []);

/** Has pictures read for the caller: one sheet after the other, as they lie in each picture. */
export function photograph({ world, account }: Call, images: string[], parentexamMainId?: Id): PhotographedSheet[] {
  const sheets = images.flatMap((image) =>
    readPicture(world, image).map(({ seconds, ...reading }): PhotographedSheet => ({
      ...reading,
      ocrId: world.newId(),
      ownerId: account.userId,
      image,
      createTime: now(),
      readAt: Date.now() + seconds * 1000,
      parentexamMainId,
    })),
  );
  photographedSheets(world).push(...sheets);
  return sheets;
}

/** The caller's own, the oldest first. */
export const sheetsOf = ({ world, account }: Call) =>
  photographedSheets(world).filter(({ ownerId }) => ownerId === account.userId);

export const sheetOf = (call: Call, ocrId: Id) => findOrRefuse(sheetsOf(call), { ocrId }, '该报告单不存在或已删除');

/** What was read from it, for whoever corrects it. */
export function resultOf(call: Call, ocrId: Id): OcrResult {
  const { result } = sheetOf(call, ocrId);
  if (!result) throw new Refusal('此报告单无法识别');
  return result;
}

export function deleteSheets(call: Call, ocrIds: Id[]): void {
  const sheets = photographedSheets(call.world);
  for (const ocrId of ocrIds) sheets.splice(sheets.indexOf(sheetOf(call, ocrId)), 1);
}

/** What the caller has saved from photographed sheets. One without values was deleted since, and its sheet waits again. */
const savedFrom = ({ report }: PhotographedSheet) => (report && Object.keys(report.values).length ? report : undefined);

export const savedReportsOf = (call: Call): Report[] => sheetsOf(call).flatMap((sheet) => savedFrom(sheet) ?? []);

/** One that the caller has saved from a photograph, whether it stands in the record or not. */
export const savedReport = (call: Call, examId: Id) =>
  savedReportsOf(call).find(({ id }) => String(id) === String(examId));

/** The sheets of these reports are done with, and so are those of their batch that could not be read. */
export function closeBatch(call: Call, examIds: string[]): void {
  const batch = sheetsOf(call).filter(({ isInterpreted }) => !isInterpreted);
  const done = batch.filter(({ report }) => report && examIds.includes(String(report.id)));
  for (const sheet of done) sheet.isInterpreted = true;
  if (done.length) {
    const failed = batch.filter((sheet) => stateOf(sheet) === OcrState.Failed);
    deleteSheets(
      call,
      failed.map(({ ocrId }) => ocrId),
    );
  }
}

function stateOf(sheet: PhotographedSheet): OcrState {
  if (Date.now() < sheet.readAt) return OcrState.Reading;
  if (!sheet.isLegible) return OcrState.Failed;
  return savedFrom(sheet) ? OcrState.Confirmed : OcrState.Read;
}

/** As the app's lists of uploads get it. */
export function batchItem(sheet: PhotographedSheet): OcrBatchItem {
  const { ocrId, image, createTime, result, parentexamMainId } = sheet;
  const ocrState = stateOf(sheet);
  const report = savedFrom(sheet);
  return {
    ocrId,
    ocrState,
    resultFlag: result && ocrState !== OcrState.Reading ? 1 : 0,
    image,
    createTime,
    examId: report?.id,
    examMainId: parentexamMainId ?? report?.id,
    parentexamMainId,
  };
}

/*
 * Checks how a `LabSheet` is filled, for a new report from the templates alone and for a saved one
 * from its values laid over the templates' indexes.
 */
import type { SheetTemplates } from '@shared/sheet-editor/lab-sheet';
import { emptySheet, savedSheet } from './saved-sheet';

const index = (reportId: number, indexId: number, indexName: string) => {
  return { reportId, indexId, indexName, indexUnit: 'g', referenceValue: '1-2' };
};
/**
 * A function, so that each call makes new objects and no test meets what another has changed.
 */
const templates = (): SheetTemplates => ({
  isAccessoryExam: false,
  templates: [
    { reportId: 5, reportName: '尿常规', indexArray: [index(5, 51, 'PRO')] },
    { reportId: 12, reportName: '肝功能', indexArray: [index(12, 121, 'ALT'), index(12, 122, 'AST')] },
  ],
});

it('begins a new report with all indexes, under the names of their templates', () => {
  const { groups } = emptySheet(templates());
  expect(groups.map(({ name, rows }) => [name, ...rows.map(({ indexName }) => indexName)])).toEqual([
    ['尿常规', 'PRO'],
    ['肝功能', 'ALT', 'AST'],
  ]);
});

it('shows a saved report with its own values, and no part of one whose template is gone', () => {
  const saved = { indexId: '122', indexValue: '30', indexUnit: undefined, indexAnomaly: 'high', referenceValue: '3-4' };
  // The value and its range were saved in 'mg', so `referenceUnit` has to follow that unit and not
  // the template's 'g'.
  const inOtherUnit = { indexId: 121, indexValue: '3000', indexUnit: 'mg', referenceValue: '1000-2000' };
  const report = {
    checkTime: '2026-12-01 08:30:00',
    hospitalId: 301,
    examList: [{ examTemplateId: '12', indexList: [{ indexId: 999, indexValue: '1' }, inOtherUnit, saved] }],
  };
  const sheet = savedSheet(report, templates());
  expect([sheet.checkTime, sheet.hospital.hospitalId, sheet.groups.length]).toEqual(['2026-12-01', 301, 1]);
  expect(sheet.rows).toEqual([
    { ...inOtherUnit, reportId: 12, indexName: 'ALT', referenceUnit: 'mg' },
    { ...saved, reportId: 12, indexName: 'AST', indexUnit: 'g', referenceUnit: 'g' },
  ]);
  // Only template 5 is left, so the report's template 12 is not found.
  expect(() => savedSheet(report, { ...templates(), templates: templates().templates.slice(0, 1) })).toThrow();
});

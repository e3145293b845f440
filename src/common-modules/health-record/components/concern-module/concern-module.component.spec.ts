/*
 * Checks which action the heading offers and which elements open a page, by reading the component
 * instance directly. The first table sends a server reply through `concernModuleDetail` before the
 * component gets it, so taking the operation out of the rows and choosing the action are tested
 * together. The second table calls `opensPage` on bare rows, first as a reader and then as a
 * writer.
 */
import { TestBed } from '@angular/core/testing';
import { concernModuleDetail } from './concern-module-detail';
import { ConcernModuleComponent } from './concern-module.component';

describe('the concern module of a record', () => {
  const row = (type: string, elementValue = '', indexId?: number) => ({
    type,
    elementName: type,
    elementValue,
    indexId,
  });

  // The first case has two operations, '7' and '9': the last one wins, so 9 is expected. The ids
  // come both as 1 and as '1', because the component compares them as strings.
  it.each([
    ['the operation, for whoever may write', 1, [row('4', '7'), row('4', '9')], true, '编辑', 9],
    ['nothing, for a reader', 1, [row('4', '7')], false, '', 7],
    ['a new operation, where the transplant has none', '1', [row('1')], true, '新增', undefined],
    ['nothing, where the concern is another', 2, [row('3')], true, '', undefined],
  ])('edits %s', (_title, id, concernTypeModuleElementList, canWrite, action, operationId) => {
    const { componentInstance } = TestBed.createComponent(ConcernModuleComponent);
    componentInstance.detail = concernModuleDetail({ id, name: '', concernTypeModuleElementList });
    componentInstance.canWrite = canWrite;
    expect(componentInstance.action).toBe(action);
    expect(componentInstance.detail.operationId).toBe(operationId);
    expect(componentInstance.detail.concernTypeModuleElementList.some(({ type }) => type === '4')).toBe(false);
  });

  it.each([
    ['immunization programmes', row('1'), true, true],
    ['treatments', row('5'), true, true],
    ['an index', row('3', '6.9', 1501), false, true],
    ['a plain value', row('2', '2025-06-20'), false, false],
  ])('opens %s', (_title, element, forReader, forWriter) => {
    // The required `detail` may stay unset here, since `opensPage` looks at nothing but the
    // element and `canWrite`.
    const { componentInstance } = TestBed.createComponent(ConcernModuleComponent);
    expect(componentInstance.opensPage(element)).toBe(forReader);
    componentInstance.canWrite = true;
    expect(componentInstance.opensPage(element)).toBe(forWriter);
  });
});

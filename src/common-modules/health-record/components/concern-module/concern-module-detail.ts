import type { ConcernModule, ConcernModuleElement } from '@shared/health-record/server/concern-module.server';

/** What the element types of a concern module mean. Any other type shows an index. */
export const ConcernElementType = { ImmunizationProgram: '1', TransplantOperation: '4', Treatment: '5' } as const;

/** The record's key items, as the server puts them together for one concern. */
export interface ConcernModuleDetail {
  id?: ConcernModule['id'];
  name?: string;
  concernTypeModuleElementList: ConcernModuleElement[];
  /** The record's transplant operation. */
  operationId?: number;
}

/** The server lists the transplant operation as an element; on the screen it is no row, but what the heading edits. */
export function concernModuleDetail(module: Partial<ConcernModule>): ConcernModuleDetail {
  const elements = module.concernTypeModuleElementList ?? [];
  const isOperation = ({ type }: ConcernModuleElement) => String(type) === ConcernElementType.TransplantOperation;
  const operation = elements.filter(isOperation).at(-1);
  return {
    id: module.id,
    name: module.name,
    concernTypeModuleElementList: elements.filter((element) => !isOperation(element)),
    operationId: operation && Number(operation.elementValue),
  };
}

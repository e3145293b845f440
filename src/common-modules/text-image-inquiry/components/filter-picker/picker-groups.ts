import type { Id } from '@core/http/server-reply';
import type { Area } from '@shared/areas/area';
import type { DepartmentNode, FilterItem } from '../../inquiry';

export interface PickerRow extends FilterItem {
  /** Stands for all of the first level's entry. */
  remark?: boolean;
}

/** An entry of the first level with what can be chosen in it. */
export interface PickerGroup extends FilterItem {
  rows: PickerRow[];
}

const PROVINCE = 1;
const CITY = 2;

const isSame = (one: Id | null | undefined, other: Id) => String(one) === String(other);

/** Provinces with their cities, before which stands the province as a whole, unless it has just one city. */
export function areaGroups(areas: readonly Area[]): PickerGroup[] {
  const provinces = areas.filter(({ type }) => Number(type) === PROVINCE);
  return provinces.map((province) => {
    const cities = areas.filter(({ type, parentId }) => Number(type) === CITY && isSame(parentId, province.id));
    const rows =
      cities.length === 1
        ? cities.map((city) => ({ ...city, remark: true }))
        : [{ ...province, remark: true }, ...cities];
    return { ...province, rows };
  });
}

/** The departments at the top, each with itself as a whole and those below it. */
export function departmentPickerGroups(nodes: readonly DepartmentNode[]): PickerGroup[] {
  const top = nodes.filter(({ parentId }) => !parentId);
  return top.map((department) => ({
    ...department,
    rows: [{ ...department, remark: true }, ...nodes.filter(({ parentId }) => isSame(parentId, department.id))],
  }));
}

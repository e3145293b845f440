import type { HisDepartment } from '../../his-records';

export interface DepartmentGroup extends Pick<HisDepartment, 'ejksdm' | 'ejksmc'> {
  departments: HisDepartment[];
}

/** Groups in the order in which they first appear, each with its departments, none twice. */
export function departmentGroups(list: readonly HisDepartment[]): DepartmentGroup[] {
  const groups: DepartmentGroup[] = [];
  for (const department of list) {
    const { ejksdm, ejksmc, ksdm } = department;
    let group = groups.find((item) => item.ejksdm === ejksdm);
    if (!group) groups.push((group = { ejksdm, ejksmc, departments: [] }));
    if (!group.departments.some((item) => item.ksdm === ksdm)) group.departments.push(department);
  }
  return groups;
}

/** Only the departments whose names contain the text to the letter, and the groups that have any. */
export function groupsWith(groups: readonly DepartmentGroup[], text: string): DepartmentGroup[] {
  return groups
    .map((group) => ({ ...group, departments: group.departments.filter(({ ksmc }) => (ksmc ?? '').includes(text)) }))
    .filter(({ departments }) => departments.length);
}

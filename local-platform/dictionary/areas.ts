import type { Area } from '../../src/shared/areas/area';

const tree: Record<string, Record<string, string[]>> = {
  江东省: { 江州市: ['东湖区', '清源县'], 临川市: ['白沙县'] },
  云岭省: { 南屏市: ['云溪县', '石门县'] },
};

/** Provinces, their cities, and the districts of these, in one list. */
export const areas: readonly Area[] = Object.entries(tree).flatMap(([province, cities], place) => {
  const id = (place + 1) * 10_000;
  return [
    { id, parentId: 0, type: 1, name: province },
    ...Object.entries(cities).flatMap(([city, districts], index) => {
      const cityId = id + (index + 1) * 100;
      const below = districts.map((name, n) => ({ id: cityId + n + 1, parentId: cityId, type: 3, name }));
      return [{ id: cityId, parentId: id, type: 2, name: city }, ...below];
    }),
  ];
});

/** The area whose name a hospital's begins with, and those above it. */
export function areasOf(hospital = ''): Area[] {
  const found: Area[] = [];
  let area = areas.find(({ name }) => hospital.startsWith(name));
  while (area) {
    found.push(area);
    const { parentId } = area;
    area = areas.find(({ id }) => id === parentId);
  }
  return found;
}

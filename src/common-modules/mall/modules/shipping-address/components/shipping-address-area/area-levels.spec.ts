/*
 * Walks through a small made-up country with `AreaLevels`: down to an area without further ones,
 * back up, and starting from an area already chosen. Ids, types and parents are mixed texts and
 * numbers, so a strict comparison anywhere would break the cases.
 */
import type { Area } from '@shared/areas/area';
import { AreaLevels } from './area-levels';

// As some servers send them: ids as texts, and provinces that belong to nothing.
const areas = [
  { id: '1', type: '1', name: '江东省' },
  { id: 2, type: 1, name: '直辖市', parentId: null },
  { id: '11', type: 2, parentId: '1', name: '江州市' },
  { id: 12, type: 2, parentId: 1, name: '临川市' },
  { id: 111, type: 3, parentId: 11, name: '东湖区' },
  { id: 112, type: 3, parentId: '11', name: '清源县' },
] as Area[];

const names = (list: Area[]) => list.map(({ name }) => name).join();
const seen = (levels: AreaLevels) => [levels.levelName, names(levels.chosen), names(levels.offered)];
/**
 * Only an offered area can be tapped, as on the screen; a name that is not offered makes the test
 * fail.
 */
const tap = (levels: AreaLevels, name: string) => levels.choose(levels.offered.find((area) => area.name === name)!);

describe('the choice of an area', () => {
  it('goes down to the last level, and back to any', () => {
    const levels = new AreaLevels(areas);
    expect(seen(levels)).toEqual(['省份', '', '江东省,直辖市']);
    expect(tap(levels, '江东省')).toBe(true);
    expect(tap(levels, '江州市')).toBe(true);
    expect(seen(levels)).toEqual(['区/县', '江东省,江州市', '东湖区,清源县']);
    // Going back to the outermost area drops it and all below it from the chosen ones, and marks
    // it as the current one.
    levels.goBackTo(levels.chosen[0]);
    expect([...seen(levels), levels.current?.name]).toEqual(['省份', '', '江东省,直辖市', '江东省']);
    // This province has no areas below it, so the choice ends at once, with the province itself
    // among the chosen.
    expect(tap(levels, '直辖市')).toBe(false);
    expect(names(levels.chosen)).toBe('直辖市');
  });

  // For 112 the parents 11 and 1 become the chosen ones and its siblings are offered. An unknown
  // id starts at the provinces with no current area, which the fallback 999 in the last check
  // stands for.
  it.each([
    [112, '江东省,江州市', '东湖区,清源县'],
    ['12', '江东省', '江州市,临川市'],
    [2, '', '江东省,直辖市'],
    [999, '', '江东省,直辖市'],
  ])('begins beside the present area %s', (areaId, chosen, offered) => {
    const levels = new AreaLevels(areas, areaId);
    expect(seen(levels).slice(1)).toEqual([chosen, offered]);
    expect(Number(levels.current?.id ?? 999)).toBe(Number(areaId));
  });
});

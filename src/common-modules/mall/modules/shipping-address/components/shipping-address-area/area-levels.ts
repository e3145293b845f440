import type { Id } from '@core/http/server-reply';
import type { Area } from '@shared/areas/area';

const PROVINCE = 1;

const isSame = (one: unknown, other: unknown) => Number(one) === Number(other);

/** Goes through the country from the provinces down, by the one list that holds all of it. */
export class AreaLevels {
  /** Those that can be chosen now, all of one level. */
  offered: Area[];
  /** What was chosen above them, outermost first. */
  readonly chosen: Area[] = [];
  /** Among the offered ones: where the user comes from. */
  current?: Area;

  constructor(
    private readonly areas: readonly Area[],
    areaId?: Id,
  ) {
    this.current = areas.find(({ id }) => areaId && isSame(id, areaId));
    let above = this.current && this.parentOf(this.current);
    while (above && !this.chosen.includes(above)) {
      this.chosen.unshift(above);
      above = this.parentOf(above);
    }
    this.offered = this.besides(this.current);
  }

  /** "省份", "城市" or "区/县". */
  get levelName(): string {
    return ['省份', '城市', '区/县'][this.chosen.length] ?? '';
  }

  /** Goes one level down. False: there is none, and the choice is made. */
  choose(area: Area): boolean {
    this.chosen.push(area);
    const below = this.areas.filter(({ parentId }) => parentId && isSame(parentId, area.id));
    if (!below.length) return false;
    this.offered = below;
    this.current = undefined;
    return true;
  }

  /** Back to the level of something that was chosen. */
  goBackTo(area: Area): void {
    this.chosen.splice(this.chosen.indexOf(area));
    this.offered = this.besides(area);
    this.current = area;
  }

  private parentOf({ parentId }: Area): Area | undefined {
    return this.areas.find(({ id }) => parentId && isSame(id, parentId));
  }

  /** The area's own level; the provinces, which need not name what they belong to, without one. */
  private besides(area?: Area): Area[] {
    if (!area || isSame(area.type, PROVINCE)) return this.areas.filter(({ type }) => isSame(type, PROVINCE));
    return this.areas.filter(({ parentId }) => isSame(parentId, area.parentId));
  }
}

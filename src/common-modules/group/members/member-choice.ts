import type { PinyinGroup } from '@core/person/sort-utils';
import type { CircleMember } from './member';

/** Ticks members, one by one or all at once. The marks are made in the rows themselves. */
export class MemberChoice {
  groups: PinyinGroup<CircleMember>[] = [];
  /** "全选" was tapped last to tick everybody. */
  checkedAllState = false;

  constructor(
    /** Who cannot be ticked. */
    readonly isBarred: (member: CircleMember) => boolean,
    /** Who is left out when everybody is ticked; the same, unless the page is more careful there. */
    private readonly isLeftOut = isBarred,
  ) {}

  checkedAll(): void {
    this.checkedAllState = !this.checkedAllState;
    for (const member of this.all) member.checked = this.checkedAllState && !this.isLeftOut(member);
  }

  /** In the order of the list. Marks of an earlier visit may stand where by now none can be made. */
  get chosen(): CircleMember[] {
    return this.all.filter((member) => member.checked && !this.isBarred(member));
  }

  private get all(): CircleMember[] {
    return this.groups.flatMap(({ list }) => list);
  }
}

/** As the pages and the server take several. */
export const idsOf = (members: readonly CircleMember[]): string => members.map(({ userId }) => userId).join();

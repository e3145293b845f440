/*
 * Gives pages that list members their common state and handlers. A subclass supplies `members` and
 * `tagArray`; a row's event goes through `itemSelected` to the entry of `rowActions` with its
 * name. The tag methods change `tagArray` in place and then renew `members`, in that order, so
 * that the new load can see the new tags. `chooseAction` merely hands back the chosen entry, and
 * acting on it is left to the subclass.
 */
import { Directive, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ModalUtils } from '@core/overlays/modal-utils';
import { PopoverUtils } from '@core/overlays/popover-utils';
import { type PinyinGroup, SortUtils } from '@core/person/sort-utils';
import { clientOrgShow } from '@core/state/client-org';
import swapVertical from '@icons/swap-vertical.svg';
import { CircleType } from '@shared/conversation/conversation';
import { MemberMenuComponent } from '@shared/dialogs/member-menu.component';
import type { Loaded } from '@shared/loading/loaded';
import type { ViewerRole } from '../questions/question';
import { TagFilterComponent } from '../tags/components/tag-filter/tag-filter.component';
import type { TagChoice } from '../tags/tag';
import type { CircleMember, MemberCounts, MemberEvent, MemberMenuItem } from './member';
import { memberActions } from './member-actions';

/** Members as the two lists show them. */
interface MemberLists extends Partial<MemberCounts> {
  /** In the server's order. */
  all: CircleMember[];
  groups: PinyinGroup<CircleMember>[];
}

type RowActions = Partial<Record<MemberEvent['handleName'], (member: CircleMember) => unknown>>;

/** What the members of one community and the patients of all have in common: two lists, a filter, and a row's buttons. */
@Directive()
export abstract class MembersPage {
  readonly appNavCtrl = inject(AppNavController);
  readonly sortUtils = inject(SortUtils);
  protected readonly modalUtils = inject(ModalUtils);
  protected readonly popoverUtils = inject(PopoverUtils);
  private readonly clientOrgShow = clientOrgShow();

  abstract readonly members: Loaded<MemberLists>;
  /** Shown are members with at least one of these tags. */
  abstract readonly tagArray: TagChoice[];

  /** Shows the members in the server's order. */
  orderByDate = false;
  readonly swapVertical = swapVertical;

  /** A page may offer more. */
  protected readonly rowActions: RowActions = {
    questionInfo: ({ expertCircleId, userId, tagList }) => {
      // The annotation keeps the literal type; without it the property of `conversation` would
      // widen to `string`.
      const viewerRole: ViewerRole = 'doctor';
      const conversation = { expertCircleId, currentUserId: userId, viewerRole, tagList };
      return this.appNavCtrl.push('group/question-detail', conversation);
    },
    consultation: ({ expertCircleId, userId }) =>
      this.appNavCtrl.push('group/send-msg', { item: { message: '', expertCircleId, patientUserId: userId } }),
    changeGroup: (member) =>
      this.appNavCtrl.push('group/change-group', { items: [member], fromCircleId: member.expertCircleId }),
  };

  itemSelected({ handleName, item }: MemberEvent): void {
    // A name without an entry is ignored: `delete`, for one, does nothing unless the subclass adds
    // it.
    void this.rowActions[handleName]?.(item as CircleMember);
  }

  async openTagFilter(): Promise<void> {
    const { tagArray } = this;
    const chosen = await this.modalUtils.openDialog<TagChoice[]>(TagFilterComponent, { tagArray });
    // Closing the dialog and choosing no tag both leave the filter and the list as they are.
    if (!chosen?.length) return;
    tagArray.push(...chosen);
    await this.members.renew();
  }

  async removeTag(tag: TagChoice): Promise<void> {
    // `tag` has to be an object out of `tagArray` itself: `indexOf` compares by identity, and its
    // -1 would make `splice` take the last tag.
    this.tagArray.splice(this.tagArray.indexOf(tag), 1);
    await this.members.renew({ message: '正在删除中，请稍等...' });
  }

  protected chooseAction(event: Event, circleType?: number): Promise<MemberMenuItem | undefined> {
    // Without a `circleType` this compares NaN, which equals nothing, so the menu is the one for
    // other communities than an inquiry room.
    const items = memberActions(Number(circleType) === CircleType.InquiryRoom, this.clientOrgShow());
    return this.popoverUtils.openPopover(MemberMenuComponent, { event, componentProps: { items } });
  }
}

/*
 * Loads a community's record and its latest entries by the id in the route, and leads its doctors
 * on to the pages for running it. Both are fetched again whenever the page is entered. The
 * template hands the loaded record back to the methods, which judge the user's role from it or
 * pass it on. Some pages are given the whole record, others just the id.
 */
import chatbubbles from '@icons/chatbubbles.svg';
import people from '@icons/people.svg';
import personAdd from '@icons/person-add.svg';
import settingsOutline from '@icons/settings-outline.svg';
import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { PopoverUtils } from '@core/overlays/popover-utils';
import { clientOrgShow } from '@core/state/client-org';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { CircleType } from '@shared/conversation/conversation';
import { loaded } from '@shared/loading/loaded';
import stethoscope from '@theme/icons/stethoscope.svg';
import { map } from 'rxjs';
import { GroupServer } from '../../../group.server';
import { inviteGuest } from '../../../guests/invite-guest';
import { CircleIdentity, type ExpertCircle } from '../../community';
import { CommunityServer } from '../../community.server';
import { AdminViewListComponent } from '../../components/admin-view-list/admin-view-list.component';
import { type InviteChoice, InviteLink, InviteListComponent } from '../../components/invite-list/invite-list.component';

/** A community for its doctors: invitations, guests, settings and what is new. */
@Component({
  selector: 'group-admin-viewer-page',
  imports: [AppSharedModule, AdminViewListComponent],
  templateUrl: './group-admin-viewer.page.html',
  styleUrl: './group-admin-viewer.page.css',
})
export class GroupAdminViewerPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly groupServer = inject(GroupServer);
  readonly communityServer = inject(CommunityServer);
  readonly popoverUtils = inject(PopoverUtils);
  readonly clientOrgShow = clientOrgShow();
  readonly inviteGuest = inviteGuest();

  /**
   * Read once, when the page is built. `inject` works here because field initialisers run while
   * Angular creates the component.
   */
  readonly expertCircleId: string = inject(ActivatedRoute).snapshot.params['expertCircleId'];
  /**
   * `loaded` is given a function, not a request, so that a refresh can ask the server anew.
   */
  readonly detailData = loaded(() =>
    this.groupServer.getCircleDetail(this.expertCircleId).pipe(map(({ data }) => data)),
  );
  /** The latest of each kind. */
  readonly data = loaded(() =>
    this.communityServer.circleCategoryList({ expertCircleId: this.expertCircleId }).pipe(map(({ data }) => data)),
  );

  readonly InviteLink = InviteLink;
  readonly icons = { chatbubbles, people, personAdd, settingsOutline, stethoscope };

  /**
   * Also runs on coming back from a page opened here, so settings changed there show up. The two
   * requests do not wait for each other.
   */
  ionViewWillEnter(): void {
    void this.detailData.refresh();
    void this.data.refresh();
  }

  /**
   * The conversion lets 1 and '1' count alike. A missing identity becomes NaN and is not an owner.
   */
  isOwner({ identity }: ExpertCircle): boolean {
    return Number(identity) === CircleIdentity.Owner;
  }

  isRoom({ circleType }: ExpertCircle): boolean {
    return Number(circleType) === CircleType.InquiryRoom;
  }

  /**
   * The last part of the address says in which role the viewer opens; the home page ends it with
   * `patient` for joined communities.
   */
  preview(): void {
    void this.appNavCtrl.push(`group/group-viewer/${this.expertCircleId}/doctor`);
  }

  /**
   * Passing the record as `item` makes the create page open as settings. Without it, that page
   * would found a new community.
   */
  setUp(item: ExpertCircle): void {
    void this.appNavCtrl.push('group/create-group', { item });
  }

  /**
   * Shows the ways to invite for the given kind of link and waits until the popover closes. Only
   * the choice `groupInvite` leads on from here; closing without a choice does nothing.
   */
  async invitePatients(data: ExpertCircle, type: InviteLink): Promise<void> {
    const options = { cssClass: 'bottomCss', componentProps: { data, type } };
    const choice = await this.popoverUtils.openPopover<InviteChoice>(InviteListComponent, options);
    if (choice?.itemSelectedName === 'groupInvite') this.groupInvite();
  }

  groupInvite(): void {
    void this.appNavCtrl.push('group/group-invite', { expertCircleId: this.expertCircleId });
  }

  /**
   * The assignment page takes the id under the name `eccCircleId`, unlike the invitation page,
   * which takes `expertCircleId`.
   */
  assignQuestions(): void {
    void this.appNavCtrl.push('group/assignment', { eccCircleId: this.expertCircleId });
  }

  manageGuests(circleInfo: ExpertCircle): void {
    void this.appNavCtrl.push('group/manage-guests', { circleInfo });
  }
}

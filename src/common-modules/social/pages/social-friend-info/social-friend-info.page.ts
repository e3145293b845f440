/*
 * Shows another person's details, their posts and their communities, and offers to follow them,
 * write to them, tag them or open their health record. The person comes from the navigation
 * params, and the three loads run for that id each time the page is entered. What may be seen
 * depends on two things: the viewer's role, read once, and whether the person's verification
 * holds.
 */
import { Component, inject } from '@angular/core';
import type { ExpertCircle } from '@common-modules/group/communities/community';
import { GroupListComponent } from '@common-modules/group/communities/components/group-list/group-list.component';
import { GroupServer } from '@common-modules/group/group.server';
import { whenPublished } from '@core/events/when-published';
import { UserRoleType, isVerified, userDetailInfoState } from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { StateService } from '@core/state/state.service';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { openPatientRecord } from '@shared/health-record/open-patient-record';
import { pagedList } from '@shared/lists/paged-list';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { GroupItemComponent } from '../../components/group-item/group-item.component';
import { PersonHeadComponent } from '../../components/person-head.component';
import { followPerson } from '../../follow';
import { type SocialUserDetail, tagLine } from '../../person';
import { SocialServer } from '../../social.server';
import type { SocialTopic } from '../../topic';
import { topicTapsOfPerson } from '../../topic-taps';

enum Tab {
  Communities = 1,
  Topics = 2,
}

/** So many tags show at first. */
const FEW = 3;

/** Somebody else's page. Who is not verified as a doctor or assistant is shown as a patient. */
@Component({
  selector: 'social-friend-info-page',
  imports: [AppSharedModule, GroupItemComponent, GroupListComponent, PersonHeadComponent],
  templateUrl: './social-friend-info.page.html',
  styleUrl: './social-friend-info.page.css',
})
export class SocialFriendInfoPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(SocialServer);
  private readonly groupServer = inject(GroupServer);
  private readonly followPerson = followPerson();

  private readonly userId = this.appNavCtrl.getParams<'social/social-friend-info'>()!.userId;
  /**
   * A snapshot taken when the page is built; a later change of role doesn't reach this page.
   */
  private readonly viewer = inject(StateService).getState(userDetailInfoState.stateName).roleType;
  /** Sees a patient's tags and record, as far as the platform lets them. */
  readonly isProfessional = this.viewer === UserRoleType.Doctor || this.viewer === UserRoleType.Assistant;

  readonly detail = loaded(() => this.server.baseInfo(this.userId));
  readonly topics = pagedList((page) => this.server.myList({ ...page, userId: this.userId }), {
    end: 'empty page',
    idOf: ({ socialTopicId }: SocialTopic) => socialTopicId,
  });
  /**
   * Not paged: one request with a page size of 9999 fetches the communities together. A reply
   * without data or list becomes an empty array.
   */
  readonly communities = loaded(() =>
    this.groupServer
      .getCircleList({ pageNum: 1, pageSize: 9999, userId: this.userId })
      .pipe(map(({ data }) => data?.list ?? [])),
  );

  readonly Tab = Tab;
  tab = Tab.Communities;
  showsAllTags = false;

  readonly open = topicTapsOfPerson();
  readonly openRecord = openPatientRecord((patientUserId) => this.server.healthAuthentication(patientUserId));

  /**
   * Once new tags are announced, the line folds back to its first three.
   */
  constructor() {
    whenPublished('member:tagList', () => (this.showsAllTags = false));
  }

  /**
   * All three load whichever tab is open, so a change of tab needs no request of its own.
   */
  ionViewWillEnter(): void {
    void this.detail.refresh();
    void this.topics.refresh();
    void this.communities.refresh();
  }

  kindOf({ userRoleType, doctorAuthentication }: SocialUserDetail): string | undefined {
    // The claimed role counts only with a valid verification: a "doctor" whose verification is 3
    // comes out as Patient, one with 1 as doctor.
    return isVerified(doctorAuthentication) ? userRoleType : UserRoleType.Patient;
  }

  shownTags({ tagList }: SocialUserDetail): string {
    // An end of undefined makes slice run to the last tag. Of four tags, three are shown while
    // folded and four once unfolded; a missing list is passed on as undefined.
    return tagLine(tagList?.slice(0, this.showsAllTags ? undefined : FEW));
  }

  hasMoreTags({ tagList }: SocialUserDetail): boolean {
    // Three tags give false and four give true. A missing list counts as none.
    return (tagList?.length ?? 0) > FEW;
  }

  async follow(detail: SocialUserDetail): Promise<void> {
    // Worked out before the wait, so the value sent and the value stored are the same even if the
    // detail changes meanwhile.
    const followFlag = !detail.followFlag;
    // The shown detail changes only after the follow went through; otherwise the button keeps its
    // former state.
    if (await this.followPerson(this.userId, followFlag)) detail.followFlag = followFlag;
  }

  write({ username: name }: SocialUserDetail) {
    return this.appNavCtrl.push('social/social-chat-info', { id: this.userId, name });
  }

  /**
   * The present tags go along, so the tag page is handed them together with the patient's id.
   */
  setTags({ userId: patientUserId, tagList: patientTaglist }: SocialUserDetail) {
    return this.appNavCtrl.startModule('group/setting-tag-list', { patientUserId, patientTaglist });
  }

  openCommunity({ expertCircleId }: ExpertCircle) {
    return this.appNavCtrl.push(`group/group-viewer/${expertCircleId}/patient`);
  }
}

/*
 * Shows the user's own and joined communities with recommendations beside them, and reloads them
 * on entering, on news and when the user changes. The user's state decides the role and which list
 * comes first, and a change of person empties what was loaded before. `isShown` keeps a covered
 * page from loading for a changed user, since entering it loads anyway. List events and menu
 * choices are turned into navigation.
 */
import { Component, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { ErudaDebug } from '@core/debug/eruda-debug';
import { ENVIRONMENT, Project } from '@core/environment/environment';
import { AppEvents } from '@core/events/app-events';
import { whenPublished } from '@core/events/when-published';
import { whenTold } from '@core/events/when-told';
import { isCode } from '@core/http/codes';
import { required } from '@core/http/server-reply';
import { LoginStateProvider } from '@core/login/login-state-provider';
import {
  AuthenticationState,
  type UserDetailInfo,
  UserRoleType,
  isVerified,
  userDetailInfoState,
} from '@core/login/user-detail-info';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { areAlike } from '@core/navigation/history-stack';
import { untilClosed } from '@core/navigation/until-closed';
import { PopoverUtils } from '@core/overlays/popover-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { StateService } from '@core/state/state.service';
import type { ViewWillEnter, ViewWillLeave } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { distinctUntilChanged, filter, map } from 'rxjs';
import { GroupServer } from '../../../group.server';
import { type ExpertCircle, type MyCircles, countOf } from '../../community';
import { CommunityServer } from '../../community.server';
import { MyOwnGroupListComponent } from '../../components/my-own-group-list/my-own-group-list.component';
import { PatientGroupsComponent } from '../../components/patient-groups/patient-groups.component';
import { PopoverGroupMenuComponent } from '../../components/popover-group-menu/popover-group-menu.component';
import { GroupType } from '../../group-menu';
import { openCreateGroup } from '../../open-create-group';

/**
 * The methods that a child component may call by name through `childEventSelected`. Each has to
 * accept a community as its one argument.
 */
type Handler = 'itemSelected' | 'memberInfo' | 'checkSelected';

/** The communities that the user leads, helps in and has joined, and those that would suit them. */
@Component({
  selector: 'group-home-page',
  imports: [AppSharedModule, MyOwnGroupListComponent, PatientGroupsComponent],
  templateUrl: './group-home.page.html',
  styleUrl: './group-home.page.css',
})
export class GroupHomePage implements ViewWillEnter, ViewWillLeave {
  readonly appNavCtrl = inject(AppNavController);
  readonly groupServer = inject(GroupServer);
  readonly communityServer = inject(CommunityServer);
  readonly toastUtils = inject(ToastUtils);
  readonly events = inject(AppEvents);
  readonly stateService = inject(StateService);
  private readonly popoverUtils = inject(PopoverUtils);
  private readonly erudaDebug = inject(ErudaDebug);
  private readonly loginStateProvider = inject(LoginStateProvider);
  private readonly untilClosed = untilClosed();

  readonly GroupType = GroupType;
  readonly isForThirdParty = inject(ENVIRONMENT).project.projectId === Project.ThirdpartyH5;
  readonly createGroup = openCreateGroup();

  /**
   * Whose data the page holds. `showUser` compares it with the incoming user to notice a change of
   * person.
   */
  private userId?: UserDetailInfo['userId'];
  roleType?: UserRoleType;
  authentication?: AuthenticationState;
  groupType = GroupType.MyCreate;
  queryName = '';

  /**
   * `withFilters` runs before the new lists take the place of the old, so it can still read the
   * former tags from `myCircles.value`.
   */
  readonly myCircles = loaded(
    () => this.groupServer.myCircleList().pipe(map(({ data }) => this.withFilters(required(data)))),
    { failure: '获取数据失败' },
  );
  /**
   * A reply whose code is neither 0 nor '0' is filtered out and yields no list at all, instead of
   * an empty one.
   */
  readonly recommendList = loaded(
    () =>
      this.communityServer.recommendCircleForQuery(1, 40).pipe(
        filter(({ data }) => `${data?.code}` === '0'),
        map(({ data }) => data?.list),
      ),
    { failure: '' },
  );
  /** How many patients the doctor has, and how many of their questions are answered. */
  readonly myCircleInfoData = loaded(() => this.communityServer.myCircleInfo().pipe(map(({ data }) => data)), {
    failure: '',
  });
  hospitalId?: UserDetailInfo['hospitalId'];
  /** The doctor's patients can be filtered by their indexes. */
  isCustom?: boolean;

  /** A covered page loads when it shows again. */
  private isShown = false;

  /**
   * Subscribes in the constructor, where `takeUntilDestroyed` finds the component's lifetime by
   * itself. The field initialisers have run by then, so `showUser` can use the loaders at once.
   * `areAlike` drops a state that repeats the last one and would only cause another load.
   */
  constructor() {
    this.stateService
      .subscribeState(userDetailInfoState.stateName)
      .pipe(distinctUntilChanged<UserDetailInfo>(areAlike), takeUntilDestroyed())
      .subscribe((user) => this.showUser(user));
    // The create page publishes this after saving or deleting a community, so the lists here
    // follow.
    whenTold('groupList:update', () => this.renew());
    whenPublished('payment:news', () => this.renew());
  }

  /**
   * Empties the search on each visit and reloads. `isShown` is set as well, so a change of user
   * from now on loads immediately.
   */
  ionViewWillEnter(): void {
    this.queryName = '';
    this.isShown = true;
    this.renew();
  }

  /**
   * While the page is covered, a new user is still taken over and the old data dropped, but
   * loading waits for the next visit.
   */
  ionViewWillLeave(): void {
    this.isShown = false;
  }

  /**
   * The role `All` counts as a patient, so such a user starts on the joined communities.
   */
  get isPatient(): boolean {
    return this.roleType === UserRoleType.Patient || this.roleType === UserRoleType.All;
  }

  get isDoctor(): boolean {
    return this.roleType === UserRoleType.Doctor;
  }

  get isVerified(): boolean {
    return isVerified(this.authentication);
  }

  get isVerifying(): boolean {
    return isCode(this.authentication, AuthenticationState.Verifying);
  }

  /** Everything at once. What does not come stays as it was. */
  load(): void {
    // The five requests start together and none waits for another, so the parts of the page fill
    // in whatever order the replies come.
    void this.loadHospital();
    void this.myCircles.refresh();
    void this.recommendList.refresh();
    void this.loadFilter();
    void this.myCircleInfoData.refresh();
  }

  summonEruda(): void {
    this.erudaDebug.clickSummonEruda();
  }

  authenticate() {
    return this.appNavCtrl.push('authentication/doctor-authentication');
  }

  /**
   * An empty search returns the empty string and opens nothing.
   */
  search() {
    return this.queryName && this.appNavCtrl.push('group/patient-group-list', { queryName: this.queryName });
  }

  showAnswers() {
    return this.appNavCtrl.push('group/question-list', { viewerRole: 'doctor' });
  }

  /**
   * Calls the named method with the community: `memberInfo` with an item runs
   * `this.memberInfo(item)`. The call goes through `this`, so the method keeps its access to the
   * page.
   */
  childEventSelected({ handleName, item }: { handleName: Handler; item: ExpertCircle }) {
    return this[handleName](item);
  }

  itemSelected({ expertCircleId }: ExpertCircle) {
    return this.appNavCtrl.push(`group/group-admin-viewer/${expertCircleId}`);
  }

  /**
   * A community without members gets a message in place of an empty member list.
   */
  memberInfo(item: ExpertCircle) {
    if (countOf(item.currentPatientNumber) === 0) {
      return this.toastUtils.showToast('您的智慧社区还未有成员', 1500, 'bottom');
    }
    return this.appNavCtrl.push('group/member', { item });
  }

  /**
   * Without open applications a tap does nothing.
   */
  async checkSelected(item: ExpertCircle) {
    if (countOf(item.applyNumber)) await this.appNavCtrl.push('group/check-list', { item });
  }

  /**
   * Joined communities open in the viewer as a patient, whereas one's own open in the admin page
   * through `itemSelected`.
   */
  joined_itemSelected({ expertCircleId }: ExpertCircle) {
    return this.appNavCtrl.push(`group/group-viewer/${expertCircleId}/patient`);
  }

  /**
   * The menu is given the current list and answers with the number of an entry. Closing it without
   * a choice gives no number, and nothing happens.
   */
  async openMenu(event: Event): Promise<void> {
    const { groupType } = this;
    const options = { event, translucent: true, componentProps: { groupType } };
    const id = await this.popoverUtils.openPopover<number>(PopoverGroupMenuComponent, options);
    if (id) await this.handleGroupMenu(id);
  }

  /**
   * Entry 10 founds a community and is dealt with first, because it is not a plain page. The
   * others are looked up: 3 opens the question list with `viewerRole` set to patient, and an
   * unlisted number such as 11 finds no page and opens nothing.
   */
  handleGroupMenu(id: number) {
    if (id === 10) return this.createGroup(1500);
    // Both come from requests of their own, so they may still be undefined if entry 9 is chosen
    // early.
    const { hospitalId, isCustom } = this;
    const pages: Record<number, [address: string, params?: object]> = {
      1: ['group/search-content'],
      2: ['message/message-home'],
      3: ['group/question-list', { viewerRole: 'patient' }],
      4: ['group/reply-button'],
      5: ['group/question-b'],
      6: ['article/article-home'],
      7: ['my-info/common-phrase-management'],
      8: ['group/whole-member-edit', { backPage: 'group-home' }],
      9: ['group/custom-patient-list', { hospitalId, isCustom }],
    };
    const page = pages[id];
    return page && this.appNavCtrl.push(...page);
  }

  /**
   * Reloads and also follows up the user's verification. `showUser` calls `load` alone, so a
   * changed user state does not start that follow-up.
   */
  private renew(): void {
    this.load();
    void this.loginStateProvider.followVerification();
  }

  /** The tags by which members are filtered stand in their community's record, and go over into each new one. */
  private withFilters(circles: MyCircles): MyCircles {
    // If community 501 held tag 802 before, the new record of 501 gets the same array. Ids are
    // compared as strings, so 501 matches '501'. A community that was not there before starts with
    // an empty array, and so does each one on the first load.
    const former = this.myCircles.value?.ownerCircleList;
    for (const circle of circles.ownerCircleList ?? []) {
      const known = former?.find(({ expertCircleId }) => String(expertCircleId) === String(circle.expertCircleId));
      circle.tagArray = known?.tagArray ?? [];
    }
    return circles;
  }

  /**
   * The order matters: the comparison needs the former id, so it comes before the assignment, and
   * `isPatient` reads the role, so that is set before the list is chosen. Data is dropped before
   * loading starts, which keeps it from showing while the new replies are awaited. The chosen list
   * returns to the role's default whenever the user's state changes, even for the same person.
   */
  private showUser({ userId, roleType, authentication }: UserDetailInfo): void {
    if (userId !== this.userId) this.forgetUser();
    this.userId = userId;
    this.roleType = roleType;
    this.authentication = authentication;
    this.groupType = this.isPatient ? GroupType.MyJoin : GroupType.MyCreate;
    if (this.isShown) this.load();
  }

  /** Nothing of one person may show for another, even while the other's communities are on their way. */
  private forgetUser(): void {
    for (const shown of [this.myCircles, this.recommendList, this.myCircleInfoData]) shown.forget();
    // These two belong to the person as well, and would otherwise go along to the patient list
    // from the menu.
    this.hospitalId = undefined;
    this.isCustom = undefined;
  }

  /**
   * Takes the hospital from the reply about unread numbers and passes the whole reply on as
   * `badge:update`. Without a reply the known hospital stays and nothing is published.
   */
  private async loadHospital(): Promise<void> {
    const reply = await this.untilClosed(this.communityServer.circleNoReadNumber());
    if (!reply) return;
    this.hospitalId = reply.data?.hospitalId;
    this.events.publish('badge:update', reply);
  }

  /**
   * A missing reply leaves the former answer in place, while a reply without data resets it to
   * undefined.
   */
  private async loadFilter(): Promise<void> {
    const reply = await this.untilClosed(this.communityServer.doctorFromPlumoraHospital());
    if (reply) this.isCustom = reply.data?.result;
  }
}

/*
 * Shows one community with its doctors, questions and articles, and lets the viewer join, renew or
 * accept an invitation. The address tells which community it is and whether a patient is looking;
 * an invitation comes with the navigation. Entering the page starts three loads side by side: the
 * details, the doctors and the list of the open tab. A purchase, an accepted invitation and a
 * change told by a child component end in `membershipChanged`, which informs the lists elsewhere
 * and loads the details again.
 */
import { Component, inject } from '@angular/core';
import { ActivatedRoute } from '@angular/router';
import { AppEvents } from '@core/events/app-events';
import { whenPublished } from '@core/events/when-published';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { untilClosed } from '@core/navigation/until-closed';
import { ModalUtils } from '@core/overlays/modal-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { clientOrgShow } from '@core/state/client-org';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { withCover } from '@shared/articles/article-item';
import { ArticleListItemComponent } from '@shared/articles/article-list-item.component';
import { pagedList } from '@shared/lists/paged-list';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { GroupServer } from '../../../group.server';
import { GuestServer } from '../../../guests/guest.server';
import { QuestionListItemComponent } from '../../../questions/components/question-list-item/question-list-item.component';
import { QuestionServer } from '../../../questions/question.server';
import { buyMembership } from '../../buy-membership';
import { type CircleDoctor, CircleIdentity, type ExpertCircle } from '../../community';
import { GroupInfoComponent } from '../../components/group-info/group-info.component';
import { ModalGroupInfoComponent } from '../../components/modal-group-info/modal-group-info.component';
import { PatientViewButtonsComponent } from '../../components/patient-view-buttons/patient-view-buttons.component';

/** One more than the page shows. */
const someRows = { pageSize: 4, end: 'first page' } as const;

/** A community for those who join it or think about it, for doctors invited as guests, and for its owner as a preview. */
@Component({
  selector: 'group-viewer-page',
  imports: [
    AppSharedModule,
    ArticleListItemComponent,
    GroupInfoComponent,
    PatientViewButtonsComponent,
    QuestionListItemComponent,
  ],
  templateUrl: './group-viewer.page.html',
  styleUrl: './group-viewer.page.css',
})
export class GroupViewerPage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly groupServer = inject(GroupServer);
  readonly questionServer = inject(QuestionServer);
  readonly guestServer = inject(GuestServer);
  readonly toastUtils = inject(ToastUtils);
  readonly modalUtils = inject(ModalUtils);
  readonly events = inject(AppEvents);
  readonly clientOrgShow = clientOrgShow();
  private readonly untilClosed = untilClosed();
  private readonly underLoading = underLoading();
  /**
   * The arrow function reads `circle` when it is called, so it may stand above the line that sets
   * that field.
   */
  private readonly buyMembership = buyMembership(() => void this.circle.refresh());

  private readonly address = inject(ActivatedRoute).snapshot.paramMap;
  readonly expertCircleId = this.address.get('expertCircleId') ?? '';
  readonly isPatient = this.address.get('viewerRole') === 'patient';
  /** The part that the viewing doctor is invited to play. */
  readonly inviteRoleId = this.appNavCtrl.getParams<`group/group-viewer/${string}/${string}`>()?.inviteRoleId;
  /**
   * True for a patient and for an invited doctor. Whoever is neither gets the preview.
   */
  readonly isRole = this.isPatient || !!this.inviteRoleId;
  /**
   * A patient's view wins over an invitation: with both present the title is still that of the
   * patient's page.
   */
  readonly title = this.isPatient ? '社区详情' : this.inviteRoleId ? '邀请嘉宾' : '预览';

  readonly circle = loaded(() => this.groupServer.getCircleDetail(this.expertCircleId).pipe(map(({ data }) => data)));
  doctorList: CircleDoctor[] = [];

  activeTab: 'question' | 'article' = 'question';
  readonly questions = pagedList(
    (page) =>
      this.questionServer
        .getQuestionListByPreview({ circleId: this.expertCircleId, ...page })
        .pipe(map(({ data }) => data?.QAList)),
    someRows,
  );
  /**
   * The sort order is spread after the page, so it would win over fields of the same name there.
   */
  readonly articles = pagedList((page) => {
    const newestFirst = { sortName: 'create_time', sortOrder: 'desc', circleQAType: '2' } as const;
    return this.groupServer
      .getCircleQAList({ expertCircleId: this.expertCircleId, ...page, ...newestFirst })
      .pipe(map(({ data }) => data?.questionArticles?.map(({ article }) => withCover(article))));
  }, someRows);

  constructor() {
    whenPublished('payment:news', () => this.circle.refresh());
  }

  /** Also on the way back: the doctor may have decided, and another page may have sold the membership. */
  ionViewWillEnter() {
    // None of the three waits for another, so a slow list of doctors doesn't hold back the
    // details.
    void this.circle.refresh();
    void this.loadDoctors();
    this.tabChanged();
  }

  /** News of a member opens the community as patients see it; its owner has nothing to join. */
  isOwner({ identity }: ExpertCircle): boolean {
    // `Number` lets an identity that arrives as text match the enum as well.
    return Number(identity) === CircleIdentity.Owner;
  }

  tabChanged() {
    // Loads just the list of the open tab; the other one has its turn when its tab is chosen.
    void (this.activeTab === 'question' ? this.questions : this.articles).refresh();
  }

  /** After every change of the viewer's part in the community, which the lists of communities show as well. */
  async membershipChanged() {
    // Published before the reload, so the other lists hear of the change even when the details
    // can't be loaded again. In that case the page has to show the failure and no longer offer
    // what was just paid for.
    this.events.publish('groupList:update');
    await this.circle.renew();
  }

  async createOrderExpand() {
    // The details must have been loaded before this is called, since the value is taken as
    // present. An outcome other than `free` or `paid` leaves the page as it is.
    const { outcome } = await this.buyMembership(this.circle.value!);
    if (outcome === 'free' || outcome === 'paid') await this.membershipChanged();
  }

  async joinAssistant() {
    const invitation = { circleDoctorRoleId: this.inviteRoleId, circleId: this.expertCircleId };
    const texts = { success: '加入成功', refused: '加入失败', failure: '服务器出错啦~~~', onlySets: true };
    // Without a result the invitation counts as not accepted, and neither the doctors nor the
    // details are loaded again.
    if (!(await this.underLoading(() => this.guestServer.joinAssistant(invitation), texts))) return;
    // The list of doctors is read again because the viewer may now be among them.
    void this.loadDoctors();
    await this.membershipChanged();
  }

  /**
   * Called without a request, this means that the membership has changed. With one, it opens the
   * details in a dialog, but just for a patient who has joined and once the community is loaded. A
   * dialog that closes with a truthy value counts as a change too.
   */
  async infoUpdated(request: { handleName: 'showPreview' } | void) {
    if (!request) return this.membershipChanged();
    const groupInfo = this.circle.value;
    if (!this.isPatient || !groupInfo?.isJoin) return;
    const { isRole } = this;
    if (await this.modalUtils.openDialog(ModalGroupInfoComponent, { groupInfo, isRole }))
      await this.membershipChanged();
  }

  routerDoctor(item: CircleDoctor) {
    return this.appNavCtrl.push('group/group-doctor-viewer', { item });
  }

  more() {
    const { expertCircleId } = this;
    return this.activeTab === 'question'
      ? this.appNavCtrl.push('group/question-list', { expertCircleId })
      : this.appNavCtrl.push('article/article-home', { expertCircleId, hiddenFooter: true, type: 'all' });
  }

  private async loadDoctors() {
    // One large page takes the place of paging: up to 9999 doctors come with a single request.
    const query = { circleId: this.expertCircleId, pageNum: 1, pageSize: 9999 };
    const reply = await this.untilClosed(this.groupServer.getCircleDoctorList(query));
    // Data without a list empties the doctors, while a reply without data keeps the earlier ones
    // and shows a toast. No reply at all passes in silence.
    if (reply?.data) this.doctorList = reply.data.list ?? [];
    else if (reply) await this.toastUtils.showToast('数据异常');
  }
}

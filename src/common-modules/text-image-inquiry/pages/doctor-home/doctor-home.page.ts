/*
 * Brings together a doctor's profile, a few comments and a few inquiries, and leads on to the full
 * lists, the inquiry form and the rating form. Three independent loads fill the page and are
 * started again on each entry, so one can fail without holding up the others. Following or
 * unfollowing changes the loaded profile in place instead of fetching it again.
 */
import { Component, inject } from '@angular/core';
import { whenPublished } from '@core/events/when-published';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupMemberListComponent } from '@shared/components/group-member-list/group-member-list.component';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { CommentItemComponent } from '../../components/comment-item/comment-item.component';
import { DoctorRatesComponent } from '../../components/doctor-rates/doctor-rates.component';
import { InquiryItemComponent } from '../../components/inquiry-item/inquiry-item.component';
import { OwnInquiriesComponent } from '../../components/own-inquiries/own-inquiries.component';
import { ConsultationServer } from '../../consultation.server';
import type { DoctorConsultation, DoctorPage, InquiryDoctorDetail } from '../../inquiry';

/** What an introduction shows of itself until the reader wants it whole. */
const BEGINNING = 50;

/** The doctor `userId` as patients see them: what others say, what they have asked, and where to ask. */
@Component({
  selector: 'doctor-home-page',
  imports: [
    AppSharedModule,
    CommentItemComponent,
    DoctorRatesComponent,
    GroupMemberListComponent,
    InquiryItemComponent,
    OwnInquiriesComponent,
  ],
  templateUrl: './doctor-home.page.html',
  styleUrl: './doctor-home.page.css',
})
export class DoctorHomePage implements ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(ConsultationServer);
  private readonly underLoading = underLoading();

  private readonly userId = this.appNavCtrl.getParams<'text-image-inquiry/doctor-home'>()!.userId;
  /**
   * A reply without `doctorInfo` becomes null, so wherever `doctor.value` is set, its `doctorInfo`
   * is there too. The spread restates the property so that the type knows this as well.
   */
  readonly doctor = loaded(() =>
    this.server
      .doctorPage(this.userId)
      .pipe(map((page) => (page?.doctorInfo ? { ...page, doctorInfo: page.doctorInfo } : null))),
  );
  /**
   * Only a preview of two; `moreComments` opens the whole list.
   */
  readonly comments = loaded(() => this.server.commentList({ userId: this.userId, pageNum: 1, pageSize: 2 }), {
    failure: '',
  });
  /**
   * Likewise a preview, of three inquiries, with the rest behind `moreConsultationList`.
   */
  readonly consultationList = loaded(
    () => this.server.doctorConsultationList({ userId: this.userId, pageNum: 1, pageSize: 3 }),
    { failure: '' },
  );

  /** The introduction is shown whole. */
  showMore = false;

  constructor() {
    // A rating can be sent from a page opened above this one; the event reloads the comments
    // without waiting for the next entry.
    whenPublished('comments:update', () => this.comments.refresh());
  }

  ionViewWillEnter(): void {
    void this.doctor.refresh();
    void this.comments.refresh();
    void this.consultationList.refresh();
  }

  /**
   * 50 characters are not long, 51 are.
   */
  isLong(text: string): boolean {
    return text.length > BEGINNING;
  }

  /**
   * With `showMore` off, a text of 51 characters gives its first 50 followed by the dots; a text
   * of 50 comes back unchanged.
   */
  showIntroduce(text: string): string {
    return this.showMore || !this.isLong(text) ? text : `${text.slice(0, BEGINNING)}......`;
  }

  /**
   * Switches between following and not following. It relies on a loaded doctor, since
   * `doctor.value` is read without a null check.
   */
  async follow(): Promise<void> {
    const { server, userId } = this;
    // Read once before the request, so the call sent and the flag set afterwards rest on the same
    // starting state, even if a reload finishes in between.
    const isFollowed = this.doctor.value!.doctorInfo.followFlag;
    const change = () => (isFollowed ? server.delFollow(userId) : server.followDoctor(userId));
    // On failure the flag keeps its value, and the button goes on offering the same action.
    if (!(await this.underLoading(change, { onlySets: true }))) return;
    // `doctor.value` is read afresh here because a reload during the wait may have put another
    // object in its place; a reference kept from before would then change an object no longer
    // shown.
    this.doctor.value!.doctorInfo.followFlag = !isFollowed;
  }

  routerInquiry({ consultationCircleId: circleId }: InquiryDoctorDetail) {
    return this.appNavCtrl.push('text-image-inquiry/text-image-inquiry-create', { circleId });
  }

  circleSelected({ circleId }: NonNullable<DoctorPage['circleList']>[number]) {
    return this.appNavCtrl.push(`group/group-viewer/${circleId}/patient`);
  }

  /**
   * The row's `id` is the conversation's id. The viewer role goes along because these inquiries
   * are opened from the doctor's public page, not from the patient's own list.
   */
  consultationSelected({ id: conversationId }: DoctorConsultation) {
    return this.appNavCtrl.push('group/question-detail', { conversationId, viewerRole: 'anonymous' });
  }

  moreConsultationList() {
    return this.appNavCtrl.push('text-image-inquiry/text-image-inquiry-list', { userId: this.userId });
  }

  moreComments() {
    return this.appNavCtrl.push('text-image-inquiry/comment-list', { userId: this.userId });
  }

  comment(questionId: Id) {
    return this.appNavCtrl.push('text-image-inquiry/comment-create', { questionId });
  }
}

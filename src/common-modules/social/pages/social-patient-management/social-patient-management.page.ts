/*
 * Lists the patients of one circle, narrowed by a keyword and by tags, together with counts for
 * the whole filter. The filter lives in `postData`, which `search` replaces as a whole and never
 * alters in place; the list reads it anew for each page, and its identity tells whether a reply
 * still belongs to the current filter. The menu hands the same filter on to the page that works on
 * several patients at once.
 */
import { Component, inject } from '@angular/core';
import { TagFilterComponent } from '@common-modules/group/tags/components/tag-filter/tag-filter.component';
import type { TagChoice } from '@common-modules/group/tags/tag';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ModalUtils } from '@core/overlays/modal-utils';
import { PopoverUtils } from '@core/overlays/popover-utils';
import { underLoading } from '@core/overlays/under-loading';
import funnel from '@icons/funnel-outline.svg';
import personAdd from '@icons/person-add.svg';
import personRemove from '@icons/person-remove.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { type MenuEntry, MemberMenuComponent } from '@shared/dialogs/member-menu.component';
import { openPatientRecord } from '@shared/health-record/open-patient-record';
import { pagedList } from '@shared/lists/paged-list';
import { map, tap } from 'rxjs';
import { type CirclePatient, PatientOperation, tagLine } from '../../person';
import { type PatientCounts, type PatientFilter, SocialServer } from '../../social.server';

/**
 * Each entry carries its operation, so the one the menu gives back can be passed on without
 * looking it up by title.
 */
const actions: (MenuEntry & { popType: PatientOperation })[] = [
  { title: '移除患者', popType: PatientOperation.Remove, icon: personRemove, hue: 'hue-rose' },
  { title: '邀请加入社区', popType: PatientOperation.Invite, icon: personAdd, hue: 'hue-green' },
];

/** The patients of a circle, for those who look after them. */
@Component({
  selector: 'social-patient-management-page',
  imports: [AppSharedModule],
  templateUrl: './social-patient-management.page.html',
  styleUrl: './social-patient-management.page.css',
})
export class SocialPatientManagementPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly modalUtils = inject(ModalUtils);
  private readonly popoverUtils = inject(PopoverUtils);
  private readonly server = inject(SocialServer);
  private readonly underLoading = underLoading();
  /**
   * Passes the server's check for the patient on to the shared opener, which is created here among
   * the fields and called later with a patient.
   */
  readonly openRecord = openPatientRecord((patientUserId) => this.server.healthAuthentication(patientUserId));

  readonly tagLine = tagLine;
  readonly funnel = funnel;

  /** Whom the list shows; `search` changes it. */
  postData: PatientFilter & { tagArray: TagChoice[] } = {
    socialCircleId: this.appNavCtrl.getParams<'social/social-patient-management'>()!.socialCircleId,
    keyword: '',
    tagArray: [],
    pageNum: 1,
    pageSize: 30,
  };
  /** Of all whom the filter lets through. */
  counts?: PatientCounts | null;

  readonly patients = pagedList(
    (page) => {
      // Remembers the filter this request was made with. If `search` has put another object in
      // place before the reply comes, the comparison fails and the old counts are not written over
      // the new ones.
      const { postData } = this;
      // `page` is spread last so that it wins: the filter says page 1, but a request for page 3
      // goes out with 3. A reply without data counts as an empty page, which ends the list.
      return this.server.patientList({ ...postData, ...page }).pipe(
        tap((data) => postData === this.postData && (this.counts = data)),
        map((data) => data?.list ?? []),
      );
    },
    { pageSize: 30, end: 'empty page', idOf: ({ userId }: CirclePatient) => userId },
  );

  ionViewWillEnter(): void {
    void this.patients.refresh();
  }

  /**
   * Takes either a keyword or tags and keeps the other as it was.
   */
  async search(change: { keyword: string } | { tagArray: TagChoice[] }): Promise<void> {
    this.postData = { ...this.postData, ...change };
    // Clears the old counts at once, since they belong to the former filter; they stay undefined
    // until the reply comes.
    this.counts = undefined;
    await this.patients.search();
  }

  async openTagFilter(): Promise<void> {
    const { tagArray } = this.postData;
    const chosen = await this.modalUtils.openDialog<TagChoice[]>(TagFilterComponent, { tagArray });
    // Adds to the tags already there: with A and B in the filter and C chosen, it becomes A, B, C.
    // A dialog closed without a choice starts no search.
    if (chosen?.length) await this.search({ tagArray: [...tagArray, ...chosen] });
  }

  async removeTag({ tagId }: TagChoice): Promise<void> {
    // Builds a new array, so the filter that a running request remembers stays as it was. Removing
    // tag 3 from 3 and 5 leaves 5.
    const tagArray = this.postData.tagArray.filter((tag) => tag.tagId !== tagId);
    const texts = { message: '正在删除中，请稍等...', onlyReads: true };
    await this.underLoading(() => this.search({ tagArray }), texts);
  }

  /**
   * The event goes along so that the popover can be placed by the tap. Nothing happens when the
   * menu is closed without a choice.
   */
  async openMenu(event: Event): Promise<void> {
    const options = { event, componentProps: { items: actions } };
    const chosen = await this.popoverUtils.openPopover<(typeof actions)[number]>(MemberMenuComponent, options);
    if (!chosen) return;
    const { popType } = chosen;
    await this.appNavCtrl.push('social/social-circle-patient-operate', { postData: this.postData, popType });
  }

  setTags({ userId: patientUserId, tagList: patientTaglist }: CirclePatient) {
    return this.appNavCtrl.push('group/setting-tag-list', { patientUserId, patientTaglist });
  }
}

/*
 * Lists the patients of all communities and narrows them by name, tags and index values. Those
 * filters stand in `queryName`, `tagArray` and `queryParam`; a handler changes them first and then
 * has `members` load, which reads them. `indexFilters` holds what the dialog edits, whereas
 * `valueFilters` and `queryParam` hold what was applied. `startOver` empties all of them when a
 * patient or the tags change elsewhere.
 */
import { Component, inject } from '@angular/core';
import { whenPublished } from '@core/events/when-published';
import downloadOutline from '@icons/download-outline.svg';
import swapHorizontal from '@icons/swap-horizontal.svg';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { MemberMenuComponent } from '@shared/dialogs/member-menu.component';
import { allRows } from '@shared/lists/all-rows';
import { loaded } from '@shared/loading/loaded';
import { EMPTY, catchError, map, shareReplay, tap } from 'rxjs';
import { GroupServer } from '../../../group.server';
import type { TagChoice } from '../../../tags/tag';
import { MemberFilterComponent } from '../../components/member-filter/member-filter.component';
import { MemberListComponent } from '../../components/member-list/member-list.component';
import { MemberListByDateComponent } from '../../components/member-list-by-date/member-list-by-date.component';
import type { CircleMember, MemberCounts, MemberMenuItem, PatientQuery } from '../../member';
import { MemberServer } from '../../member.server';
import { MembersPage } from '../../members.page';
import { CustomFilterPage } from '../custom-filter/custom-filter.page';
import {
  type AppliedFilter,
  type IndexFilter,
  appliedFilters,
  clearFilter,
  indexFilter,
} from '../custom-filter/index-filter';

type FilterMenuItem = MemberMenuItem<'routerFilter' | 'showTagFilterModal'>;

const filters: FilterMenuItem[] = [
  { id: 1, title: '指标筛选', type: 'routerFilter', icon: swapHorizontal, hue: 'hue-teal' },
  { id: 2, title: '标签筛选', type: 'showTagFilterModal', icon: downloadOutline, hue: 'hue-blue' },
];

/** The patients of all the doctor’s communities. */
@Component({
  selector: 'custom-patient-list-page',
  imports: [AppSharedModule, MemberFilterComponent, MemberListByDateComponent, MemberListComponent],
  templateUrl: './custom-patient-list.page.html',
})
export class CustomPatientListPage extends MembersPage implements ViewWillEnter {
  readonly server = inject(MemberServer);

  /**
   * Without parameters `isCustom` is unset, and the page filters by tags but not by index values.
   */
  private readonly params = this.appNavCtrl.getParams<'group/custom-patient-list'>() ?? {};

  readonly tagArray: TagChoice[] = [];
  queryName = '';
  /** Those that the list is filtered by, whatever the dialog was left with since. */
  valueFilters: AppliedFilter[] = [];
  private queryParam: PatientQuery['queryParam'] = '';
  /** The indexes by which patients can be filtered, with what the doctor has chosen for each. */
  private readonly indexFilters = loaded(
    () =>
      this.server
        .findIndexValueRange({ hospitalId: this.params.hospitalId })
        .pipe(map(({ data }) => (data ?? []).map(indexFilter))),
    { failure: '获取指标失败' },
  );

  /** By id. The list waits for none, and does without them where they do not come. */
  private readonly circleNames = inject(GroupServer)
    .myCircleList()
    .pipe(
      map(({ data }) => [...(data?.ownerCircleList ?? []), ...(data?.expertCircleList ?? [])]),
      map((circles) => new Map(circles.map(({ expertCircleId, name }) => [String(expertCircleId), name]))),
      shareReplay(1),
      catchError(() => EMPTY),
    );

  readonly members = loaded(() => {
    // The name and the index conditions are taken once for each load, so its later pages ask for
    // the same ones as its first.
    const { queryName, queryParam, tagArray } = this;
    let counts: Partial<MemberCounts> | null | undefined;
    // Patient and community together tell rows apart: patient 7 in communities 1 and 2 has the
    // keys "7 1" and "7 2" and keeps both rows.
    const patients = allRows(
      (page) =>
        this.server.findUserListByDoctorIds({ ...page, queryName, queryParam, tagArray }).pipe(
          map(({ data }) => {
            // The counts come from the first page that brings data; later pages do not replace
            // them.
            counts ??= data;
            return data?.users ?? [];
          }),
        ),
      ({ userId, expertCircleId }) => `${userId} ${expertCircleId}`,
    );
    // Names already known are in the rows before these are grouped. Grouping gets a copy of the
    // array, so `all` keeps the server's order.
    return patients.pipe(
      tap((all) => this.nameCommunities(all)),
      map((all) => ({ ...counts, all, groups: this.sortUtils.pinyin([...all], 'patientName') })),
    );
  });

  constructor() {
    super();
    for (const topic of ['member:update', 'member:tagList'] as const) whenPublished(topic, () => this.startOver());
    // No filter is set yet, so this loads the indexes at most; the patients wait for
    // `ionViewWillEnter`.
    this.startOver();
  }

  /**
   * Ionic calls this on each entry, also on the way back from a page above. That is when a list
   * emptied by `startOver` is filled again.
   */
  ionViewWillEnter(): void {
    // Beside the patients: their rows would grow under the finger when the names come later.
    this.circleNames.subscribe();
    void this.members.refresh();
  }

  /**
   * Tags and index values stay set and are sent along with the new name.
   */
  search(queryName: string): void {
    this.queryName = queryName;
    // Whoever was found before must not be taken for an answer to this.
    this.members.forget();
    void this.members.refresh();
  }

  async openFilter(event: Event): Promise<void> {
    // Tags are the one filter here, so the menu between the two is skipped.
    if (!this.params.isCustom) return this.openTagFilter();
    const options = { event, componentProps: { items: filters } };
    const chosen = await this.popoverUtils.openPopover<FilterMenuItem>(MemberMenuComponent, options);
    if (chosen?.type === 'routerFilter') await this.openIndexFilter();
    else if (chosen) await this.openTagFilter();
  }

  async removeValue(value: AppliedFilter): Promise<void> {
    const index = this.indexFilters.value?.find(({ indexId }) => indexId === value.condition.indexId);
    // Clears the rule in the dialog's data, too; otherwise the next `finish` there would apply it
    // again.
    if (index) clearFilter(index);
    // Starts from the applied values and not from `indexFilters`, which may hold edits of a
    // cancelled dialog.
    await this.filterBy(this.valueFilters.filter((other) => other !== value));
  }

  async openMenu(event: Event): Promise<void> {
    const memberData = await this.chooseAction(event);
    if (!memberData) return;
    // Before the first load there are no groups, and the next page gets an empty list.
    const data = this.members.value?.groups ?? [];
    const { type } = memberData;
    if (type === 'exportHealthRecord') await this.appNavCtrl.push('group/member-edit', { memberData, data });
    else await this.appNavCtrl.push('group/whole-member-edit', { data, backPage: 'custom-patient-list', type });
  }

  private nameCommunities(patients: CircleMember[]): void {
    // Runs at once when the names are there, and otherwise later, on rows that may already be
    // shown. After a failed request it does not run, and the next subscription asks again.
    this.circleNames.subscribe((names) => {
      // Both sides are made strings, so an id of 5 finds "5". An unknown community leaves the name
      // undefined.
      for (const patient of patients) patient.circleName = names.get(String(patient.expertCircleId));
    });
  }

  private async openIndexFilter(): Promise<void> {
    // The indexes may still be missing here, as after a failed load. If this attempt brings none
    // either, no dialog opens.
    if (!this.indexFilters.value) await this.indexFilters.renew();
    const filterData = this.indexFilters.value;
    if (!filterData) return;
    const applied = await this.modalUtils.openDialog<{ data: IndexFilter[] }>(CustomFilterPage, { filterData });
    // Cancelled: the applied filters stay, and the list is not loaded again.
    if (!applied) return;
    await this.filterBy(appliedFilters(applied.data));
  }

  private async filterBy(values: AppliedFilter[]): Promise<void> {
    // What is shown and what is sent are set from the same values, before the load that reads
    // them.
    this.valueFilters = values;
    this.queryParam = values.map(({ condition }) => condition);
    await this.members.renew();
  }

  /** Also once a page above this one has changed a patient, who may not fit the filters any more. */
  private startOver(): void {
    // A filtered list would no longer match the emptied filters, so it is dropped. An unfiltered
    // one may stay until the next refresh.
    if (this.queryName || this.queryParam || this.tagArray.length) this.members.forget();
    this.queryName = this.queryParam = '';
    // Emptied in place, because the field is readonly and the tag methods work on this same array.
    this.tagArray.length = 0;
    this.valueFilters = [];
    // The chosen rules go with the indexes: `indexFilter` builds each anew without a rule.
    this.indexFilters.forget();
    if (this.params.isCustom) void this.indexFilters.refresh();
  }
}

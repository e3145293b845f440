import { Component, type OnInit, inject } from '@angular/core';
import { whenPublished } from '@core/events/when-published';
import type { Id } from '@core/http/server-reply';
import { untilClosed } from '@core/navigation/until-closed';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import type { TagChoice } from '../../../tags/tag';
import { MemberFilterComponent } from '../../components/member-filter/member-filter.component';
import { MemberListComponent } from '../../components/member-list/member-list.component';
import { MemberListByDateComponent } from '../../components/member-list-by-date/member-list-by-date.component';
import { MemberMenuComponent } from '../../components/member-menu/member-menu.component';
import type { MemberMenuItem, PatientQuery } from '../../member';
import { MemberServer } from '../../member.server';
import { MembersPage } from '../../members.page';
import { CustomFilterPage } from '../custom-filter/custom-filter.page';
import { type IndexFilter, conditionsOf, indexFilter } from '../custom-filter/index-filter';

const filters: MemberMenuItem[] = [
  { icon: '', title: '指标筛选', type: 'routerFilter', id: 1, show: true },
  { icon: '', title: '标签筛选', type: 'showTagFilterModal', id: 2, show: true },
];

/** The patients of all the doctor’s communities. */
@Component({
  selector: 'custom-patient-list-page',
  imports: [AppSharedModule, MemberFilterComponent, MemberListByDateComponent, MemberListComponent],
  templateUrl: './custom-patient-list.page.html',
})
export class CustomPatientListPage extends MembersPage implements OnInit {
  readonly server = inject(MemberServer);
  readonly toastUtils = inject(ToastUtils);
  private readonly untilClosed = untilClosed();

  private readonly params = this.appNavCtrl.getParams<{ hospitalId?: Id; isCustom?: boolean }>() ?? {};

  readonly tagArray: TagChoice[] = [];
  queryName = '';
  queryParam: PatientQuery['queryParam'] = '';
  /** The indexes by which patients can be filtered, with what the doctor has chosen for each. */
  filterData: IndexFilter[] = [];

  readonly members = loaded(() => {
    const { queryName, queryParam, tagArray } = this;
    // All of them in one page.
    const query = { pageNum: 1, pageSize: 1000, queryName, queryParam, tagArray };
    return this.server.findUserListByDoctorIds(query).pipe(
      map(({ data }) => {
        const all = data?.users ?? [];
        return { ...data, all, groups: this.sortUtils.pinyin([...all], 'patientName') };
      }),
    );
  });

  constructor() {
    super();
    for (const topic of ['member:update', 'member:tagList']) whenPublished(topic, () => this.startOver());
  }

  ngOnInit(): void {
    void this.startOver();
  }

  search(queryName: string): void {
    this.queryName = queryName;
    void this.members.refresh();
  }

  async openFilter(event: Event): Promise<void> {
    if (!this.params.isCustom) return this.openTagFilter();
    const options = { event, componentProps: { items: filters } };
    const chosen = await this.popoverUtils.openPopover<MemberMenuItem>(MemberMenuComponent, options);
    if (chosen?.type === 'routerFilter') await this.openIndexFilter();
    else if (chosen) await this.openTagFilter();
  }

  async openMenu(event: Event): Promise<void> {
    const memberData = await this.chooseAction(event);
    if (!memberData) return;
    const data = this.members.value?.groups ?? [];
    const { type } = memberData;
    if (type === 'exportHealthRecord') await this.appNavCtrl.push('group/member-edit', { memberData, data });
    else await this.appNavCtrl.push('group/whole-member-edit', { data, backPage: 'custom-patient-list', type });
  }

  private async openIndexFilter(): Promise<void> {
    const { filterData } = this;
    const applied = await this.modalUtils.openDialog<{ data: IndexFilter[] }>(CustomFilterPage, { filterData });
    if (!applied) return;
    this.queryParam = conditionsOf(applied.data);
    await this.members.renew();
  }

  /** Without any filter, and with patients as they are by now. */
  private async startOver(): Promise<void> {
    this.queryName = this.queryParam = '';
    this.tagArray.length = 0;
    this.filterData = [];
    void this.members.refresh();
    const { isCustom, hospitalId } = this.params;
    if (!isCustom) return;
    const reply = await this.untilClosed(this.server.findIndexValueRange({ hospitalId }));
    this.filterData = (reply?.data ?? []).map(indexFilter);
  }
}

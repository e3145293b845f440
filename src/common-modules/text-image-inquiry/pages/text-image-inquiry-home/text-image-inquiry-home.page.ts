/*
 * Lets a patient search doctors by keyword and by four filters. Keyword and filter ids live in one
 * `filter` object, which is changed in place and then handed to the paged list for a new search. A
 * filter value comes from a picker dialog or from a department tapped directly; both ways meet in
 * `choose`, so the name shown and the id requested change together. The doctors are loaded once
 * when the page is created, the departments on entry for as long as there are none.
 */
import { Component, type OnInit, type Type, ViewChild, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ModalUtils } from '@core/overlays/modal-utils';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import { AppSharedModule } from '@shared/app-shared.module';
import { GroupMemberListComponent } from '@shared/components/group-member-list/group-member-list.component';
import { TileNamePipe } from '@shared/home/tile-name.pipe';
import { pagedList } from '@shared/lists/paged-list';
import { loaded } from '@shared/loading/loaded';
import { DoctorRatesComponent } from '../../components/doctor-rates/doctor-rates.component';
import {
  ModalAreaListComponent,
  ModalDepartmentListComponent,
  ModalPositionListComponent,
  ModalSortListComponent,
  type PickerChoice,
} from '../../components/filter-picker/filter-pickers';
import { OwnInquiriesComponent } from '../../components/own-inquiries/own-inquiries.component';
import { ConsultationServer } from '../../consultation.server';
import { type DoctorFilter, type FilterItem, type InquiryDoctor, PickerResult } from '../../inquiry';
import { lookOf } from './department-looks';

/** One of the choices above the list. */
interface FilterEntry {
  id: number;
  title: string;
  /** What it sets in the request. */
  valueTitle: 'areaId' | 'departmentId' | 'positionId' | 'sortId';
  /**
   * Name of the chosen item, or empty while this filter is not set.
   */
  valueName: string;
  picker: Type<unknown>;
}

/** Where a patient looks for a doctor to ask. */
@Component({
  selector: 'text-image-inquiry-home-page',
  imports: [AppSharedModule, DoctorRatesComponent, GroupMemberListComponent, OwnInquiriesComponent, TileNamePipe],
  templateUrl: './text-image-inquiry-home.page.html',
  styleUrl: './text-image-inquiry-home.page.css',
})
export class TextImageInquiryHomePage implements OnInit, ViewWillEnter {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(ConsultationServer);
  private readonly modalUtils = inject(ModalUtils);

  /**
   * Optional, because the query has no result before the view is rendered.
   */
  @ViewChild(IonContent) private readonly content?: IonContent;

  /**
   * The array is fixed but its entries are not: `choose` writes `valueName` into them. Each
   * `valueTitle` is also the key under which the id goes into `filter`.
   */
  readonly filterItems: FilterEntry[] = [
    { id: 1, title: '地区', valueTitle: 'areaId', valueName: '', picker: ModalAreaListComponent },
    { id: 2, title: '科室', valueTitle: 'departmentId', valueName: '', picker: ModalDepartmentListComponent },
    { id: 3, title: '职称', valueTitle: 'positionId', valueName: '', picker: ModalPositionListComponent },
    { id: 4, title: '综合排序', valueTitle: 'sortId', valueName: '', picker: ModalSortListComponent },
  ];
  readonly filter: DoctorFilter = { keyword: '' };

  readonly departments = loaded(() => this.server.departmentList({ pageNum: 1, pageSize: 10 }), { failure: '' });
  /**
   * `page` is spread last, so the list's own page number and size win over keys of the same name
   * in the filter.
   */
  readonly doctors = pagedList((page, filter: DoctorFilter) => this.server.consultationSearch({ ...filter, ...page }), {
    query: this.filter,
  });

  readonly lookOf = lookOf;

  /** Once: on the way back from a doctor, the patient goes on where the list was left. */
  ngOnInit(): void {
    void this.doctors.refresh();
  }

  /** They may have failed to come, or the patient has gone on before they came. */
  ionViewWillEnter(): void {
    if (!this.departments.value) void this.departments.refresh();
  }

  /**
   * With the keyword 肝 this reads 没有找到 " 肝 " 的相关数据. An empty keyword makes the `&&` yield an empty
   * string, which leaves 没有找到相关数据.
   */
  get nothingFound(): string {
    const { keyword } = this.filter;
    return `没有找到${keyword && ` " ${keyword} " 的`}相关数据`;
  }

  searchFor(keyword: string): void {
    this.filter.keyword = keyword;
    this.initConsultationSearch();
  }

  /**
   * Uses the same entry as the department picker, so the filter above the list shows the name too.
   * The `!` holds as long as `filterItems` has an entry for departmentId.
   */
  departmentSelected(department: FilterItem): void {
    this.choose(
      this.filterItems.find(({ valueTitle }) => valueTitle === 'departmentId')!,
      department,
    );
  }

  /**
   * A dialog ends in one of three ways: Refuse clears the filter, a choice with an item sets it,
   * and a close without a result leaves filter and list as they are.
   */
  async filterSelected(entry: FilterEntry): Promise<void> {
    const choice = await this.modalUtils.openDialog<PickerChoice>(entry.picker);
    if (choice === PickerResult.Refuse) this.choose(entry);
    else if (choice) this.choose(entry, choice.item);
  }

  doctorSelected({ userId }: InquiryDoctor) {
    return this.appNavCtrl.push('text-image-inquiry/doctor-home', { userId });
  }

  /** Without an item the filter is cleared. */
  private choose(entry: FilterEntry, item?: FilterItem): void {
    entry.valueName = item?.name ?? '';
    // Undefined replaces an earlier id, so a cleared filter does not linger in the next request.
    this.filter[entry.valueTitle] = item?.id;
    this.initConsultationSearch();
  }

  /**
   * The filter has to be changed before this is called, since it is read here. The scroll takes
   * 100 ms and brings the reader back to the top, where the new results begin.
   */
  private initConsultationSearch(): void {
    void this.doctors.search(this.filter);
    void this.content?.scrollToTop(100);
  }
}

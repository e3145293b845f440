import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { TwoLevelListComponent } from '@shared/lists/two-level-list.component';
import { loaded } from '@shared/loading/loaded';
import { type Observable, map, tap } from 'rxjs';
import { CampusEntry, registrationContext } from '../../campuses';
import { dayWindow } from '../../gateway-values';
import { carriedOut } from '../../his-answers';
import { HisGatewayServer } from '../../his-gateway.server';
import type { HisDepartment, HisGatewayResult } from '../../his-records';
import { type DepartmentGroup, departmentGroups, groupsWith } from './department-groups';

const failure = '服务器出错啦~';

/** The departments of the chosen campus that hold clinics today, or in the days to come. */
@Component({
  selector: 'outpatient-departments-page',
  imports: [AppSharedModule, TwoLevelListComponent],
  templateUrl: './outpatient-departments.page.html',
})
export class OutpatientDepartmentsPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly toastUtils = inject(ToastUtils);
  private readonly registrationServer = inject(HisGatewayServer);

  private readonly entry = registrationContext.ENTRY;
  private readonly hospitalCode = registrationContext.HOSPITAL;
  readonly departments = loaded(() => this.load().pipe(tap((groups) => this.show(groups))), { failure });

  /** All groups, or what a search has found. */
  showList: DepartmentGroup[] = [];
  selected?: DepartmentGroup;

  ionViewWillEnter(): void {
    if (!this.departments.value) void this.departments.refresh();
  }

  search(text: string): void {
    this.show(groupsWith(this.departments.value ?? [], text));
  }

  open({ ksdm, ksmc }: HisDepartment) {
    return this.appNavCtrl.push('internet-hospital/outpatient-doctors', { ksdm, ksmc });
  }

  private show(groups: DepartmentGroup[]): void {
    this.showList = groups;
    this.selected = groups[0];
  }

  private load(): Observable<DepartmentGroup[]> {
    const { registrationServer, hospitalCode } = this;
    const list =
      this.entry === CampusEntry.SameDay
        ? registrationServer.getCzdbksxx(hospitalCode).pipe(map((data) => carriedOut(unexplained(data)).czdbksxxs))
        : registrationServer.getCzksxx(dayWindow(15), hospitalCode).pipe(map((data) => this.orNone(data)?.czksxxs));
    return list.pipe(map((departments) => departmentGroups(departments ?? [])));
  }

  /** Refused for the days to come, there are no clinics; for today, the user may try again. */
  private orNone<T extends HisGatewayResult>(answer: T | null): T | null {
    if (answer && !answer.success) void this.toastUtils.showToast(failure);
    return answer?.success ? answer : null;
  }
}

/** The hospital's own words would not help a patient here. */
const unexplained = <T extends HisGatewayResult>(answer: T | null): T | null => answer && { ...answer, message: null };

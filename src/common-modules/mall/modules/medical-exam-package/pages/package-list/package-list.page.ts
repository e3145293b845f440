/*
 * Lists the examination packages page by page and opens the one that is chosen. The sort bar's
 * option becomes part of the list's query, which is merged with the page data into one flat
 * request.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import {
  type FilterOption,
  FiltersSortBarComponent,
} from '@shared/components/filters-sort-bar/filters-sort-bar.component';
import { pagedList } from '@shared/lists/paged-list';
import {
  type ExamPackageSummary,
  MedicalExamPackageServerApis,
  type PackageSort,
} from '../../medical-exam-package.server';

@Component({
  selector: 'package-list-page',
  imports: [AppSharedModule, FiltersSortBarComponent],
  templateUrl: './package-list.page.html',
})
export class PackageListPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(MedicalExamPackageServerApis);

  /**
   * The query starts empty, so the first load names no sorting.
   */
  readonly packages = pagedList((page, sort: PackageSort) => this.server.findCommodityPackage({ ...page, ...sort }), {
    query: {},
  });

  ionViewWillEnter(): void {
    void this.packages.refresh();
  }

  /** The server wants the field under the name of the direction. */
  sort({ name, orderBy }: FilterOption): void {
    // A name "price" with the direction "desc" would become `{ desc: 'price' }`. An option without
    // a direction sends an empty query, which drops the earlier sorting.
    void this.packages.search(orderBy ? { [orderBy]: name } : {});
  }

  open({ id }: ExamPackageSummary): void {
    void this.appNavCtrl.push('mall/medical-exam-package/package-detail', { id });
  }
}

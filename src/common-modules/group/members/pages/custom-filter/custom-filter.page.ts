import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** Filters patients by their lab values. Opened as a dialog. */
@Component({
  selector: 'custom-filter-page',
  imports: [AppSharedModule],
  templateUrl: './custom-filter.page.html',
})
export class CustomFilterPage {}

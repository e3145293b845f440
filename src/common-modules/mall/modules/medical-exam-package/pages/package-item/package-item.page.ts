/*
 * Lists the examinations it was opened with, grouped by category, and loads nothing itself. Each
 * item shows its description, or its content where the description is empty.
 */
import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';

/** The examinations of a package or an order, and what each is good for. */
@Component({
  selector: 'package-item-page',
  imports: [AppSharedModule],
  template: `
    <ion-header heading="体检项目" />

    <ion-content>
      @for (category of packageItems; track $index) {
        <h2 class="section-title">{{ category.categoryName }}</h2>
        <ion-list class="card">
          @for (item of category.examinationList; track $index) {
            <ion-item>
              <ion-label>
                <h3>{{ item.name }}</h3>
                <p [innerHTML]="item.description || item.content || '' | textToHtml"></p>
              </ion-label>
            </ion-item>
          }
        </ion-list>
      }
    </ion-content>
  `,
})
export class PackageItemPage {
  /**
   * Read once, when the page is created. Opened without params, the page gets an empty list and
   * shows just its heading, so it needs no guard for that.
   */
  readonly packageItems =
    inject(AppNavController).getParams<'mall/medical-exam-package/package-item'>()?.packageItems ?? [];
}

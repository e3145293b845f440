/*
 * Puts the shared building blocks of home pages together on one page. The fields are the data for
 * the template, and tell turns whatever an event carries into JSON text for a toast.
 */
import { Component, inject } from '@angular/core';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { InformationListComponent } from '@shared/components/information-list/information-list.component';
import { ArticleStripComponent } from '@shared/home/article-strip.component';
import type { LauncherTile } from '@shared/home/launcher';
import { LauncherTilesComponent } from '@shared/home/launcher-tiles.component';
import { LabDiagnosisComponent } from '@shared/lab-diagnosis/lab-diagnosis.component';
import { SlidesComponent } from '@shared/slides/slides.component';
import * as samples from './samples';

/** What the homes are made of, with sample data. What a piece tells its page is shown as a toast. */
@Component({
  selector: 'demo-home-kit-page',
  imports: [
    AppSharedModule,
    ArticleStripComponent,
    InformationListComponent,
    LabDiagnosisComponent,
    LauncherTilesComponent,
    SlidesComponent,
  ],
  templateUrl: './demo-home-kit.page.html',
})
export class DemoHomeKitPage {
  private readonly toastUtils = inject(ToastUtils);

  /**
   * A template reaches only members of its class, so the imported namespace has to become a field.
   */
  readonly samples = samples;
  readonly slides = ['assets/imgs/banner/banner-1.png', 'assets/imgs/banner/banner-2.png'];
  readonly tiles: LauncherTile[] = [
    { key: 'health-record', text: '健康档案' },
    { key: 'internet-hospital-home', text: '互联网医院', isNew: true },
  ];
  /**
   * The exclamation mark only quiets the compiler: with an empty list, this would be undefined.
   */
  label = samples.labels[0]!;

  /**
   * Suits plain data: JSON.stringify drops functions and undefined properties, and throws on
   * circular references.
   */
  tell(event: unknown) {
    void this.toastUtils.showToast(JSON.stringify(event));
  }
}

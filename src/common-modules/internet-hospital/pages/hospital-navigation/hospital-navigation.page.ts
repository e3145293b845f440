import { Component, inject } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { settings } from '@core/environment/settings';
import { AppSharedModule } from '@shared/app-shared.module';

/** The hospital's own indoor navigation, an outside web page, inside the app. */
@Component({
  selector: 'hospital-navigation-page',
  imports: [AppSharedModule],
  templateUrl: './hospital-navigation.page.html',
})
export class HospitalNavigationPage {
  static readonly HOSPITAL_INDEX_URL = settings.hospitalIndexUrl;

  /** A fixed setting of the build, so nothing from outside can change what is framed. */
  readonly iframeUrl = inject(DomSanitizer).bypassSecurityTrustResourceUrl(HospitalNavigationPage.HOSPITAL_INDEX_URL);
}

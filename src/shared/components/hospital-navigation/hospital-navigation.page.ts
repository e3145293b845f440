/*
 * Shows the web page at the configured address within an app page that has its own header.
 */
import { Component, inject } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { settings } from '@core/environment/settings';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { AppBackButtonComponent } from '@shared/components/app-back-button/app-back-button.component';

/** The hospital's own indoor navigation, an outside web page, inside the app. */
@Component({
  selector: 'hospital-navigation-page',
  imports: [AppBackButtonComponent, IonButtons, IonContent, IonHeader, IonTitle, IonToolbar],
  templateUrl: './hospital-navigation.page.html',
  styleUrl: './hospital-navigation.page.css',
})
export class HospitalNavigationPage {
  static readonly HOSPITAL_INDEX_URL = settings.hospitalIndexUrl;

  /**
   * Angular refuses a plain string as a frame's address, and this call skips that check, so the
   * address has to come from the settings and not from input. As a field it stays the same object
   * for the page's whole life.
   */
  readonly iframeUrl = inject(DomSanitizer).bypassSecurityTrustResourceUrl(HospitalNavigationPage.HOSPITAL_INDEX_URL);
}

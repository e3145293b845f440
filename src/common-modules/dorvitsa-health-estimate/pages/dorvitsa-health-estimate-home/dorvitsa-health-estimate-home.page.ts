import { Component } from '@angular/core';
import { IonBackButton } from '@ionic/angular/ion-back-button';
import { AppSharedModule } from '@shared/app-shared.module';

/** Keeps the place of the client's health assessment. */
@Component({
  selector: 'dorvitsa-health-estimate-home-page',
  imports: [AppSharedModule, IonBackButton],
  templateUrl: './dorvitsa-health-estimate-home.page.html',
})
export class DorvitsaHealthEstimateHomePage {}

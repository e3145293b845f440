import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { IonBackButton } from '@ionic/angular/ion-back-button';
import { AppSharedModule } from '@shared/app-shared.module';

/** Keeps the place of the client's health assessment. */
@Component({
  selector: 'dorvitsa-health-estimate-home-page',
  imports: [AppSharedModule, IonBackButton],
  templateUrl: './dorvitsa-health-estimate-home.page.html',
})
export class DorvitsaHealthEstimateHomePage {
  /** The framework's own back button looks for the framework's own outlet, and this app has another one. */
  readonly appNavCtrl = inject(AppNavController);
}

import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';

/** The arrow at the start of a page's toolbar, which an `ion-header` with a `heading` brings along. */
@Component({
  selector: 'app-back-button',
  imports: [IonButton, IonIcon],
  templateUrl: './app-back-button.component.html',
})
export class AppBackButtonComponent {
  readonly appNavCtrl = inject(AppNavController);

  onClick(): void {
    this.appNavCtrl.goBack();
  }
}

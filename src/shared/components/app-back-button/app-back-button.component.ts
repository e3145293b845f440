import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';

@Component({
  selector: 'app-back-button',
  imports: [IonButton, IonIcon],
  template:
    '<ion-button (click)="onClick()" aria-label="返回"><ion-icon slot="icon-only" name="arrow-back" /></ion-button>',
})
export class AppBackButtonComponent {
  private readonly appNavCtrl = inject(AppNavController);

  onClick(): void {
    this.appNavCtrl.pop();
  }
}

import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { IonButton, IonIcon } from '@ionic/angular';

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

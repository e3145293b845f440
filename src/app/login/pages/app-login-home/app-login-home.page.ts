import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';

@Component({
  selector: 'app-login-home-page',
  imports: [IonContent],
  template: '<ion-content class="ion-padding"><h1>欢迎来到Vandrel</h1></ion-content>',
})
export class AppLoginHomePage {}

import { Component } from '@angular/core';
import { IonNav } from '@ionic/angular/ion-nav';
import { AppLoginHomePage } from '../app-login-home/app-login-home.page';

/** The login dialog's frame: a page stack of its own. */
@Component({
  selector: 'app-login-root-page',
  imports: [IonNav],
  template: '<ion-nav [root]="homePage" />',
})
export class AppLoginRootPage {
  readonly homePage = AppLoginHomePage;
}

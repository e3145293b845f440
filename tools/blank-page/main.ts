/** An app of one empty page, made of the same frameworks: what `npm run bench` compares this app with. */
import { Component, provideZoneChangeDetection } from '@angular/core';
import { bootstrapApplication } from '@angular/platform-browser';
import { provideRouter, withHashLocation } from '@angular/router';
import { provideIonicAngular } from '@ionic/angular/provide';
import { IonApp } from '@ionic/angular/ion-app';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';

/**
 * The template can use just the elements whose classes stand in imports, so one more Ionic element
 * here needs its class there, too.
 */
@Component({
  selector: 'blank-page',
  imports: [IonContent, IonHeader, IonTitle, IonToolbar],
  template: `
    <ion-header>
      <ion-toolbar><ion-title>空白页</ion-title></ion-toolbar>
    </ion-header>
    <ion-content>没有内容</ion-content>
  `,
})
class BlankPage {}

/**
 * The outlet has nothing of its own to show: the router puts the page for the current address
 * beside it, which is BlankPage for the empty path.
 */
@Component({
  selector: 'app-root',
  imports: [IonApp, IonRouterOutlet],
  template: '<ion-app><ion-router-outlet /></ion-app>',
})
class AppComponent {}

// The route is read from behind the # of the address, so the folder that serves the app plays no
// part. Without a fixed mode Ionic would choose its look by the device.
void bootstrapApplication(AppComponent, {
  providers: [
    provideZoneChangeDetection(),
    provideIonicAngular({ mode: 'ios' }),
    provideRouter([{ path: '', component: BlankPage }], withHashLocation()),
  ],
});

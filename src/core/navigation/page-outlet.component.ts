import { Component, ViewChild, ViewContainerRef } from '@angular/core';
import { IonRouterOutlet } from '@ionic-parts/directives/navigation/router-outlet';
import { defineCustomElement } from '@ionic/core/components/ion-router-outlet.js';

defineCustomElement();

/**
 * The place in which pages open. The screen framework's own does the same, but its file leads to every piece that the
 * framework has for Angular: as soon as one page has a field, the fields and the forms package load with the first screen.
 */
@Component({
  selector: 'ion-router-outlet',
  template: '<ng-container #outletContent />',
})
export class PageOutletComponent extends IonRouterOutlet {
  @ViewChild('outletContent', { read: ViewContainerRef, static: true }) override outletContent!: ViewContainerRef;
}

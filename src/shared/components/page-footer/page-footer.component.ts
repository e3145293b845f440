import { Component, EventEmitter, Input, Output } from '@angular/core';
import { RelativeInUseComponent } from '@core/login/relative-in-use.component';
import { IonButton } from '@ionic/angular/ion-button';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { defineCustomElement } from '@ionic/core/components/ion-footer.js';

defineCustomElement();

/**
 * The one thing to do on a page, kept in sight while the page scrolls:
 *
 *     <ion-footer button="保存" [disabled]="!address.isReady" (choose)="save()" />
 */
@Component({
  selector: 'ion-footer[button]',
  imports: [RelativeInUseComponent, IonButton, IonToolbar],
  template: `
    <relative-in-use />
    <ion-toolbar>
      <ion-button expand="block" class="main-button" [disabled]="disabled" (click)="choose.emit()">
        {{ button }}
      </ion-button>
    </ion-toolbar>
  `,
})
export class PageFooterComponent {
  @Input({ required: true }) button!: string;
  @Input() disabled = false;
  @Output() readonly choose = new EventEmitter<void>();
}

import { Component, Input, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';

/** One picture on a screen of its own; opened as a modal. */
@Component({
  selector: 'picture-viewer-popover-component',
  imports: [IonButton, IonButtons, IonContent, IonHeader, IonIcon, IonTitle, IonToolbar],
  templateUrl: './picture-viewer-popover.component.html',
  styleUrl: './picture-viewer-popover.component.css',
})
export class PictureViewerPopoverComponent {
  private readonly dialog = inject(IonModalToken);

  @Input() picSrc?: string;

  close(): void {
    void this.dialog.dismiss();
  }
}

import { Component, Input, inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppSharedModule } from '@shared/app-shared.module';

/** One picture on a screen of its own; opened as a modal. */
@Component({
  selector: 'picture-viewer-popover-component',
  imports: [AppSharedModule],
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

import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { ModalController } from '@core/overlays/modal-controller';
import { PictureViewerPopoverComponent } from '@shared/components/picture-viewer-popover/picture-viewer-popover.component';

/** Pictures as small squares; a tap enlarges one. It works on the page's own list, which a removal shortens. */
@Component({
  selector: 'picture-viewer-component',
  imports: [IonIcon],
  templateUrl: './picture-viewer.component.html',
  styleUrl: './picture-viewer.component.css',
})
export class PictureViewerComponent {
  private readonly modalController = inject(ModalController);

  @Input() srcList?: string[] = [];
  @Input() showRemoveButton = false;
  /** Position of a picture that is about to leave the list. */
  @Output() readonly itemRemoveHandler = new EventEmitter<number>();

  private isViewerOpen = false;

  async openViewer(position = 0): Promise<void> {
    if (this.isViewerOpen) return;
    this.isViewerOpen = true;
    const modal = await this.modalController.create({
      component: PictureViewerPopoverComponent,
      componentProps: { picSrc: this.srcList?.[position] },
    });
    await modal.present();
    void modal.onDidDismiss().then(() => (this.isViewerOpen = false));
  }

  removeItem(position: number): void {
    this.itemRemoveHandler.emit(position);
    this.srcList?.splice(position, 1);
  }
}

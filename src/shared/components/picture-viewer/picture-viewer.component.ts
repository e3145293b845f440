import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import { ModalUtils } from '@core/overlays/modal-utils';
import { coverLatestTap } from '@core/overlays/second-tap';
import { IonIcon } from '@ionic/angular/ion-icon';
import { PictureViewerPopoverComponent } from '@shared/components/picture-viewer-popover/picture-viewer-popover.component';

/** Pictures as small squares; a tap enlarges one. It works on the page's own list, which a removal shortens. */
@Component({
  selector: 'picture-viewer-component',
  imports: [IonIcon],
  host: { '[class.removable]': 'showRemoveButton' },
  templateUrl: './picture-viewer.component.html',
  styleUrl: './picture-viewer.component.css',
})
export class PictureViewerComponent {
  private readonly modalUtils = inject(ModalUtils);

  @Input() srcList?: string[] = [];
  @Input() showRemoveButton = false;
  /** Position of a picture that is about to leave the list. */
  @Output() readonly itemRemoveHandler = new EventEmitter<number>();

  openViewer(position = 0): void {
    void this.modalUtils.openDialog(PictureViewerPopoverComponent, { picSrc: this.srcList?.[position] });
  }

  removeItem(position: number): void {
    this.itemRemoveHandler.emit(position);
    this.srcList?.splice(position, 1);
    // The next one takes over its place, and its cross.
    coverLatestTap();
  }
}

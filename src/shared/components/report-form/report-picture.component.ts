/*
 * Wraps the single address in a list for the picture viewer, and the button opens that same viewer
 * through the template reference; without an argument the position is 0, the only picture. With no
 * picture the host holds just Angular's comment nodes, which `:empty` ignores, so it takes no
 * space.
 */
import { Component, Input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { PictureViewerComponent } from '@shared/components/picture-viewer/picture-viewer.component';

/** The photograph of a lab sheet, small, to be enlarged. Shows nothing where there is none. */
@Component({
  selector: 'report-picture',
  imports: [IonButton, PictureViewerComponent],
  template: `
    @if (src) {
      <picture-viewer-component #viewer [srcList]="[src]" />
      <ion-button fill="clear" (click)="viewer.openViewer()">查看原图</ion-button>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      gap: var(--gap-small) var(--gap);
      align-items: center;
      justify-content: space-between;
    }
    :host:empty {
      display: none;
    }
    picture-viewer-component {
      grid-template-columns: 88px;
    }
    ion-button {
      min-height: 44px;
      margin: 0;
    }
  `,
})
export class ReportPictureComponent {
  /**
   * Null, undefined and an empty string all count as no picture.
   */
  @Input() src?: string | null;
}

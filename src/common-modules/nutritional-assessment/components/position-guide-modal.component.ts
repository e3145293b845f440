/*
 * Shows one picture of a place on the body in a dialog, chosen by a number that the opener passes
 * in. The number picks an entry of a fixed list, whose name becomes the heading and whose picture
 * the file to load.
 */
import { Component, Input } from '@angular/core';
import { DialogCardComponent } from '@shared/dialogs/dialog-card.component';

/**
 * The order is the numbering: 1 is the first entry, so moving one changes what its number shows.
 */
const positions = [
  { name: '眉骨', picture: 'eyebrow-bone' },
  { name: '太阳穴', picture: 'temporal-part' },
  { name: '锁骨', picture: 'collarbone' },
  { name: '肩部', picture: 'shoulder-bone' },
  { name: '虎口', picture: 'interosseous-muscle' },
  { name: '肩胛骨', picture: 'scapula' },
  { name: '小腿', picture: 'leg' },
];

/** Shows where on the body to look or feel. A tap closes it. */
@Component({
  selector: 'position-guide-modal',
  imports: [DialogCardComponent],
  template: `
    <dialog-card #card [header]="position?.name ?? ''">
      @if (position) {
        <button type="button" aria-label="关闭图片" (click)="card.close()">
          <img [src]="'assets/imgs/evaluate/position/' + position.picture + '.svg'" [alt]="position.name" />
        </button>
      }
    </dialog-card>
  `,
  styles: `
    img {
      display: block;
      width: 100%;
    }
  `,
})
export class PositionGuideModal {
  /** From 1. There is no picture of any other. */
  @Input() positionType = 0;

  get position(): (typeof positions)[number] | undefined {
    // 1 reads index 0 and 7 reads index 6; 0 or NaN finds nothing, and the dialog stays without
    // heading and picture.
    return positions[this.positionType - 1];
  }
}

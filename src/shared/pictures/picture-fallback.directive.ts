import { Directive, Input } from '@angular/core';

/**
 * Shows another picture where there is none, or where it cannot be loaded:
 *
 *     <img [src]="circle.faceUrl" fallback="assets/imgs/default-diagram.png" alt="" />
 */
@Directive({
  selector: 'img[fallback]',
  host: { '[src]': 'address && !failed ? address : fallback', '(error)': 'failed = true' },
})
export class PictureFallbackDirective {
  @Input({ required: true }) fallback!: string;

  @Input() set src(address: string | null | undefined) {
    this.address = address;
    this.failed = false;
  }

  address?: string | null;
  failed = false;
}

import { NgTemplateOutlet } from '@angular/common';
import { Component, EventEmitter, Input, Output, booleanAttribute } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { PictureViewerComponent } from '@shared/components/picture-viewer/picture-viewer.component';
import { AvatarPickerDirective, ImagePickerDirective } from './image-picker.directive';

/**
 * The pictures that go with a question, an opinion or an article. The user adds them one by one, looks at them, and
 * takes them away again:
 *
 *     <pictures-to-send [limit]="9" [(pictures)]="form.images" />
 *
 * Every change gives the page another list; the one it passed stays as it was.
 */
@Component({
  selector: 'pictures-to-send',
  imports: [AvatarPickerDirective, IonIcon, ImagePickerDirective, NgTemplateOutlet, PictureViewerComponent],
  template: `
    <picture-viewer-component
      [class.strip]="strip"
      [srcList]="own"
      [showRemoveButton]="true"
      (itemRemoveHandler)="remove($event)"
    >
      @if (own.length >= limit) {
        <!-- No more of them. -->
      } @else if (small) {
        <button type="button" aria-label="添加图片" appAvatarPicker (uploadFinish)="add($event)">
          <ng-container [ngTemplateOutlet]="plus" />
        </button>
      } @else {
        <button type="button" aria-label="添加图片" appImagePicker (uploadFinish)="add($event)">
          <ng-container [ngTemplateOutlet]="plus" />
        </button>
      }
    </picture-viewer-component>
    <ng-template #plus><ion-icon name="add" aria-hidden="true" /></ng-template>
  `,
  styles: `
    /* The marks reach above their pictures. */
    :host {
      display: block;
      padding-top: 12px;
    }
    button {
      display: grid;
      place-items: center;
      aspect-ratio: 1;
      border: 1px dashed var(--text-muted);
      border-radius: var(--radius-small);
      color: var(--text-muted);
      font-size: 28px;
    }
  `,
})
export class PicturesToSendComponent {
  @Input() limit = Infinity;
  /** Has the user cut out small squares, as for an avatar. */
  @Input() small = false;
  /** All in one row, which scrolls: beside a conversation that must stay in sight. */
  @Input({ transform: booleanAttribute }) strip = false;
  @Input() set pictures(addresses: readonly string[] | null | undefined) {
    this.own = [...(addresses ?? [])];
  }
  @Output() readonly picturesChange = new EventEmitter<string[]>();

  own: string[] = [];

  add(addresses: string[]): void {
    this.change([...this.own, ...addresses].slice(0, this.limit));
  }

  remove(position: number): void {
    this.change(this.own.filter((_, index) => index !== position));
  }

  private change(pictures: string[]): void {
    this.own = pictures;
    this.picturesChange.emit([...pictures]);
  }
}

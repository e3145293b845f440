import { Component, EventEmitter, Input, Output } from '@angular/core';
import eyeOutline from '@icons/eye-outline.svg';
import { EmptyStateComponent } from '@shared/components/empty-state/empty-state.component';
import { DrawnIconDirective } from '@shared/pictures/drawn-icon.directive';
import { PictureFallbackDirective } from '@shared/pictures/picture-fallback.directive';

/** An article, official notice or advertisement, as the server lists it. */
export interface InformationItem {
  id: number;
  title: string;
  /** Base address of the picture; the server adds sizes to it. */
  images?: string;
  author?: string;
  /** "广告" or "官方通知"; anything else is an ordinary article. */
  type?: string;
  readNumber?: number;
}

@Component({
  selector: 'information-list-component',
  imports: [DrawnIconDirective, EmptyStateComponent, PictureFallbackDirective],
  templateUrl: './information-list.component.html',
  styleUrl: './information-list.component.css',
})
export class InformationListComponent {
  readonly eyeOutline = eyeOutline;

  @Input() informationList?: readonly InformationItem[] = [];
  @Output() readonly selected = new EventEmitter<InformationItem>();

  informationItemSelected(item: InformationItem): void {
    this.selected.emit(item);
  }
}

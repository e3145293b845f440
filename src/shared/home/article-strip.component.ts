import { Component, EventEmitter, Input, Output } from '@angular/core';
import {
  type InformationItem,
  InformationListComponent,
} from '@shared/components/information-list/information-list.component';
import { type InformationLabel, LabelListComponent } from '@shared/components/label-list/label-list.component';

/** The popular articles at the foot of a home: the labels, and the articles of the current one. */
@Component({
  selector: 'article-strip-component',
  imports: [LabelListComponent, InformationListComponent],
  templateUrl: './article-strip.component.html',
  styleUrl: './article-strip.component.css',
})
export class ArticleStripComponent {
  /** The first articles are still on their way. */
  @Input() loading = false;
  @Input({ required: true }) labelList: InformationLabel[] = [];
  @Input({ required: true }) currentLabel: Partial<InformationLabel> = {};
  @Input({ required: true }) informationList: InformationItem[] = [];
  @Output() readonly labelSelected = new EventEmitter<InformationLabel>();
  @Output() readonly informationSelected = new EventEmitter<InformationItem>();
}

/*
 * Lists the articles under one label at a time. Entering loads the labels, the first label starts
 * the search, and each later choice starts another through the same `labelSelected`. The chosen
 * item is passed on to the detail page.
 */
import { Component, type OnInit, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import {
  type InformationItem,
  InformationListComponent,
} from '@shared/components/information-list/information-list.component';
import { type InformationLabel, LabelListComponent } from '@shared/components/label-list/label-list.component';
import { pagedList } from '@shared/lists/paged-list';
import { loaded } from '@shared/loading/loaded';
import { tap } from 'rxjs';
import { InformationServer } from '../../information.server';

/** All articles of the platform, by their labels. */
@Component({
  selector: 'information-home-page',
  imports: [AppSharedModule, InformationListComponent, LabelListComponent],
  templateUrl: './information-home.page.html',
  styles: `
    label-list-component {
      padding: 0 var(--gap);
    }
    .card {
      padding-block: 4px;
    }
  `,
})
export class InformationHomePage implements OnInit {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly infoServer = inject(InformationServer);

  current?: InformationLabel;

  /**
   * An empty label list gives undefined here, and the search then runs without a label. `articles`
   * is declared further down, which works because this callback runs only after `ngOnInit` has
   * asked for the labels.
   */
  readonly labels = loaded(() => this.infoServer.labelList().pipe(tap(([first]) => this.labelSelected(first))));
  readonly articles = pagedList(
    ({ pageNum, pageSize }, labelId?: InformationLabel['labelId']) => this.infoServer.list(labelId, pageNum, pageSize),
    { end: 'empty page' },
  );

  ngOnInit(): void {
    void this.labels.refresh();
  }

  /**
   * `current` and the list change together; setting `current` alone would leave the articles of
   * the former label.
   */
  labelSelected(label: InformationLabel | undefined): void {
    this.current = label;
    void this.articles.search(label?.labelId);
  }

  /**
   * The whole item travels along, though the detail page takes only its `id`.
   */
  itemSelected(item: InformationItem) {
    return this.appNavCtrl.push('information/information-detail', { item });
  }
}

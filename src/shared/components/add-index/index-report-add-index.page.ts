import { Component, Input, inject } from '@angular/core';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppSharedModule } from '@shared/app-shared.module';
import { type IndexInput, IndexInputRowComponent } from '@shared/components/index-input-row/index-input-row.component';
import { matchesName } from '@shared/text/matches-name';

/** The indexes that the user has given a value. */
export interface AddedIndexes<T> {
  indexList: T[];
}

/**
 * Offers the indexes that a lab sheet does not show yet. It writes into what it is given, so it gets copies:
 *
 *     const added = await this.modalUtils.openDialog<AddedIndexes<Row>>(IndexReportAddIndexPage, { indexList });
 */
@Component({
  selector: 'report-update-add-index-page',
  imports: [AppSharedModule, IndexInputRowComponent],
  templateUrl: './index-report-add-index.page.html',
})
export class IndexReportAddIndexPage<T extends IndexInput> {
  private readonly dialog = inject(IonModalToken);

  @Input() indexList: T[] = [];
  searchString = '';

  isFound({ indexName }: T): boolean {
    return matchesName(indexName, this.searchString);
  }

  get isNothingFound(): boolean {
    return !!this.indexList.length && !this.indexList.some((index) => this.isFound(index));
  }

  closeWithoutSaving(): void {
    void this.dialog.dismiss();
  }

  closeAndSave(): void {
    const added: AddedIndexes<T> = { indexList: this.indexList.filter(({ indexValue }) => (indexValue ?? '') !== '') };
    void this.dialog.dismiss(added);
  }
}

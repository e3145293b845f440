/*
 * Lets the user tick examinations to add to a package. The list is loaded on init, for the items
 * of the base packages; each item is then ticked if it was chosen before. The ticks live on the
 * loaded items themselves, so counting and confirming read the same objects that the list shows.
 * Confirming closes the dialog with the ticked items, closing it passes nothing back.
 */
import { Component, Input, type OnInit, inject } from '@angular/core';
import { ModalUtils } from '@core/overlays/modal-utils';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppSharedModule } from '@shared/app-shared.module';
import { TwoLevelListComponent } from '@shared/lists/two-level-list.component';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { type ExamItem, type ExamItemCategory, detailIds, itemsIn } from '../../exam-items';
import { MedicalExamPackageServerApis } from '../../medical-exam-package.server';
import { ItemPurposeDialogComponent } from './item-purpose-dialog.component';

/**
 * The tick is laid over the server's item and is not part of what the server sends.
 */
type Choosable = ExamItem & { checked?: boolean };

/**
 * A dialog in which examinations are added to a package. It closes with all that is ticked, as `{ list }`, or with nothing
 * when the user leaves it as it was.
 */
@Component({
  selector: 'custom-package-items-component',
  imports: [AppSharedModule, TwoLevelListComponent],
  templateUrl: './custom-package-items.component.html',
  styleUrl: './custom-package-items.component.css',
})
export class CustomPackageItemsComponent implements OnInit {
  private readonly server = inject(MedicalExamPackageServerApis);
  private readonly modalUtils = inject(ModalUtils);
  private readonly dialog = inject(IonModalToken);

  /** What was chosen before. */
  @Input() selectedList: readonly ExamItem[] = [];
  @Input() basePackages: readonly ExamItemCategory[] = [];
  /** The user has refused x-rays. */
  @Input() hasRadiation?: boolean;

  active?: ExamItemCategory;
  readonly packages = loaded(() => {
    // The server is told what the package already holds, as ids joined by commas, such as "11,12".
    const selectedStoreCommodityDetails = detailIds(itemsIn(this.basePackages));
    // The sense turns round here: true means x-rays are refused and is sent as 0. Otherwise the
    // field is left out altogether.
    const query = { selectedStoreCommodityDetails, ...(this.hasRadiation && { hasRadiation: 0 as const }) };
    return this.server.customizedExaminationItemList(query).pipe(map((categories) => this.tick(categories)));
  });

  ngOnInit(): void {
    void this.packages.refresh();
  }

  /**
   * The array is new, but the items in it are the loaded ones, so a tick set on one of them
   * reaches `confirm`.
   */
  itemsOf(category: ExamItemCategory): Choosable[] {
    return itemsIn([category]);
  }

  /**
   * An arrow function in a field keeps its `this` even when it is handed on by itself.
   */
  readonly extractCheckedNum = (category: ExamItemCategory): number =>
    this.itemsOf(category).filter(({ checked }) => checked).length;

  explain({ description }: ExamItem): void {
    void this.modalUtils.openDialog(ItemPurposeDialogComponent, { description });
  }

  confirm(): void {
    // Until the categories have come there is no value, and confirming leaves the dialog open. The
    // result is one flat list across all categories, not just the active one.
    const { value } = this.packages;
    if (value)
      void this.dialog.dismiss({ list: value.flatMap((category) => this.itemsOf(category)).filter(isChecked) });
  }

  close(): void {
    void this.dialog.dismiss();
  }

  private tick(categories: ExamItemCategory[]): ExamItemCategory[] {
    // Ids are compared as text, so that 12 and "12" count as the same project.
    const chosen = this.selectedList.map(({ examinationProjectId }) => String(examinationProjectId));
    for (const item of categories.flatMap((category) => this.itemsOf(category))) {
      item.checked = chosen.includes(String(item.examinationProjectId));
    }
    // The first category is opened after each load; with an empty list `active` becomes undefined.
    [this.active] = categories;
    return categories;
  }
}

const isChecked = ({ checked }: Choosable) => checked;

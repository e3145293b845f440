/*
 * Loads the groups of cancers when the dialog opens and puts the first one on the screen.
 * Switching groups changes `currentGroup`, tapping a kind sets or clears the mark of that group in
 * `active`, and `save` closes the dialog with the mark of the group shown.
 */
import { Component, type OnInit, inject } from '@angular/core';
import { ToastUtils } from '@core/overlays/toast-utils';
import ribbon from '@icons/ribbon-outline.svg';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppSharedModule } from '@shared/app-shared.module';
import { TwoLevelListComponent } from '@shared/lists/two-level-list.component';
import { loaded } from '@shared/loading/loaded';
import { map, tap } from 'rxjs';
import { CancerServerApis, type CancerType, type CancerTypeGroup } from '../../cancer.server';

/** Chooses a kind of cancer, first by the part of the body. A dialog that closes with a `CancerType`, or with nothing. */
@Component({
  selector: 'cancer-type-component',
  imports: [AppSharedModule, TwoLevelListComponent],
  templateUrl: './cancer-type.component.html',
  styleUrls: ['../../../../../../shared/lists/choice-rows.css', './cancer-type.component.css'],
})
export class CancerTypeComponent implements OnInit {
  private readonly serverApis = inject(CancerServerApis);
  private readonly toastUtils = inject(ToastUtils);
  private readonly dialog = inject(IonModalToken);

  readonly ribbon = ribbon;
  /**
   * An empty list is turned into null, the same as no list. Each load makes its first group the
   * current one; marks hang on the group objects, so they do not carry over to new objects from a
   * reload.
   */
  readonly groups = loaded(() =>
    this.serverApis.getCancerList().pipe(
      map(({ data }) => (data?.length ? data : null)),
      tap((groups) => (this.currentGroup = groups?.[0])),
    ),
  );
  currentGroup?: CancerTypeGroup;
  /** What is marked in each group. Only the group on the screen counts. */
  private readonly active = new Map<CancerTypeGroup, CancerType>();

  ngOnInit(): void {
    this.getCancerList();
  }

  getCancerList(): void {
    void this.groups.refresh();
  }

  get activeType(): CancerType | undefined {
    // Undefined before the groups have arrived as well as when the group shown has no mark.
    return this.currentGroup && this.active.get(this.currentGroup);
  }

  getCurrentCancerType(group: CancerTypeGroup): void {
    this.currentGroup = group;
  }

  toggleCancerType(type: CancerType): void {
    // Compares by identity. With 胃癌 marked, tapping 肝癌 replaces it, and tapping 肝癌 again clears
    // the group. Needs a current group, hence a list that has loaded.
    if (this.activeType === type) this.active.delete(this.currentGroup!);
    else this.active.set(this.currentGroup!, type);
  }

  save(): void {
    // Without a mark the dialog stays open, so the person can go on choosing.
    if (this.activeType) void this.dialog.dismiss(this.activeType);
    else void this.toastUtils.showToast('请选择癌症类型');
  }

  dismiss(): void {
    // Closes without a value, on which the editor leaves its form as it was.
    void this.dialog.dismiss();
  }
}

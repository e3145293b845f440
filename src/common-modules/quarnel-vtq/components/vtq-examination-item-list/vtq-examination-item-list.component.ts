import { Component, Input, type OnChanges, type OnInit, type SimpleChanges, inject } from '@angular/core';
import { ModalUtils } from '@core/overlays/modal-utils';
import help from '@icons/help-circle-outline.svg';
import pulse from '@icons/pulse-outline.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import { unitText } from '@shared/components/lab-value/unit-text';
import type { VtqItemInterpretation, VtqItemResult } from '../../examinations';
import { AbnormalMarkComponent, anomalyOf } from '../abnormal-mark/abnormal-mark.component';
import { IntroduceComponent } from '../introduce/introduce.component';

/** What the machines have measured and what it means, a box for each kind of measurement. The first one is open. */
@Component({
  selector: 'vtq-examination-item-list-component',
  imports: [AppSharedModule, AbnormalMarkComponent],
  templateUrl: './vtq-examination-item-list.component.html',
  styleUrls: ['../folding-box.css', './vtq-examination-item-list.component.css'],
})
export class VtqExaminationItemListComponent implements OnChanges, OnInit {
  private readonly modalUtils = inject(ModalUtils);
  readonly icons = { help, pulse };
  readonly anomalyOf = anomalyOf;
  readonly unitText = unitText;

  @Input() vtqExaminationItemList?: VtqItemInterpretation[] | null;

  /** The same measurements have been loaded anew: nothing folds up under the user's eyes. */
  ngOnChanges({ vtqExaminationItemList: change }: SimpleChanges): void {
    const former = (change?.previousValue ?? []) as VtqItemInterpretation[];
    for (const item of this.vtqExaminationItemList ?? []) {
      const { vtqExaminationItemName: name } = item;
      item.showActive ??= former.find((other) => other.vtqExaminationItemName === name)?.showActive;
    }
  }

  ngOnInit(): void {
    const first = this.vtqExaminationItemList?.[0];
    if (first) first.showActive = true;
  }

  /** How such a measurement works. */
  routerDetail(item: VtqItemInterpretation): void {
    void this.presentModal(item);
  }

  presentModal({ vtqExaminationItemName: key }: VtqItemInterpretation): Promise<void> {
    return this.modalUtils.openDialog(IntroduceComponent, { key }, { cssClass: 'introModal' });
  }

  /** What a value says about the body, where the server tells. */
  async presentDetailModal({ indexSignificance: intro, ...detail }: VtqItemResult): Promise<void> {
    if (!intro) return;
    const props = { intro, title: detail.vtqExaminationItemDetailName };
    await this.modalUtils.openDialog(IntroduceComponent, props, { cssClass: 'introModal' });
  }
}

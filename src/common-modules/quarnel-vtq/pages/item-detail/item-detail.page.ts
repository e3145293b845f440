/*
 * Shows the measured values of one examination item next to the instructions for its machine. The
 * params from the page before decide everything: they select the icon and the instructions once,
 * at creation, and the values with each request. The values are fetched on entry.
 */
import { Component, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { unitText } from '@shared/components/lab-value/unit-text';
import { loaded } from '@shared/loading/loaded';
import { AccountInUseComponent } from '../../components/account-in-use/account-in-use.component';
import { valueText } from '../../examinations';
import { itemIcon } from '../../item-icon';
import type { VtqQueueType } from '../../kiosk-queue';
import { QuarnelVtqServerApis } from '../../quarnel-vtq.server';
import { VtqDeviceGuide } from './device-guide';

/**
 * The first three together tell the server which measurement is meant. The item's id also picks
 * the icon and the instructions.
 */
export interface ItemDetailParams {
  examItemId: Id;
  queueType: VtqQueueType;
  orderNumber: Id;
  /** The item's name. */
  title?: string;
}

/** What one machine has measured in an examination that is still open, and how it is used. */
@Component({
  selector: 'item-detail-page',
  imports: [AppSharedModule, AccountInUseComponent],
  templateUrl: './item-detail.page.html',
  styles: `
    section p:not(:first-child) {
      margin: 10px 0 0;
    }
  `,
})
export class VtqItemDetailPage implements ViewWillEnter {
  private readonly server = inject(QuarnelVtqServerApis);
  /**
   * This page cannot do without its params: the "!" is no check, and the next line would throw if
   * there were none.
   */
  private readonly params = inject(AppNavController).getParams<'quarnel-vtq/item-detail'>()!;
  readonly title = this.params.title ?? '';
  readonly icon = itemIcon(this.params.examItemId);
  /**
   * An item without a guide gets an empty list, so the template can loop over it without asking.
   */
  readonly instructions = VtqDeviceGuide[this.params.examItemId]?.list ?? [];
  /**
   * Imported functions are out of a template's reach, so these two are made fields.
   */
  readonly unitText = unitText;
  readonly valueText = valueText;

  readonly values = loaded(() => {
    const { queueType, examItemId, orderNumber } = this.params;
    return this.server.getExamItemDetail(queueType, examItemId, orderNumber);
  });

  ionViewWillEnter(): void {
    // Repeated on each entry, because an open examination may have gained values in the meantime.
    void this.values.refresh();
  }
}

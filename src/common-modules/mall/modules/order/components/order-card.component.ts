import { Component, EventEmitter, Input, type OnChanges, Output, type SimpleChanges } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import type { ShownState } from '@theme/state-look';
import type { StoreOrder } from '../order.server';

/**
 * An order in its list, with what can be done while it is not paid. What else there is to say of it stands inside:
 *
 *     <order-card [order]="order" [state]="state" [isUnpaid]="true" (choose)="open(order)" (pay)="pay(order)">
 *       <p>共7项体检内容</p>
 *     </order-card>
 */
@Component({
  selector: 'order-card',
  imports: [AppSharedModule],
  templateUrl: './order-card.component.html',
  styleUrl: './order-card.component.css',
})
export class OrderCardComponent implements OnChanges {
  @Input({ required: true }) order!: Pick<StoreOrder, 'orderNo' | 'name' | 'image' | 'payMoney'>;
  @Input() hasPicture = true;
  @Input() state?: ShownState;
  @Input() isUnpaid = false;
  /** It has been paid, and the server has not heard of it yet. */
  @Input() isOnItsWay = false;
  @Output() readonly choose = new EventEmitter<void>();
  @Output() readonly pay = new EventEmitter<void>();
  @Output() readonly cancelOrder = new EventEmitter<void>();

  /** Their place stays when the order is cancelled here: nothing else comes to lie under the finger. */
  hasActions = false;

  ngOnChanges({ order }: SimpleChanges): void {
    if (order) this.hasActions = this.isUnpaid;
  }
}

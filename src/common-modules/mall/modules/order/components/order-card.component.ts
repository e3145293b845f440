import { NgTemplateOutlet } from '@angular/common';
import { Component, EventEmitter, Input, type OnChanges, Output, type SimpleChanges } from '@angular/core';
import location from '@icons/location-outline.svg';
import receipt from '@icons/receipt-outline.svg';
import time from '@icons/time-outline.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import type { StoreOrder } from '../order.server';

/** What an order says of its examinations. */
export interface ExamSummary {
  count: string;
  time?: string;
  address?: string | null;
  /** Time and address stand in plain lines as well. */
  lines?: string[];
}

/** The state of an order; in plain text without a look, which is one of `StateLook` or a hue. */
export interface OrderMark {
  text: string;
  look?: string;
}

/**
 * An order in its list, with what can be done while it is not paid:
 *
 *     <order-card [order]="order" [state]="state" [isUnpaid]="true" (choose)="open(order)" (pay)="pay(order)" />
 */
@Component({
  selector: 'order-card',
  imports: [AppSharedModule, NgTemplateOutlet],
  templateUrl: './order-card.component.html',
  styleUrl: './order-card.component.css',
})
export class OrderCardComponent implements OnChanges {
  readonly icons = { location, receipt, time };

  @Input({ required: true }) order!: Pick<StoreOrder, 'orderNo' | 'name' | 'image' | 'payMoney'>;
  @Input() hasNumber = true;
  @Input() exam?: ExamSummary;
  @Input() state?: OrderMark;
  @Input() isUnpaid = false;
  /** It has been paid, and the server has not heard of it yet. */
  @Input() isOnItsWay = false;
  @Output() readonly choose = new EventEmitter<void>();
  @Output() readonly pay = new EventEmitter<void>();
  @Output() readonly cancelOrder = new EventEmitter<void>();

  /** Their place stays when the order is cancelled here: nothing else comes to lie under the finger. */
  hasActions = false;

  /** When and where an examination is says more. */
  get hasPicture(): boolean {
    return this.exam?.time === undefined;
  }

  ngOnChanges({ order }: SimpleChanges): void {
    if (order) this.hasActions = this.isUnpaid;
  }
}

import { Component } from '@angular/core';

/** How a registration can be paid for. */
@Component({
  selector: 'payment-notice',
  template: `
    <p>挂号费用可线上支付或线下付款</p>
    <p>目前在线<strong>仅支持自费支付</strong>，医保结算请线下付款</p>
  `,
  styles: `
    :host {
      display: block;
      margin: var(--gap);
      color: var(--text-muted);
    }
    p {
      margin: 0;
    }
    strong {
      color: var(--alert);
      font-weight: 500;
    }
  `,
})
export class PaymentNoticeComponent {}

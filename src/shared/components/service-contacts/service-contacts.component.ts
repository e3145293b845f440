/*
 * Builds three fixed contact cards from the mall service settings and lists them in order. The
 * position of a card chooses its background: with `isPictured` on, the first takes 1.svg and the
 * third 3.svg; otherwise the style is null and no picture is set.
 */
import { Component, Input, booleanAttribute } from '@angular/core';
import { settings } from '@core/environment/settings';

/** Whom to ask about examinations, errors, refunds and invoices. */
@Component({
  selector: 'service-contacts',
  template: `
    @for (contact of contacts; track contact.prompt) {
      <section
        class="card"
        [style.background-image]="isPictured ? 'url(assets/imgs/card/' + ($index + 1) + '.svg)' : null"
      >
        <p>{{ contact.prompt }}</p>
        <strong>{{ contact.line }}</strong>
      </section>
    }
  `,
  styles: `
    section {
      background-position: right;
      background-size: cover;
    }
    p {
      margin-bottom: 12px;
      padding-bottom: 12px;
      border-bottom: 1px solid var(--line);
    }
    strong {
      overflow-wrap: anywhere;
      font-weight: 500;
    }
  `,
})
export class ServiceContactsComponent {
  /** Each with a picture of its own behind it. */
  @Input({ transform: booleanAttribute }) isPictured = false;

  /**
   * Has to stand above `contacts`, whose initializer reads it: fields are set in the order they
   * are written.
   */
  private readonly service = settings.mallService;

  /**
   * Reordering these changes which picture each one gets. The prompt is the tracking key, so keep
   * it unique.
   */
  readonly contacts = [
    {
      prompt: '了解更多体检相关的讯息，请拨打客服电话',
      line: `${this.service.phone} ${this.service.hospitalName}`,
    },
    {
      prompt: '如您在使用中发生程序错误或需要申请退款，请发送邮件至：',
      line: `${this.service.email} 客服邮箱`,
    },
    { prompt: '如开发票请拨打客服电话', line: this.service.invoicePhone },
  ];
}

/*
 * Shows the shared `service-contacts` in its pictured form under a header, and keeps no state of
 * its own.
 */
import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { ServiceContactsComponent } from '@shared/components/service-contacts/service-contacts.component';

@Component({
  selector: 'connect-customer-service-page',
  imports: [AppSharedModule, ServiceContactsComponent],
  template: `
    <ion-header heading="我的客服" />
    <ion-content><service-contacts isPictured /></ion-content>
  `,
})
export class ConnectCustomerServicePage {}

import { Component, inject } from '@angular/core';
import { ENVIRONMENT } from '@core/environment/environment';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';

/**
 * Stands at the addresses of features that are not built yet, so that whatever leads there can be tapped and tested.
 * Outside production builds it shows the address and the parameters it was opened with.
 *
 * A page that is missing in a feature's own route table keeps its place there by this file:
 *
 *     export { PlaceholderPage as InvoicePage } from '@shared/placeholder/placeholder.page';
 */
@Component({
  selector: 'placeholder-page',
  imports: [AppSharedModule],
  templateUrl: './placeholder.page.html',
  styles: `
    .card {
      overflow-wrap: anywhere;
    }
    pre {
      margin: 8px 0 0;
      overflow: visible;
      white-space: pre-wrap;
    }
  `,
})
export class PlaceholderPage {
  private readonly appNavCtrl = inject(AppNavController);

  readonly showsDetails = !inject(ENVIRONMENT).production;
  readonly address = this.appNavCtrl.getCurrentUrlSegments();
  readonly params = this.appNavCtrl.getParams();
}

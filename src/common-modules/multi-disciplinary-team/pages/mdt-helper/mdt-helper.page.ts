import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** How teams come about, and how their fees are shared. */
@Component({
  selector: 'mdt-helper-page',
  imports: [AppSharedModule],
  templateUrl: './mdt-helper.page.html',
  styles: `
    h3 {
      margin: var(--gap) 0 0;
      font-size: 1rem;
      font-weight: 600;
    }
  `,
})
export class MdtHelperPage {}

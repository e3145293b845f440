import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'mdt-helper-page',
  imports: [AppSharedModule],
  templateUrl: './mdt-helper.page.html',
})
export class MdtHelperPage {}

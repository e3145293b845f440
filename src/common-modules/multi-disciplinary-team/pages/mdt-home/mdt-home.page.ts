import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'mdt-home-page',
  imports: [AppSharedModule],
  templateUrl: './mdt-home.page.html',
})
export class MdtHomePage {}

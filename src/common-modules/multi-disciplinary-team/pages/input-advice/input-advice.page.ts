import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'input-advice.page',
  imports: [AppSharedModule],
  templateUrl: './input-advice.page.html',
})
export class InputAdvicePage {}

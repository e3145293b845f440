import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** The reminders’ home, which nothing leads to yet. */
@Component({
  selector: 'tovr-home-page',
  imports: [AppSharedModule],
  templateUrl: './tovr-home.page.html',
})
export class TovrHomePage {}

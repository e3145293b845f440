import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

/** Keeps the place of the client's community home. */
@Component({
  selector: 'dorvitsa-group-static-home-page',
  imports: [AppSharedModule],
  templateUrl: './dorvitsa-group-static-home.page.html',
  styleUrl: './dorvitsa-group-static-home.page.css',
})
export class DorvitsaGroupStaticHomePage {}

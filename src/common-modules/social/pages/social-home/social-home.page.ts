import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'social-home-page',
  imports: [AppSharedModule],
  templateUrl: './social-home.page.html',
})
export class SocialHomePage {}

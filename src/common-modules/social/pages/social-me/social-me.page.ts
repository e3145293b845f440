import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'social-me-page',
  imports: [AppSharedModule],
  templateUrl: './social-me.page.html',
})
export class SocialMePage {}

import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'social-create-circle-page',
  imports: [AppSharedModule],
  templateUrl: './social-create-circle.page.html',
})
export class SocialCreateCirclePage {}

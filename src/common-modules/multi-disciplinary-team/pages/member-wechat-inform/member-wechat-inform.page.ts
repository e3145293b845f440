import { Component } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';

@Component({
  selector: 'member-wechat-inform-page',
  imports: [AppSharedModule],
  templateUrl: './member-wechat-inform.page.html',
})
export class MemberWechatInformPage {}

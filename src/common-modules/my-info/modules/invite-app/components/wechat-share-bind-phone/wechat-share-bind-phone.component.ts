import { Component, EventEmitter, Output } from '@angular/core';
import { settings } from '@core/environment/settings';
import { AppSharedModule } from '@shared/app-shared.module';

/** Asks the invited visitor for a phone number, and shows the way to the official account. */
@Component({
  selector: 'wechat-share-bind-phone-component',
  imports: [AppSharedModule],
  templateUrl: './wechat-share-bind-phone.component.html',
  styleUrls: ['../../invite-app.css', './wechat-share-bind-phone.component.css'],
})
export class WechatShareBindPhoneComponent {
  // eslint-disable-next-line @angular-eslint/no-output-native -- there is no form inside, whose own event it would be
  @Output() readonly submit = new EventEmitter<string>();

  readonly accountPic = settings.serverBaseAddresses.a;
  phone = '';
}

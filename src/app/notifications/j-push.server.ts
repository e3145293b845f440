/*
 * Sends the record that ties a user to a device as a PUT; `JPushUtils.bind` awaits the reply
 * before it sets the phone's tags and alias.
 */
import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';

/** Which user is reached on which device. */
export interface PushBinding {
  userId: Id;
  registrationId: string;
  deviceId: string;
  tags: string;
  alias: string;
}

@Injectable({ providedIn: 'root' })
export class JPushServerApis extends ServerApis {
  bindJpush(binding: PushBinding) {
    return this.reply('PUT', 'h', 'jpush', binding);
  }
}

import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import { type Id, isCodeZero } from '@core/http/server-reply';

/** Somebody who has followed an invitation. */
export interface AppInvitation {
  /** Where it came from. */
  origin: string;
  phone: string;
  recommenderUserId: Id | undefined;
  /** The inviter's organisation. Without one the request names none, and not the visitor's own. */
  orgId: Id | undefined;
}

@Injectable({ providedIn: 'root' })
export class InviteRelationServer extends ServerApis {
  /** The address of a picture whose QR code leads to the app, in the name of the signed-in user. */
  getAdvertisedQRCode(origin: string) {
    return this.outcome<{ qrCode?: string }>('POST', 'h', 'inviteRelation/getAdvertisedQRCode', { origin }, isCodeZero);
  }

  /** For everybody, without a login. Gives the address where the app lies. */
  saveAdvertisedRelationAnon(invitation: AppInvitation) {
    return this.outcome<{ download_app_url?: string }>(
      'POST',
      'h',
      'inviteRelation/saveAdvertisedRelationAnon',
      invitation,
      isCodeZero,
    );
  }
}

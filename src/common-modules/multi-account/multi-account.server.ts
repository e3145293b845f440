import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';

/** An account that the user may use: the own one, or a relative's. */
export interface RelatedAccount {
  name: string;
  /** What the account's owner is to the user. */
  relationValue?: string;
  unionId: string;
  /** In use now. */
  selected?: boolean;
}

export interface RelatedAccountForm {
  name: string;
  /** As in "妈妈". */
  relationName: string;
  /** "ZF" pays for it all, "YB" is insured. */
  medicalType: string;
  /** "SFZ" identity card, "HZ" passport, "TXZ" pass, "QTZJ" another document. */
  cardType: string;
  cardNumber: string;
  phone: string;
  /** 0 not chosen, 1 man, 2 woman. */
  sex: number;
  birthday: string;
}

/** The accounts that the user shares with relatives. */
@Injectable({ providedIn: 'root' })
export class UserRelationServer extends ServerApis {
  getUserRelationList() {
    return this.rows<RelatedAccount>('POST', 'h', 'userRelation/getUserRelationList', {});
  }

  saveUserRelation(form: RelatedAccountForm) {
    return this.reply('POST', 'h', 'userRelation/saveUserRelation', form);
  }
}

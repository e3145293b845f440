import { Injectable } from '@angular/core';
import { type Id, Refusal, type ServerReply } from '@core/http/server-reply';
import { map } from 'rxjs';
import { EncipheredServerApis } from './encipherment';

export interface CreditQuery {
  cardType: number;
  cardNo: string;
  idType?: number;
  idNo?: string;
}

/** An appointment or a bill that somebody did not keep to. */
export interface CreditRecord {
  recordTime: string;
  name: string;
  mainCause: string;
  secondCauses?: string | null;
}

/** Three checks of a machine (-1 not verified, 1 verified, else failed), and one of a person, as number or text. */
export interface RealNameInfo {
  phoneVerify?: number | string;
  idCardVerify?: number | string;
  bankCardVerify?: number | string;
  /** Of the photo: -1 not verified, 1 under review, 2 verified, 3 failed. */
  state?: number | string;
}

export interface Identity {
  realName: string;
  /** Resident identity number. */
  idCard: string;
}

export interface HealthCard {
  id: Id;
  name: string;
  /** 0 not given, 1 male, 2 female. */
  gender: number | string;
  /** "yyyy-MM-dd" */
  birthdayStr: string;
  phoneNo: string;
  idCard: string;
  /** The card's number, for which there is a QR code. */
  virtualCardNum: string;
  /** The QR code, a PNG picture in base64. */
  img?: string;
}

interface Verification {
  realNameAuthentication?: boolean;
  message?: string;
}

interface CardReply {
  healthCard?: HealthCard | null;
  message?: string;
}

/**
 * Credit records, real-name verification and health cards. What does not bring what was asked for is a refusal, told in
 * the words that come with it, else in the page's own (`refused`).
 */
@Injectable({ providedIn: 'root' })
export class InternetHospitalServer extends EncipheredServerApis {
  creditRecords(query: CreditQuery) {
    return this.enciphered<{ code?: number | string; msg?: string; patientInfoList?: CreditRecord[] | null }>(
      'POST',
      'l',
      'internetHospitalInterface/creditRecords',
      query,
    ).pipe(
      map(({ data }) => {
        if (data && Number(data.code) > 0) return data.patientInfoList ?? [];
        throw new Refusal({ msg: data?.msg });
      }),
    );
  }

  realNameInfo() {
    return this.reply<RealNameInfo>('POST', 'e', 'realNameAuthentication/realNameInfo').pipe(map(answered));
  }

  phoneVerify(form: Identity & { phone: string }) {
    return this.verify('phoneVerify', JSON.stringify(form));
  }

  idCardVerify(form: Identity) {
    return this.verify('idCardVerify', JSON.stringify(form));
  }

  /** The server reads the card's 19 digits as a number, of which the app's own numbers would lose the last ones. */
  bankCardVerify({ bankCard, ...identity }: Identity & { bankCard: string }) {
    const number = BigInt(bankCard.replace(/\D/g, ''));
    return this.verify('bankCardVerify', `{"bankCard":${number},${JSON.stringify(identity).slice(1)}`);
  }

  /** Somebody looks at the photo later. */
  idCardImgVerify(form: Identity & { img: string[]; state: 1 }) {
    return this.enciphered('POST', 'e', 'realNameAuthentication', form).pipe(map(answered));
  }

  healthCardList() {
    return this.deciphered<HealthCard[]>('PUT', 'e', 'healthCard/read/list').pipe(map(answered));
  }

  healthCardDetail(id: Id) {
    return this.deciphered<HealthCard>('PUT', 'e', 'healthCard/read/detail', { id }).pipe(
      map(({ data }) => data || null),
    );
  }

  getHealthCardQrCode(virtualCardNum: string) {
    const url = 'internetHospitalInterface/getHealthCardQrCode';
    return this.reply<CardReply>('POST', 'l', url, { virtualCardNum }).pipe(
      map(({ data }) => {
        if (data?.healthCard?.img) return data.healthCard;
        throw new Refusal({ msg: data?.message });
      }),
    );
  }

  applyHealthCard(form: Pick<HealthCard, 'name' | 'gender' | 'birthdayStr' | 'phoneNo' | 'idCard'>) {
    const url = 'internetHospitalInterface/applyHealthCard';
    return this.enciphered<CardReply>('POST', 'l', url, form).pipe(map(cardIn));
  }

  private verify(check: 'phoneVerify' | 'idCardVerify' | 'bankCardVerify', json: string) {
    const body = this.encodeParamsProviders.getEncodedText(json);
    return this.deciphered<Verification>('POST', 'l', `internetHospitalInterface/${check}`, body).pipe(
      map(({ data }) => {
        if (data?.realNameAuthentication === true) return data;
        throw new Refusal({ msg: data?.message });
      }),
    );
  }
}

function answered<T>({ data, message, msg }: ServerReply<T>): NonNullable<T> {
  if (data) return data;
  throw new Refusal({ msg: message || msg });
}

function cardIn({ data }: ServerReply<CardReply>): HealthCard {
  if (data?.healthCard) return data.healthCard;
  throw new Refusal({ msg: data?.message });
}

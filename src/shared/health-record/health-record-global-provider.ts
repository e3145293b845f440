import { Injectable } from '@angular/core';
import { userChanges } from '@core/login/session';

/** The record owner's basic information, as far as the report editor asks whether it is complete. */
interface OwnerBasicInfo {
  age?: number | string;
  gender?: string;
}

/** Tells the report editor whether the owner's basic information is still incomplete. Provided by its feature. */
@Injectable()
export class HealthRecordGlobalProvider {
  basicUserInfo: OwnerBasicInfo = {};

  constructor() {
    userChanges().subscribe(() => (this.basicUserInfo = {}));
  }

  updateBasicUserInfo(info: OwnerBasicInfo): void {
    this.basicUserInfo = info;
  }

  shouldUpdateBasicUserInfo(): boolean {
    const { age, gender } = this.basicUserInfo;
    return !age || Number(age) === 0 || !gender || gender === '未知';
  }
}

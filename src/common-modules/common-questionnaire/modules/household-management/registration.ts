import { Injectable, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { OwnStorage } from '@core/state/own-storage';

/** What a domestic worker may do: each level covers those after it. */
export const healthQualificationLevels = [
  { levelId: 1, name: '一级健康资质体检母婴照护' },
  { levelId: 2, name: '二级健康资质体检养老照护' },
  { levelId: 3, name: '三级健康资质体检居家家政' },
  { levelId: 4, name: '四级健康资质体检一般家政' },
] as const;

export const levelName = (level: number | null | undefined): string | undefined =>
  healthQualificationLevels.find(({ levelId }) => levelId === level)?.name;

/** Who is on the way to a certificate on this phone. */
export interface Registration {
  name: string;
  idCode: string;
  phoneNo: number;
  healthQualificationLevel: number;
  mdHousekeepHospitalId: Id;
  hospitalName: string;
  hmModuleType: number;
}

@Injectable({ providedIn: 'root' })
export class HouseholdRegistration {
  private readonly ls = inject(OwnStorage);
  private readonly events = inject(AppEvents);
  private readonly appNavCtrl = inject(AppNavController);

  get record(): Registration | null {
    return this.ls.getItem<Registration>('hmRegisterData');
  }

  /** By which the server knows the applicant. The phone may have registered somebody for another programme since. */
  get authorInfoId(): Id | null {
    return this.record && (this.ls.getItem<Id>('hmAuthorInfoId') ?? this.ls.getItem<Id>('authorInfoId'));
  }

  store(registration: Registration, authorInfoId: Id | undefined): void {
    this.ls.keepItem('hmRegisterData', registration);
    this.ls.keepItem('hmAuthorInfoId', authorInfoId);
    this.ls.keepItem('authorInfoId', authorInfoId);
  }

  forget(): void {
    this.ls.removeItem('hmRegisterData');
    this.ls.removeItem('hmAuthorInfoId');
  }

  /** The applicant has done everything here: the next one finds an empty form. */
  endRegistration(): void {
    this.forget();
    this.events.publish('hmRegisterData:update', 1);
    this.appNavCtrl.back('common-questionnaire/household-management/register');
  }
}

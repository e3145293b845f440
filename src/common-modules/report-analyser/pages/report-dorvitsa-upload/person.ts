import type { IdCardUtils } from '@core/person/id-card-utils';

/** Whose sheets are read, as the client organisation's app says it. The person has no record on the platform. */
export interface ReportedPerson {
  /** The identity number. */
  userId?: string;
  /** An identity number as well; the birth date stands in it. */
  idcardNo?: string;
  /** Counts where there is no `idcardNo`. */
  birthday?: string;
  /** 2 is a woman. */
  gender?: number | string;
  phone?: string;
  userName?: string;
  /** 1 pregnant, 2 not; missing until a woman has answered. */
  pregnancyFlag?: number;
  /** What was last answered. It counts only while `pregnancyFlag` is 1. */
  pregnancyDate?: string;
}

export const isPregnant = ({ pregnancyFlag }: ReportedPerson) => pregnancyFlag === 1;

/** With a separator "1990-05-07", without one "19900507"; or as the client organisation has written it. */
export function birthdayOf({ idcardNo, birthday }: ReportedPerson, idCardUtils: IdCardUtils, separator?: string) {
  return idcardNo ? idCardUtils.getBirth(idcardNo, separator) : birthday;
}

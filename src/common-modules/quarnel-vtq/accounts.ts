import type { Id } from '@core/http/server-reply';

/** The person of the account in use. */
export interface VtqUserInfo {
  faceUrl?: string | null;
  name?: string | null;
  phone?: string | null;
  /** 0: unknown. 1: male. 2: female. */
  gender?: number | null;
  /** Begins with "yyyy-MM-dd". */
  birth?: string | null;
  idCardNo?: string | null;
}

/** Without fields for whoever is no member. */
export interface VtqMemberInfo {
  memberName?: string | null;
  /** The last day, as it is shown. */
  expiration?: string | null;
}

/** An account that the user may examine under: the own one, or a relative's. */
export interface SubAccount {
  userId: Id;
  name?: string | null;
  phone?: string | null;
  /** 0: the main account. */
  accountType?: number | null;
  /** In use. */
  selected?: boolean | null;
}

/** What the health house has to know before anything else. */
export interface VtqUserCheck {
  /** Nothing is missing. */
  checkResultFlag?: boolean | null;
  phone?: string | null;
  gender?: number | null;
  birthday?: string | null;
}

export interface VtqSetupInfo {
  /** "yyyy-MM-dd" */
  birth: string;
  /** 1: male. 2: female. */
  gender: number;
  phone: string;
}

/** What the form of an account begins with. */
export const emptyAccount = () => ({ name: '', phone: null as string | null, gender: 0, birth: '', idCardNo: '' });

/** The server wants the day alone. */
export const withBirthDate = <T extends VtqUserInfo>(account: T): T => ({
  ...account,
  birth: account.birth?.slice(0, 10),
});

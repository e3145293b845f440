import type { Id } from '@core/http/server-reply';

export interface MyPointsInfo {
  /** What the user has now. */
  userPoints?: number;
  /** Days in a row, up to seven. */
  signContinueCount?: number;
  signInTodayFlag?: boolean;
}

/** What comes of signing in. */
export interface SignInOutcome {
  /** 0: done. */
  code: number | string;
  msg?: string | null;
  /** What the user has now. */
  points?: number;
}

export interface PointsGift {
  giftId: Id;
  giftName?: string;
  giftPic?: string;
  /** For one piece. */
  giftPoints?: number;
  /** What it is worth, in yuan. */
  giftPrice?: number | string;
  /** Pieces that are left. */
  stock?: number;
  /** The description, as markup. Only the gift's own page gets it. */
  giftDetail?: string;
  unfinishedTaskNumber?: number | string | null;
}

export interface GiftOrder {
  addressId: Id;
  giftId: Id;
  /** Pieces. */
  giftNum: number;
}

/** A gift that was asked for, and what has become of it. */
export interface GiftExchangeRecord {
  giftPic?: string;
  giftName?: string;
  giftPoints?: number;
  /** Pieces. */
  num?: number;
  time?: string;
  /** 1 sent, 2 came back. */
  state?: number | string;
  expressNo?: string;
}

/** "0": still to be sent. "1": dealt with. */
export type ExchangeState = '0' | '1';

export interface PointsFlowRecord {
  /** What the points were given or spent for. */
  pointsTemplate?: string;
  time?: string;
  /** 1: given. */
  transferType?: number | string;
  itemPoints?: number;
  /** What the user had then. */
  userPoints?: number;
}

/** Where gifts are sent. The mall has an address book of its own. */
export interface ReceivingAddress {
  addressId: Id;
  name?: string;
  /** Stands for a missing `name` in lists. */
  username?: string;
  phone?: string;
  /** Street and house number; in lists and for a new order, with the area before them. */
  address?: string;
  isDefault?: boolean;
  /** "江东省-江州市-东湖区", and the three ids joined by commas. Only of a single address. */
  areaName?: string;
  areaIds?: string;
}

export interface SavedAddress {
  /** Missing for a new one. */
  id?: Id;
  name: string;
  phone: string;
  address: string;
  provinceId: Id;
  cityId: Id;
  /** The district. */
  addressAreaId: Id;
  /** 1: where gifts go unless the user says otherwise. */
  currentUse: 1 | 2;
}

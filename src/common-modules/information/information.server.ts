import { Injectable } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { HomeServerApis } from '@shared/home/home.server';

export interface InformationDetail {
  title: string;
  author?: string;
  createTime?: string;
  readNumber?: number;
  /** Markup. Where the reader has yet to pay, only its beginning. */
  content?: string;
  isFreeArt?: boolean;
  /** The reader has bought it. */
  canRead?: boolean;
  /** It is one of the reader's favourites. */
  isCollect?: boolean;
}

/** On what terms the reader gets the rest of an article that costs something. */
export interface ReadingPermission {
  /** This reader pays nothing. */
  isFree?: boolean;
  /** Reading coupons that are left. */
  usageCount?: number;
}

/** Stands for a reading coupon among the things that a user owns. */
export const READING_COUPON = 4;

/** The platform's articles about health: labels and lists are those of the homes. */
@Injectable({ providedIn: 'root' })
export class InformationServer extends HomeServerApis {
  override detail(params: { artId: Id }) {
    return this.reply<{ detail?: InformationDetail; verify?: ReadingPermission }>(
      'POST',
      'h',
      'artArticle/detail',
      params,
    );
  }

  saveCollection(artIds: Id) {
    return this.reply('POST', 'h', 'collection/save', { artIds });
  }

  deleteCollection(artIds: Id) {
    return this.reply('DELETE', 'h', 'collection/delete', { artIds });
  }

  updateUserItem(params: { itemId: number; artId: Id }) {
    return this.reply('POST', 'j', 'fnUserItem/updateUserItem', params);
  }
}

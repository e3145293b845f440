import { Injectable } from '@angular/core';
import { ServerApis } from '@core/http/server-apis';
import type { Id } from '@core/http/server-reply';

export interface RewardOrder {
  articleId: Id;
  /** In yuan. */
  money: number | string;
  /** Where it is paid: "app" in the phone shell, "wechat" in a WeChat page. */
  orderForm: 'app' | 'wechat' | '';
}

export interface RewardingUser {
  faceUrl?: string;
  name?: string;
  money?: number | string;
}

export interface RewardSummary {
  totalUserNumber: number;
  list?: RewardingUser[] | null;
}

/** Rewards that readers give to the author of an article. */
@Injectable({ providedIn: 'root' })
export class RewardServer extends ServerApis {
  /** The order still has to be paid, through the payment selection. */
  createOrder(order: RewardOrder) {
    return this.reply<{ orderId: Id; orderNo: string }>('POST', 'h', 'articleReward/createOrder', order);
  }

  articleRewardUserList(query: { articleId: Id }) {
    return this.reply<RewardSummary>('POST', 'h', 'articleReward/articleRewardUserList', query);
  }

  articleRewardUserDetail(query: { articleId: Id; pageNum: number; pageSize: number }) {
    return this.reply<{ list?: RewardingUser[] | null }>('POST', 'h', 'articleReward/articleRewardUserDetail', query);
  }

  getDoctorByArticle(query: { articleId: Id }) {
    return this.reply<{ faceUrl?: string; name?: string }>('POST', 'h', 'article/getDoctorByArticle', query);
  }
}

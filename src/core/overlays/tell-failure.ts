import { inject } from '@angular/core';
import { Refusal, RequestFailure } from '@core/http/server-reply';
import { ToastUtils } from './toast-utils';

/** What the user is told of a failed call where the server gave no reason. An empty text: nothing. */
export interface FailureTexts {
  /** The server has not done what was asked. Without this text, `failure` stands for both. */
  refused?: string;
  /** The call failed, or had no answer. */
  failure?: string;
}

type TellFailure = (error: unknown, texts?: FailureTexts) => void;

/**
 * The one rule for telling a user that a call has failed: the server's reason, once, whoever shows it; otherwise the
 * page's own text; and never nothing at all. `underLoading`, `untilClosed`, `pagedList`, `loaded` and `confirmDelete`
 * follow it; a page needs it only for what it sends without them.
 */
export function tellFailure(): TellFailure {
  const toastUtils = inject(ToastUtils);
  return (error, { refused, failure = '服务器出错啦~' } = {}) => {
    console.warn(error);
    const { isTold, isUnsent, reason } = RequestFailure.of(error);
    const own = (error instanceof Refusal ? refused : undefined) ?? failure;
    // The server cannot be blamed for what has never reached it.
    const text = reason || (isUnsent ? own.replace(/^服务器出错.*/, '没有网络') : own);
    if (text && !isTold) void toastUtils.showToast(text);
  };
}

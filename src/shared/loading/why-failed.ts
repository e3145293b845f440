import { RequestFailure } from '@core/http/server-reply';

/** Why a load has failed, for whoever wonders whether to try again: in the server's words, else by what is known here. */
export function whyFailed(error: unknown): string {
  const failure = RequestFailure.of(error);
  if (failure.reason) return failure.reason;
  if (!navigator.onLine) return '手机没有连接网络';
  return failure.isUnanswered ? '服务器没有回应' : '';
}

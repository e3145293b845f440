import { Refusal } from '@core/http/server-reply';
import type { HisGatewayResult } from './his-records';

/**
 * What the hospital's system answers, sorted for `underLoading` and `untilClosed`, which then tell the user what there is to
 * tell:
 *
 *     const cancel = () => this.registrationServer.putMzyyqx(appointment, campus).pipe(map(carriedOut));
 *     if (await this.underLoading(cancel, { success: '取消成功', refused: '取消失败' })) …
 *
 * | the call                                      | the user reads                                     | result      |
 * | --------------------------------------------- | -------------------------------------------------- | ----------- |
 * | has failed                                    | the platform's reason, else `failure`              | `undefined` |
 * | is refused by the hospital, or brings nothing | the hospital's reason, else `refused` or `failure` | `undefined` |
 * | is carried out                                | `success`                                          | the answer  |
 *
 * A page for which a refusal is an answer like another, such as an empty list, reads `success` by itself.
 */
export function carriedOut<T extends HisGatewayResult>(answer: T | null): T {
  if (!answer?.success) throw new Refusal({ msg: answer?.message || undefined });
  return answer;
}

/** The list that an answer brings: empty where the hospital refuses, null where it says nothing. */
export function listIn<T>(answer: HisGatewayResult | null, list: T[] | null | undefined): T[] | null {
  return answer && ((answer.success && list) || []);
}

/** For an answer with a single list, under whatever name. */
export function onlyList<T>(answer: object): T[] {
  return Object.values(answer).find(Array.isArray) ?? [];
}

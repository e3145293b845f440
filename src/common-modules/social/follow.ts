import { inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { SocialServer } from './social.server';

/** Says whether it is done; the user has been told. */
type Follow = (id: Id, follows: boolean) => Promise<boolean>;

/**
 * Follows somebody, or follows no longer:
 *
 *     private readonly followPerson = followPerson();
 *
 *     async follow(user: FoundUser) {
 *       const followFlag = !user.followFlag;
 *       if (await this.followPerson(user.userId, followFlag)) user.followFlag = followFlag;
 *     }
 */
export function followPerson({ followed = '关注成功', left = '取消成功' } = {}): Follow {
  const server = inject(SocialServer);
  const send = underLoading();
  return async (userId, follows) => {
    const texts = follows ? { success: followed, failure: '关注失败' } : { success: left, failure: '取消失败' };
    const request = () => (follows ? server.addFriend(userId) : server.cancelFriend(userId));
    return !!(await send(request, { ...texts, onlySets: true, isMinor: true }));
  };
}

/** The same with a circle. It is told briefly at the bottom, or as usual in the middle. */
export function followCircle({ followed = '关注成功', place = 'bottom' as 'bottom' | 'middle' } = {}): Follow {
  const server = inject(SocialServer);
  const toastUtils = inject(ToastUtils);
  const send = underLoading();
  return async (circleId, follows) => {
    const request = () => (follows ? server.addSocialCircle(circleId) : server.cancelSocialCircle(circleId));
    const failure = follows ? '关注失败' : '取消失败';
    if (!(await send(request, { failure, onlySets: true, isMinor: true }))) return false;
    void toastUtils.showToast(follows ? followed : '取消成功', place === 'bottom' ? 1800 : undefined, place);
    return true;
  };
}

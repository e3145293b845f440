/*
 * Plays WeChat for the app: login, payment, sharing and mini programs. Each visit goes through
 * `inWechat`, which turns it away without an installed WeChat and otherwise runs it as a stay in
 * another app. A decision from the settings answers at once, and without one the user is asked in
 * a dialog. The outcome then becomes a value, a rejection or a promise that stays open.
 */
import type { WechatPlugin } from '../phone-bridge';
import { ask } from './dialog';
import { inOtherApp } from './life-cycle';
import { pay } from './payment-service';
import type { Decision, PhoneStandIn, PhoneStandInSettings } from './steering';
import { visitVideoRoom } from './video-room';

export function wechat(settings: PhoneStandInSettings, shared: PhoneStandIn['shared']): WechatPlugin {
  // Takes a function rather than a promise, so that no dialog or report starts when WeChat is
  // missing. The setting is read at each call.
  const inWechat = <T>(visit: () => Promise<T>) => {
    if (!settings.wechatInstalled) return Promise.reject(new Error('WeChat is not installed'));
    return inOtherApp(visit);
  };

  return {
    isInstalled: async () => settings.wechatInstalled,

    async auth() {
      const decision = await inWechat(async () => settings.wechatAuth ?? askForAccount());
      if (decision !== 'accept') throw new Error('The user refused the authorisation');
      return { code: settings.wechatCode };
    },

    async sendPaymentRequest(params) {
      // On 'accept', `pay` waits for the report to `notifyUrl`, so a report that the server turns
      // down rejects here before 'OK'.
      const { decision } = await inWechat(() => pay('微信', params, settings.wechatPayment));
      // WeChat never answers when the user comes back through the task switcher in the middle of a payment.
      if (decision === 'leave') return new Promise<string>(() => undefined);
      if (decision === 'refuse') throw new Error('The user cancelled the payment');
      return 'OK';
    },

    async share(message, scene) {
      const decision = await inWechat(
        async () =>
          settings.wechatShare ??
          (await ask<Decision>({
            from: '微信',
            title: scene === 'timeline' ? '分享到朋友圈' : '发送给朋友',
            details: [
              ['标题', message.title],
              ['描述', message.description],
              ['链接', message.webpageUrl],
            ],
            choices: [
              { label: '发送', value: 'accept' },
              { label: '取消', value: 'refuse' },
            ],
          })),
      );
      // 'leave', which only the settings can give here, counts as a cancelled share too.
      if (decision !== 'accept') throw new Error('The user cancelled the share');
      shared.push({ ...message, scene });
    },

    // Gives 'ended' after an accepted visit and an empty string after 'leave'; 'refuse' rejects.
    launchMiniProgram: (program) => inWechat(() => visitVideoRoom(program, settings.miniProgram)),
  };
}

function askForAccount() {
  return ask<Decision>({
    from: '微信',
    title: '申请使用你的微信账号',
    text: '允许后，应用将获得你的昵称和头像',
    choices: [
      { label: '允许', value: 'accept' },
      { label: '拒绝', value: 'refuse' },
    ],
  });
}

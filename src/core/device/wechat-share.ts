import { Injectable, inject } from '@angular/core';
import { isInShell } from '@core/environment/environment';
import { ToastUtils } from '@core/overlays/toast-utils';
import { type WechatScene, phoneBridge } from '@phone-bridge/phone-bridge';

interface ShareMessage {
  title: string;
  desc: string;
  /** Address of the small picture on the card. */
  imgUrl: string;
  /** The web page that the card opens. */
  link: string;
}

/** Shares a web page with a WeChat chat, or on the timeline. Without a phone, no share comes to anything. */
@Injectable({ providedIn: 'root', useFactory: () => (isInShell() ? new WechatShareNative() : new WechatShare()) })
export class WechatShare {
  private readonly toastUtils = inject(ToastUtils);

  async shareMessage(_message: ShareMessage, _scene?: WechatScene): Promise<void> {
    throw new Error('WechatShare.shareMessage: Not available.');
  }

  /** The same with a word on how it ended. A share that failed and one that the user cancelled look alike. */
  async shareAndTell(message: ShareMessage, scene?: WechatScene): Promise<void> {
    const shared = this.shareMessage(message, scene).then(
      () => true,
      () => false,
    );
    void this.toastUtils.showToast((await shared) ? '分享成功' : '分享已取消');
  }
}

@Injectable()
export class WechatShareNative extends WechatShare {
  override async shareMessage(message: ShareMessage, scene: WechatScene = 'session'): Promise<void> {
    const { title, desc, imgUrl, link } = message;
    try {
      await phoneBridge().wechat.share({ title, description: desc, thumb: imgUrl, webpageUrl: link }, scene);
    } catch (cause) {
      throw new Error('share message error', { cause });
    }
  }
}

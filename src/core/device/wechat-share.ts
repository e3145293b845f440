import { Injectable } from '@angular/core';
import { phoneBridge } from '@phone-bridge/phone-bridge';

export interface ShareMessage {
  title: string;
  desc: string;
  /** Address of the small picture on the card. */
  imgUrl: string;
  /** The web page that the card opens. */
  link: string;
}

/** Shares a web page with a WeChat chat. `enabled` tells whether this build can. */
@Injectable({ providedIn: 'root' })
export class WechatShare {
  readonly enabled: boolean = false;

  async shareMessage(_message: ShareMessage): Promise<void> {
    throw new Error('WechatShare.shareMessage: Not available.');
  }
}

@Injectable()
export class WechatShareNative extends WechatShare {
  override readonly enabled = true;

  override async shareMessage({ title, desc, imgUrl, link }: ShareMessage): Promise<void> {
    try {
      await phoneBridge().wechat.share({ title, description: desc, thumb: imgUrl, webpageUrl: link }, 'session');
    } catch (cause) {
      throw new Error('share message error', { cause });
    }
  }
}

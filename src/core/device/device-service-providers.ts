/*
 * Pairs each base class, which callers inject, with the implementation for the phone shell. The
 * choice falls when a service is first injected, from the build target in the environment, so
 * callers need not know which of the two they hold.
 */
import { type Provider, type Type, inject } from '@angular/core';
import { BuildPlatform, ENVIRONMENT } from '@core/environment/environment';
import { WechatPay, WechatPayNative } from '@core/payment/wechat-pay';
import { ImagePicker, ImagePickerNative } from './image-picker';
import { ImageUploader, ImageUploaderBase64 } from './image-uploader';
import { InAppBrowserNative, InAppBrowserService } from './in-app-browser';
import { RecordUtils, RecordUtilsNative } from './record-utils';
import { WechatShare, WechatShareNative } from './wechat-share';

/** The phone shell gets the device services that work; other builds get their bases, which say that they cannot. */
export const deviceServiceProviders: Provider[] = [
  native(WechatPay, WechatPayNative),
  native(ImagePicker, ImagePickerNative),
  native(ImageUploader, ImageUploaderBase64),
  native(WechatShare, WechatShareNative),
  native(RecordUtils, RecordUtilsNative),
  native(InAppBrowserService, InAppBrowserNative),
];

function native<T>(base: Type<T>, implementation: Type<T>): Provider {
  return {
    provide: base,
    // Both classes are created inside the factory because their fields may call inject(), which
    // works only while an injection context is active.
    useFactory: () => {
      const inShell = inject(ENVIRONMENT).platform.buildTarget === BuildPlatform.NativeShell;
      return inShell ? new implementation() : new base();
    },
  };
}

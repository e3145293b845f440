import { Directive, ElementRef, EventEmitter, type OnInit, Output, inject } from '@angular/core';
import { ImagePicker } from '@core/device/image-picker';
import { ImageUploader } from '@core/device/image-uploader';
import { BuildPlatform, ENVIRONMENT } from '@core/environment/environment';
import { whenShown } from '@core/navigation/until-closed';
import { pageOverlay } from '@core/overlays/loading-overlay';
import { ToastUtils } from '@core/overlays/toast-utils';
import type { CameraOptions } from '@phone-bridge/phone-bridge';
import { of } from 'rxjs';

export enum ImagePickerMode {
  /** The phone's camera and photo library. */
  Normal = 0,
  /** A web page has no phone to ask; a file input of its own takes the taps. */
  Webview = 1,
}

/** There is at least one. */
export type UploadedPictures = [address: string, ...others: string[]];

/**
 * Makes any element a button that takes or chooses a picture, uploads it and tells the addresses:
 *
 *     <ion-button appImagePicker (uploadFinish)="form.images.push(...$event)">上传图片</ion-button>
 *
 * Whenever a picture is missing, the user has been told.
 */
@Directive({ selector: '[appImagePicker]', host: { '(click)': 'onClick()' } })
export class ImagePickerDirective implements OnInit {
  @Output() readonly uploadFinish = new EventEmitter<UploadedPictures>();

  readonly mode: ImagePickerMode;
  readonly cameraOptions: CameraOptions = {};
  isUploading = false;

  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly imagePicker = inject(ImagePicker);
  private readonly imageUploader = inject(ImageUploader);
  private readonly toastUtils = inject(ToastUtils);
  private readonly openOverlay = pageOverlay();
  private readonly whenShown = whenShown();
  private isPicking = false;

  constructor() {
    const { platform, localServe } = inject(ENVIRONMENT);
    const hasPhone = platform.buildTarget === BuildPlatform.NativeShell && !localServe;
    this.mode = hasPhone ? ImagePickerMode.Normal : ImagePickerMode.Webview;
  }

  ngOnInit(): void {
    if (this.mode === ImagePickerMode.Webview) this.appendFileInput();
  }

  async onClick(): Promise<void> {
    if (this.mode === ImagePickerMode.Webview || this.isPicking || this.isUploading) return;
    this.isPicking = true;
    try {
      await this.uploadImages(await this.imagePicker.showPicker(this.cameraOptions));
    } catch (error) {
      if (error === this.imagePicker.ERR_NO_PIC_SELECTED) void this.toastUtils.showToast('未选择图片');
    } finally {
      this.isPicking = false;
    }
  }

  /** Takes paths on the phone or data URLs. */
  async uploadImages(pictures: string[]): Promise<void> {
    this.isUploading = true;
    const closeOverlay = this.openOverlay({ message: uploadingText() });
    const addresses = await this.imageUploader.uploadImage(pictures).catch(() => []);
    closeOverlay();
    this.isUploading = false;
    if (addresses.length < pictures.length)
      this.whenShown(of(addresses)).subscribe(() => void this.toastUtils.showToast('传输错误'));
    // An empty list would wipe the picture that a page already has.
    if (addresses.length) this.uploadFinish.emit(addresses as UploadedPictures);
  }

  /** Lays a transparent file input over the element, so that the tap opens the browser's own chooser. */
  private appendFileInput(): void {
    Object.assign(this.element.style, { position: 'relative', overflow: 'hidden', cursor: 'pointer' });
    const input = document.createElement('input');
    Object.assign(input, {
      type: 'file',
      accept: 'image/*',
      name: 'global-pic-select',
      id: `webview-image-picker-${Date.now()}-${Math.floor(Math.random() * 1000)}`,
    });
    // The large type makes the input's own button cover the whole element.
    const cover = { position: 'absolute', top: '0', right: '0', height: '100%', fontSize: '50px' };
    Object.assign(input.style, { ...cover, opacity: '0', cursor: 'pointer' });
    input.addEventListener('change', () => void this.uploadChosenFile(input));
    // A button of the screen framework keeps the taps to itself.
    this.element.addEventListener('click', ({ target }) => {
      if (target !== input && !this.isUploading) input.click();
    });
    this.element.append(input);
  }

  private async uploadChosenFile(input: HTMLInputElement): Promise<void> {
    const file = input.files?.[0];
    const dataUrl = file && (await readAsDataUrl(file));
    // Otherwise the same picture could not be chosen again.
    input.value = '';
    if (!dataUrl) return;
    input.hidden = true;
    await this.uploadImages([dataUrl]);
    input.hidden = false;
  }
}

/** The same for small square pictures of people and teams. */
@Directive({ selector: '[appAvatarPicker]' })
export class AvatarPickerDirective extends ImagePickerDirective {
  override readonly cameraOptions = { quality: 50, targetWidth: 500, targetHeight: 500, allowEdit: true };
}

/** The real progress is unknown; a number that slows down without ever reaching 100 shows that the upload is alive. */
function uploadingText(): () => string {
  const start = Date.now();
  return () => `图片上传中...${Math.floor((200 / Math.PI) * Math.atan((Date.now() - start) / 2500))}%`;
}

function readAsDataUrl(file: File): Promise<string> {
  return new Promise((resolve) => {
    const reader = new FileReader();
    reader.onloadend = () => resolve((reader.result as string) ?? '');
    reader.readAsDataURL(file);
  });
}

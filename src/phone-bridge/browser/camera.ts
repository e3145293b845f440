/*
 * Takes the place of the phone's camera: a picture comes from the settings, a sample sheet or a
 * file chooser, is cut and scaled as the options ask, and is written to the files in memory. The
 * caller gets an address of the stored file and not the picture itself. Null means that no picture
 * was taken, and then nothing is stored.
 */
import type { CameraOptions, CameraPlugin } from '../phone-bridge';
import { ask } from './dialog';
import { toDataUrl, type MemoryFiles } from './memory-files';
import { photograph, samplePictures } from './sample-pictures';
import type { PhoneStandInSettings } from './steering';

export function camera(settings: PhoneStandInSettings, files: MemoryFiles): CameraPlugin {
  return {
    async getPicture(options) {
      // Only undefined brings up the choice; a picture of null in the settings acts as a user who
      // cancels, without any dialog.
      const taken =
        settings.picture === undefined ? await choosePicture(options, settings.samplePictures) : settings.picture;
      if (!taken) return null;
      const picture = await develop(taken, options);
      const fileName = `${Date.now()}.${picture.startsWith('data:image/png') ? 'png' : 'jpg'}`;
      // The form of the answer depends on the platform: a content address on Android, elsewhere
      // the path in the temporary directory.
      if (settings.platform === 'Android') {
        files.write(files.externalRootDirectory, fileName, picture);
        return files.contentAddress(fileName);
      }
      files.write(files.tempDirectory, fileName, picture);
      return files.tempDirectory + fileName;
    },
  };
}

/** A picture file, or one of the sheets that lie ready. Nobody takes those for a portrait. */
async function choosePicture(options: CameraOptions, samples: string): Promise<string | null> {
  const sheets = options.allowEdit ? [] : await samplePictures(samples);
  if (!sheets.length) return chooseFile(options);
  // Each choice holds a function, so a sheet is photographed, or the file chooser opened, only
  // once it has been picked.
  const take = await ask<() => Promise<string | null>>({
    from: '手机',
    title: '要拍什么？',
    choices: [
      { label: '选择图片文件', value: () => chooseFile(options) },
      ...sheets.map(({ label, address }) => ({ label, value: () => photograph(address) })),
      { label: '取消', value: async () => null },
    ],
  });
  return take();
}

/** On a phone's browser the file chooser of the camera opens the camera itself. */
function chooseFile({ sourceType }: CameraOptions): Promise<string | null> {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = 'image/*';
  input.hidden = true;
  if (sourceType === 'camera') input.setAttribute('capture', 'environment');
  document.body.append(input);

  return new Promise<string | null>((resolve, reject) => {
    // Without this, closing the chooser with no file would leave the caller waiting for ever.
    input.addEventListener('cancel', () => resolve(null));
    input.addEventListener('change', () => {
      const file = input.files?.[0];
      if (file) toDataUrl(file).then(resolve, reject);
      else resolve(null);
    });
    input.click();
  }).finally(() => input.remove());
}

/** Cuts and scales as the camera plugin does; where a phone lets the user cut out a square, this takes the middle. */
async function develop(picture: string, options: CameraOptions) {
  const { targetWidth = Infinity, targetHeight = Infinity, allowEdit, quality = 50 } = options;
  // With nothing to cut or scale the picture goes through untouched, so quality and encodingType
  // have no effect on it.
  if (!allowEdit && targetWidth === Infinity && targetHeight === Infinity) return picture;

  const image = new Image();
  image.src = picture;
  await image.decode();
  const side = Math.min(image.naturalWidth, image.naturalHeight);
  const width = allowEdit ? side : image.naturalWidth;
  const height = allowEdit ? side : image.naturalHeight;
  // The 1 keeps small pictures from being enlarged. A picture of 4000 by 3000 with targets of 1000
  // each gets min(1, 0.25, 0.33) = 0.25 and becomes 1000 by 750. With allowEdit the middle square
  // of 3000 is cut first, from left 500 and top 0, and becomes 1000 by 1000.
  const scale = Math.min(1, targetWidth / width, targetHeight / height);

  const canvas = document.createElement('canvas');
  canvas.width = Math.round(width * scale);
  canvas.height = Math.round(height * scale);
  const left = (image.naturalWidth - width) / 2;
  const top = (image.naturalHeight - height) / 2;
  canvas.getContext('2d')?.drawImage(image, left, top, width, height, 0, 0, canvas.width, canvas.height);
  // The options count quality up to 100, the canvas up to 1; for PNG the canvas ignores it.
  return canvas.toDataURL(options.encodingType === 'png' ? 'image/png' : 'image/jpeg', quality / 100);
}

import type { FilePathPlugin, FilePlugin } from '../phone-bridge';

const contentStore = 'content://media/';

/** The phone's files, kept as data URLs for as long as the app runs. */
export class MemoryFiles implements FilePlugin, FilePathPlugin {
  readonly externalRootDirectory = 'file:///storage/emulated/0/';
  readonly tempDirectory = 'file:///private/var/mobile/tmp/';

  private readonly files = new Map<string, string>();

  write(directory: string, fileName: string, dataUrl: string) {
    this.files.set(directory + fileName, dataUrl);
  }

  /** Android hands pictures out by an address of its content store, and only the file path can be read. */
  contentAddress(fileName: string) {
    return contentStore + fileName;
  }

  async resolveNativePath(address: string) {
    return address.startsWith(contentStore) ? this.externalRootDirectory + address.slice(contentStore.length) : address;
  }

  async readAsDataURL(directory: string, fileName: string) {
    const file = this.files.get(directory + fileName);
    if (!file) throw new Error(`No such file: ${directory}${fileName}`);
    return file;
  }
}

export function toDataUrl(file: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(file);
  });
}

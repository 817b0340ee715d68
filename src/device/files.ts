import { Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';

interface SavedFile {
  name: string;
  address: string;
}

/** Downloads files and opens them: on a phone in the app that shows their kind, in a browser as its download. */
@Injectable({ providedIn: 'root' })
export class DeviceFiles {
  /** Saves a file in the app's private data folder. Fails with a text for the user. */
  async download(source: string, name: string): Promise<SavedFile> {
    if (!Capacitor.isNativePlatform()) return { name, address: URL.createObjectURL(await fetchFile(source)) };

    const { Directory, Filesystem } = await import('@capacitor/filesystem');
    const { FileTransfer } = await import('@capacitor/file-transfer');
    const { uri } = await Filesystem.getUri({ directory: Directory.Data, path: plainName(name) });
    await FileTransfer.downloadFile({ url: source, path: uri });
    return { name, address: uri };
  }

  /** Fails when the phone has no app for this media type. */
  async open({ name, address }: SavedFile, mediaType: string) {
    if (!Capacitor.isNativePlatform()) return saveInBrowser(address, name);

    const { FileOpener } = await import('@capacitor-community/file-opener');
    await FileOpener.open({ filePath: address, contentType: mediaType });
  }
}

/**
 * A name that reads the same in an address and out of it: the transfer saves under the address as it stands, while
 * the opener decodes it first.
 */
const plainName = (name: string) => name.replace(/[^\w.-]+/g, '_');

/** The user waits behind a cover: after this long a download in a browser is given up. */
const PATIENCE = 120_000;

async function fetchFile(source: string): Promise<Blob> {
  const response = await fetch(source, { signal: AbortSignal.timeout(PATIENCE) }).catch(fail);
  if (!response.ok) throw new Error(`The file could not be downloaded (${response.status})`);
  return response.blob().catch(fail);
}

const fail = (): never => {
  throw new Error('The server could not be reached');
};

/** Never opened in a tab: a page among the company's files would run as a part of the app. */
function saveInBrowser(address: string, name: string) {
  const link = document.createElement('a');
  link.href = address;
  link.download = name;
  link.click();
  setTimeout(() => URL.revokeObjectURL(address), 60_000);
}

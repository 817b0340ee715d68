import { inject, Injectable } from '@angular/core';
import { MIMETypes } from '../../constants/identifiers';
import { DOWNLOAD_ENDPOINT } from '../../constants/settings';
import { ERROR_MESSAGE } from '../../constants/texts/common';
import { Overlays } from '../../core/overlays';
import { DeviceFiles } from '../../device/files';
import { fileNameOf, storedFile } from './stored-file';

const NO_APP = (_failure: Error) => 'No App found to open this file';

/** A document of the server, as screens ask for it. */
export interface DownloadRequest {
  filePath: string;
  /** Where the server names none, the path does. */
  fileName: string | null;
}

declare module '../../core/topics' {
  interface Topics {
    downloadFile: [request: DownloadRequest];
  }
}

/** Fetches documents from the server and shows them. */
@Injectable({ providedIn: 'root' })
export class Downloads {
  private readonly files = inject(DeviceFiles);
  private readonly overlays = inject(Overlays);

  /**
   * The base address and the media type can be others than the documents' server and the name's own type, and
   * so can what is said when the phone cannot open the file.
   */
  async downloadAndOpen(
    { filePath, fileName }: DownloadRequest,
    { base = DOWNLOAD_ENDPOINT, mediaType = '', unopened = NO_APP } = {},
  ) {
    const source = storedFile(filePath, base);
    const name = fileNameOf(fileName) ?? fileNameOf(filePath);
    if (!source || !name) return this.overlays.toast(ERROR_MESSAGE);

    try {
      // Covered to the end, or the file would open over whatever the user has gone on to. No download waits for ever.
      const file = await this.overlays.withOverlay(
        'Please Wait Downloading File..',
        this.files.download(source, name),
      );
      await this.files
        .open(file, mediaType || mediaTypeOf(name))
        .catch((failure: Error) => alert(unopened(failure)));
    } catch (failure) {
      this.overlays.toast((failure as Error).message || ERROR_MESSAGE);
    }
  }
}

/** Cameras write their extensions in capitals as often as not. */
const PICTURE_TYPES = new Map([
  ['.jpg', MIMETypes.jpg],
  ['.jpeg', MIMETypes.jpg],
  ['.png', MIMETypes.png],
  ['.bmp', MIMETypes.bmp],
  ['.heic', 'image/heic'],
  ['.heif', 'image/heif'],
]);

/** Older documents open with the types of the newer formats. */
function mediaTypeOf(fileName: string): string {
  const extension = fileName.slice(fileName.lastIndexOf('.'));
  switch (extension) {
    case '.xls':
    case '.xlsx':
      return MIMETypes.xlsx;
    case '.doc':
    case '.docx':
      return MIMETypes.docx;
    case '.pdf':
      return MIMETypes.pdf;
    default:
      return PICTURE_TYPES.get(extension.toLowerCase()) ?? MIMETypes.txt;
  }
}

import { inject, Injectable } from '@angular/core';
import { FILE_UPLOADED_SUCCESSFULLY, UPLOADING } from '../../constants/texts/common';
import { EventBus } from '../../core/event-bus';
import { Overlays } from '../../core/overlays';
import { Path } from '../../core/path';
import { asReply, isRecord, wordsOf } from '../../core/reply';
import { ServerClient } from '../../core/server-client';

/** What the server says about a file that it has stored. */
export interface UploadReply {
  /** The full path on the server; `storedPath` makes of it what records hold. */
  path: string;
  FileName: string;
  FileContentType: string;
  /** Given back as it came with the forms that ask for it. */
  FileContent?: unknown;
}

/** Sends files to the server, one at a time. */
@Injectable({ providedIn: 'root' })
export class Uploads {
  private readonly bus = inject(EventBus);
  private readonly overlays = inject(Overlays);
  private readonly server = inject(ServerClient);

  /** Nothing when the file was not stored. The user is told either way, of a refusal in the server's words. */
  async uploadFile(file: File, action: Path, overlay = UPLOADING): Promise<UploadReply | undefined> {
    const sending = this.server.upload(action, file, file.name).catch(asReply);
    const reply = await this.overlays.withOverlay(overlay, sending);
    const stored = isStored(reply) ? reply : undefined;
    this.bus.publish('toastMessage', stored ? FILE_UPLOADED_SUCCESSFULLY : wordsOf(reply));
    return stored;
  }
}

const isStored = (reply: unknown): reply is UploadReply =>
  isRecord(reply) && !!reply['FileName'] && typeof reply['path'] === 'string' && reply['path'] !== '';

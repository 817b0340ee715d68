import { computed, inject, signal } from '@angular/core';
import {
  DELETE_DOCUMENT,
  DELETE_DOCUMENT_ALERT_MSG,
  DELETE_IMAGE,
  DELETE_IMAGE_ALERT_MSG,
} from '../../constants/texts/common';
import { Path } from '../../core/path';
import { Questions } from '../../core/questions';
import { PhotoCapture } from './photo-capture';
import { isDocument, storedPath } from './stored-file';
import { UploadReply, Uploads } from './uploads';

/** A file that the server has, as a record names it. */
export interface StoredFile {
  name: string;
  type?: string | null;
  path: string;
  /** What the server answered, where the file was uploaded on this screen. */
  reply?: UploadReply;
}

interface AttachmentSettings {
  action: Path;
  /** What the record holds of the full path that the upload answers; without it, `storedPath`. */
  pathOf?: (fullPath: string, reply: UploadReply) => string;
  /** The name that an uploaded file goes by; without it, the one that the server gave it. */
  nameOf?: (picked: File) => string;
}

/**
 * The one document or photo of a form: none, picked on the phone, or stored on the server. The form's own
 * "Add File" calls `add`, so the form decides when that is offered.
 *
 *   document = new Attachment({ action: path`Store/UploadIndentDocument` });
 *
 *   <single-attachment [of]="document"><file-picture [source]="document.picture()" /></single-attachment>
 *
 * A form posts `stored()`, and does not save while the state is "picked".
 */
export class Attachment {
  private readonly capture = inject(PhotoCapture);
  private readonly questions = inject(Questions);
  private readonly uploads = inject(Uploads);

  private readonly file = signal<{ local?: File; stored?: StoredFile }>({});

  readonly stored = computed(() => this.file().stored);
  readonly state = computed(() => (this.stored() ? 'stored' : this.file().local ? 'picked' : 'none'));
  readonly name = computed(() => this.stored()?.name ?? this.file().local?.name);
  /** What was picked here is not fetched back from the server. */
  readonly picture = computed(() => this.file().local ?? this.stored()?.path);

  constructor(private readonly settings: AttachmentSettings) {}

  /** Starts from the file of a stored record, or from none. */
  set(stored: StoredFile | undefined) {
    this.file.set({ stored });
  }

  /** Takes the place of the file before it, unless the user backs out. */
  async add(...how: Parameters<PhotoCapture['capture']>) {
    const local = await this.capture.capture(...how);
    if (local) this.file.set({ local });
  }

  async upload() {
    const { action, pathOf, nameOf } = this.settings;
    const { local } = this.file();
    const reply = local && (await this.uploads.uploadFile(local, action));
    if (!reply || this.file().local !== local) return;
    const name = nameOf?.(local) ?? reply.FileName;
    const path = pathOf?.(reply.path, reply) ?? storedPath(reply.path);
    this.file.set({ local, stored: { name, type: reply.FileContentType, path, reply } });
  }

  /** The server keeps its copy; the form lets go of it. */
  async delete() {
    const [title, question] = isDocument(this.name())
      ? [DELETE_DOCUMENT, DELETE_DOCUMENT_ALERT_MSG]
      : [DELETE_IMAGE, DELETE_IMAGE_ALERT_MSG];
    if (await this.questions.confirm(title, question)) this.set(undefined);
  }
}

import { Component, inject, input } from '@angular/core';
import { EventBus } from '../../core/event-bus';
import { path } from '../../core/path';
import { Attachment, StoredFile } from '../../shared/files/attachment';
import { DownloadRequest } from '../../shared/files/downloads';
import { FilePicture } from '../../shared/files/file-picture';
import { SingleAttachment } from '../../shared/files/single-attachment';
import { isDocument } from '../../shared/files/stored-file';

/** The file of a request, or that of its closure. */
export const requestAttachment = () =>
  new Attachment({ action: path`ITServiceRequest/UploadITServiceRequestDocument` });

/** The stored file that a request names. Unless a name is given, it is shown without its folders. */
export const storedAs = (value: string, name = value.slice(value.lastIndexOf('/') + 1)): StoredFile => ({
  name,
  path: `/UploadedFiles/ITServiceRequest/${value.replace('~', '')}`,
});

/** A file with its preview, where it is a picture. Once the server has it, its name opens it, and it stays. */
@Component({
  selector: 'request-file',
  imports: [FilePicture, SingleAttachment],
  template: `
    <single-attachment [of]="of()" [label]="label()" [mayDeleteStored]="false" [open]="downloadFile">
      @if (!isDocument(of().name())) {
        <file-picture [source]="of().picture()" />
      }
    </single-attachment>
  `,
  styles: ':host { display: contents; }',
})
export class RequestFile {
  private readonly bus = inject(EventBus);

  readonly of = input.required<Attachment>();
  readonly label = input('File Name');

  protected readonly isDocument = isDocument;

  protected readonly downloadFile = (file: StoredFile) =>
    this.bus.publish('downloadFile', { filePath: file.path, fileName: file.name } satisfies DownloadRequest);
}

import { Component, inject, input } from '@angular/core';
import { EventBus } from '../../core/event-bus';
import { list } from '../../core/reply';
import { AppIcon } from '../icons/app-icon';
import { fileNameOf } from './stored-file';

/** One document that is attached to a transaction. */
interface DocumentFile {
  FilePath: string;
  FileName: string | null;
  DocumentName?: string | null;
}

/** The server has several ways of saying that a transaction has no documents. */
export const documentsIn = (reply: unknown) => list<DocumentFile>(reply) ?? 'nothing there';

/** A line for each document; a tap downloads and opens it. */
@Component({
  selector: 'document-links',
  imports: [AppIcon],
  template: `
    @for (file of files(); track $index) {
      <button class="plain file" (click)="download(file)">
        <app-icon name="attach" /> {{ file[namedBy()] || fileNameOf(file.FilePath) }}
      </button>
    }
  `,
  styles: `
    .file {
      display: flex;
      gap: 8px;
      align-items: center;
      width: 100%;
      min-height: 44px;
      color: var(--ion-color-primary);
      font-size: 14px;
      overflow-wrap: anywhere;
    }
  `,
})
export class DocumentLinks {
  private readonly bus = inject(EventBus);

  readonly files = input.required<DocumentFile[]>();
  readonly namedBy = input<'FileName' | 'DocumentName'>('FileName');

  protected readonly fileNameOf = fileNameOf;

  protected download({ FilePath, FileName }: DocumentFile) {
    this.bus.publish('downloadFile', { filePath: FilePath, fileName: FileName });
  }
}

import { Component, inject, input, OnInit, signal } from '@angular/core';
import { EventBus } from '../../core/event-bus';
import { list } from '../../core/reply';
import { CommonService } from '../../services/common-service';
import { AppIcon } from '../icons/app-icon';
import { FoldSection } from '../cards/fold-section';

/** One document that is attached to a transaction. */
export interface DocumentFile {
  FilePath: string;
  FileName: string;
}

/** The documents of a transaction; a tap downloads and opens one. There is no section without documents. */
@Component({
  selector: 'document-section',
  imports: [AppIcon, FoldSection],
  template: `
    @if (documentFiles().length) {
      <fold-section heading="Documents ({{ documentFiles().length }})">
        @for (file of documentFiles(); track $index) {
          <button class="plain file" (click)="download(file)">
            <app-icon name="attach" /> {{ file.FileName }}
          </button>
        }
      </fold-section>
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
export class DocumentSection implements OnInit {
  private readonly bus = inject(EventBus);
  private readonly commonService = inject(CommonService);

  /** The server's code of the kind of transaction. */
  readonly type = input.required<number>();
  readonly transactionId = input.required<number>();
  /** Runs when the request fails; as a rule nobody is told. */
  readonly failed = input<(failure: unknown) => void>();

  protected readonly documentFiles = signal<DocumentFile[]>([]);

  async ngOnInit() {
    try {
      const reply = await this.commonService.downloadDocument(this.type(), this.transactionId());
      this.documentFiles.set(list<DocumentFile>(reply) ?? []);
    } catch (failure) {
      this.failed()?.(failure);
    }
  }

  protected download({ FilePath, FileName }: DocumentFile) {
    this.bus.publish('downloadFile', { filePath: FilePath, fileName: FileName });
  }
}

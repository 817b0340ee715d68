import { Component, computed, inject, input, OnInit } from '@angular/core';
import { EventBus } from '../../core/event-bus';
import { loadable } from '../../core/loadable';
import { list } from '../../core/reply';
import { CommonService } from '../../services/common-service';
import { LoadNotice } from '../cards/load-notice';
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
  imports: [AppIcon, FoldSection, LoadNotice],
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
    <load-notice section="Documents" [of]="documents" />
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

  protected readonly documents = loadable({
    fetch: () => this.commonService.downloadDocument(this.type(), this.transactionId()),
    read: (reply) => list<DocumentFile>(reply) ?? 'nothing there',
    failureToast: (failure) => {
      this.failed()?.(failure);
      return false;
    },
  });
  protected readonly documentFiles = computed(() => this.documents.rows());

  ngOnInit() {
    void this.documents.load();
  }

  protected download({ FilePath, FileName }: DocumentFile) {
    this.bus.publish('downloadFile', { filePath: FilePath, fileName: FileName });
  }
}

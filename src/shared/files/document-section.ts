import { Component, computed, inject, input, OnInit } from '@angular/core';
import { loadable } from '../../core/loadable';
import { CommonService } from '../../services/common-service';
import { LoadNotice } from '../cards/load-notice';
import { FoldSection } from '../cards/fold-section';
import { DocumentLinks, documentsIn } from './document-links';

/** The documents of a transaction; a tap downloads and opens one. There is no section without documents. */
@Component({
  selector: 'document-section',
  imports: [DocumentLinks, FoldSection, LoadNotice],
  template: `
    @if (documentFiles().length) {
      <fold-section [heading]="heading()(documentFiles().length)" [foldsBy]="foldsBy()">
        <document-links [files]="documentFiles()" />
      </fold-section>
    }
    <load-notice section="Documents" [of]="documents" />
  `,
})
export class DocumentSection implements OnInit {
  private readonly commonService = inject(CommonService);

  /** The server's code of the kind of transaction. */
  readonly type = input.required<number>();
  readonly transactionId = input.required<number>();
  readonly heading = input((count: number) => `Documents (${count})`);
  /** As a rule the tap that opens a document closes the list. */
  readonly foldsBy = input<'any tap' | 'heading'>('any tap');
  /** Runs when the request fails; as a rule nobody is told. */
  readonly failed = input<(failure: unknown) => void>();

  protected readonly documents = loadable({
    fetch: () => this.commonService.downloadDocument(this.type(), this.transactionId()),
    read: documentsIn,
    failureToast: (failure) => {
      this.failed()?.(failure);
      return false;
    },
  });
  protected readonly documentFiles = computed(() => this.documents.rows());

  ngOnInit() {
    void this.documents.load();
  }
}

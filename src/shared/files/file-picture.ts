import { booleanAttribute, Component, computed, effect, inject, input, signal } from '@angular/core';
import { NOT_FOUND_IMAGE } from '../../constants/images';
import { Navigation } from '../../core/navigation';
import { ScreenCode } from '../../core/screen-code';
import { to } from '../../core/screens';
import { DocumentLinks } from './document-links';
import { ImageModal } from './image-modal';
import { isDocument, storedFile } from './stored-file';

/** A file on the phone, or one that the server stores under this path, as a picture. */
@Component({
  selector: 'file-picture',
  imports: [DocumentLinks],
  template: `
    @if (document(); as path) {
      <document-links [files]="[{ FilePath: path, FileName: null }]" (click)="$event.stopPropagation()" />
    } @else if (address(); as address) {
      @if (enlarges()) {
        <button type="button" class="plain" aria-label="Enlarge" (click)="enlarge($event, address)">
          <img [src]="address" alt="" (error)="showMissing()" />
        </button>
      } @else {
        <img [src]="address" alt="" (error)="showMissing()" />
      }
    }
  `,
  styles: `
    :host {
      display: contents;
    }
    button,
    img {
      display: block;
      width: 100%;
      height: var(--picture-height, 200px);
      border-radius: 10px;
      background: var(--ground);
      object-fit: contain;
    }
  `,
})
export class FilePicture {
  private readonly navigation = inject(Navigation);

  readonly source = input.required<File | string | null | undefined>();
  /**
   * A placeholder stands for what cannot be shown, and a stored document that is no picture is opened at a tap;
   * without this, nothing stands there.
   */
  readonly marksMissing = input(false, { transform: booleanAttribute });
  /** A tap shows it over the whole screen. */
  readonly enlarges = input(false, { transform: booleanAttribute });

  private readonly missing = computed(() => (this.marksMissing() ? NOT_FOUND_IMAGE : undefined));
  protected readonly address = signal<string | undefined>(undefined);
  protected readonly document = computed(() => {
    const source = this.source();
    return this.marksMissing() && typeof source === 'string' && isDocument(source) ? source : undefined;
  });

  constructor() {
    inject(ScreenCode).keep('ImageModal', ImageModal);
    effect((onCleanup) => {
      const source = this.source();
      if (isDocument(source instanceof File ? source.name : source)) return this.address.set(undefined);
      if (!(source instanceof File)) return this.address.set(storedFile(source) ?? this.missing());
      const local = URL.createObjectURL(source);
      this.address.set(local);
      onCleanup(() => URL.revokeObjectURL(local));
    });
  }

  /** The picture alone reacts, not the section around it. */
  protected enlarge(tap: Event, imageData: string) {
    tap.stopPropagation();
    this.navigation.open(to('ImageModal', { imageData }));
  }

  protected showMissing() {
    this.address.set(this.missing());
  }
}

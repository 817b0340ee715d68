import { Component, effect, input, signal } from '@angular/core';
import { storedFile } from './stored-file';

/** A file on the phone, or one that the server stores under this path, as a picture. */
@Component({
  selector: 'file-picture',
  template: `
    @if (address(); as address) {
      <img [src]="address" alt="" (error)="showMissing()" />
    }
  `,
  styles: `
    :host {
      display: contents;
    }
    img {
      display: block;
      width: 100%;
      height: 200px;
      border-radius: 10px;
      background: var(--ground);
      object-fit: contain;
    }
  `,
})
export class FilePicture {
  readonly source = input.required<File | string | null | undefined>();
  /** Stands for what cannot be shown; without it, nothing does. */
  readonly missing = input<string>();

  protected readonly address = signal<string | undefined>(undefined);

  constructor() {
    effect((onCleanup) => {
      const source = this.source();
      if (!(source instanceof File)) return this.address.set(storedFile(source) ?? this.missing());
      const local = URL.createObjectURL(source);
      this.address.set(local);
      onCleanup(() => URL.revokeObjectURL(local));
    });
  }

  protected showMissing() {
    this.address.set(this.missing());
  }
}

import { afterNextRender, Component, ElementRef, input, model, viewChild } from '@angular/core';
import { AppIcon } from '../icons/app-icon';

/**
 * A search bar that stands in a `ScreenFrame` in place of its title, and takes the focus when it appears. What it
 * holds, such as a button that ends the search, stands behind the text.
 *
 *   <title-search placeholder="Name / Code" [text]="text()" (textChange)="search($event)" />
 */
@Component({
  selector: 'title-search',
  imports: [AppIcon],
  template: `
    <span class="box">
      <input
        #entry
        type="text"
        role="searchbox"
        enterkeyhint="search"
        autocomplete="off"
        [attr.aria-label]="placeholder()"
        [placeholder]="placeholder()"
        [value]="entry.value.trim() === text() ? entry.value : text()"
        (input)="text.set(entry.value.trim())"
        (keydown.enter)="entry.blur()"
      />
      @if (text()) {
        <button type="button" class="plain" aria-label="Clear" (click)="text.set(''); focus()">
          <app-icon name="close-circle" />
        </button>
      }
    </span>
    <ng-content />
  `,
  styles: `
    :host,
    .box {
      display: flex;
      align-items: center;
    }
    :host {
      padding-inline: 4px 8px;
    }
    .box {
      flex: 1;
      min-width: 0;
      border-radius: 10px;
      background: var(--paper);
      color: var(--ink);
    }
    input {
      width: 100%;
      height: 44px;
      padding: 0 12px;
      border: 0;
      outline: 0;
      background: none;
      font: inherit;
      text-overflow: ellipsis;
    }
    button {
      display: grid;
      flex: 0 0 44px;
      height: 44px;
      place-items: center;
      color: var(--icon);
      font-size: 20px;
    }
  `,
})
export class TitleSearch {
  readonly placeholder = input.required<string>();
  /** Without the blank that a phone's keyboard adds behind a name: nobody would be found with it. */
  readonly text = model('');

  private readonly entry = viewChild.required<ElementRef<HTMLInputElement>>('entry');

  constructor() {
    afterNextRender(() => this.focus());
  }

  /** A screen that is still sliding in can't take the focus: it calls this once it stands. */
  focus() {
    this.entry().nativeElement.focus({ preventScroll: true });
  }
}

import { Component, input } from '@angular/core';
import { AppIcon } from '../icons/app-icon';

/** An address to write to or a number to call. Without one, the icon stands alone and leads nowhere. */
@Component({
  selector: 'contact-link',
  imports: [AppIcon],
  template: `
    <app-icon [name]="by()" />
    @if (to(); as to) {
      <a [href]="schemes[by()] + to">{{ text() ?? to }}</a>
    }
  `,
  styles: `
    :host {
      display: flex;
      align-items: center;
      gap: 8px;
      min-height: var(--contact-height, 44px);
      color: var(--ion-color-primary);
    }
    a {
      display: flex;
      align-items: center;
      align-self: stretch;
      color: inherit;
      overflow-wrap: anywhere;
      text-decoration: none;
    }
  `,
})
export class ContactLink {
  readonly by = input.required<'mail' | 'call'>();
  readonly to = input.required<string | null | undefined>();
  /** Is shown in place of the address. */
  readonly text = input<string>();

  protected readonly schemes = { mail: 'mailto:', call: 'tel:' };
}

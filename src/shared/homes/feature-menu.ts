/*
 * The entries that a feature hands in pass through one computed filter and become a column of
 * buttons inside a `ScreenFrame`. Each button uses its destination twice: the name alone goes to
 * `LeadsTo`, which has the screen's code fetched while the button is in sight, and the whole
 * destination goes to `Navigation` on a tap.
 */
import { Component, computed, inject, input } from '@angular/core';
import { Navigation } from '../../core/navigation';
import { Destination } from '../../core/screens';
import { LeadsTo } from '../frames/leads-to';
import { ScreenFrame } from '../frames/screen-frame';
import { AppIcon } from '../icons/app-icon';
import { IconName } from '../icons/icon-name';

interface MenuEntry {
  /**
   * Also the key by which the template tracks the buttons, so it has to be unique within a menu.
   */
  text: string;
  icon: IconName;
  opens: Destination;
}

/** An entry that needs a right is written `mayAdd && { … }`. */
export type MenuEntries = (MenuEntry | false)[];

/** The small menu of a feature: a title, and its ways in one below the other. */
@Component({
  selector: 'feature-menu',
  imports: [AppIcon, LeadsTo, ScreenFrame],
  template: `
    <screen-frame [title]="title()">
      @for (entry of offered(); track entry.text) {
        <button class="card" [leadsTo]="entry.opens.name" (click)="navigation.open(entry.opens)">
          <app-icon class="sign" [name]="entry.icon" />
          <span>{{ entry.text }}</span>
          <app-icon name="chevron-forward" />
        </button>
      }
    </screen-frame>
  `,
  styles: `
    button {
      display: flex;
      align-items: center;
      gap: 14px;
      width: calc(100% - 24px);
      min-height: 76px;
      padding-right: 6px;
      color: inherit;
      font: inherit;
      font-weight: 600;
      text-align: start;
    }
    button:active {
      background: var(--ground);
    }
    span {
      flex: 1;
    }
    app-icon {
      color: var(--ion-color-primary);
    }
    .sign {
      padding: 11px;
      border-radius: 12px;
      background: rgb(var(--ion-color-primary-rgb), 0.1);
      font-size: 22px;
    }
  `,
  host: { class: 'whole-screen' },
})
export class FeatureMenu {
  protected readonly navigation = inject(Navigation);

  readonly title = input.required<string>();
  readonly entries = input.required<MenuEntries>();

  /**
   * Drops what a missing right leaves behind: `[false, entry]` becomes `[entry]`, in the same
   * order. Comparing with `false` also narrows the type, so the template can read `entry.opens`
   * unchecked.
   */
  protected readonly offered = computed(() => this.entries().filter((entry) => entry !== false));
}

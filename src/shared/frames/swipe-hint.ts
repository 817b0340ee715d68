import { Component } from '@angular/core';
import { AppIcon } from '../icons/app-icon';

/** Says that pulling the content down counts again. */
@Component({
  selector: 'swipe-hint',
  imports: [AppIcon],
  template: `<app-icon name="arrow-down" /> Swipe Down to refresh`,
  styles: `
    :host {
      display: flex;
      align-items: center;
      justify-content: center;
      gap: 6px;
      padding: 16px;
      color: var(--ink-soft);
      font-size: 14px;
    }
  `,
})
export class SwipeHint {}

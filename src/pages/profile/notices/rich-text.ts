/*
 * Draws an HTML string in a div and handles clicks on that div, since the links inside are not
 * part of the template and cannot carry bindings.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** Formatted text of the server, cleaned by the framework; its links open outside the app. */
@Component({
  selector: 'rich-text',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `<div [innerHTML]="html()" (click)="openOutside($event)"></div>`,
  styles: `
    div {
      overflow-x: auto;
      overflow-wrap: break-word;
    }
    div ::ng-deep > :first-child {
      margin-top: 0;
    }
    div ::ng-deep > :last-child {
      margin-bottom: 0;
    }
    div ::ng-deep :is(th, td) {
      padding: 4px 8px;
    }
    div ::ng-deep img {
      max-width: 100%;
      height: auto;
    }
  `,
})
export class RichText {
  readonly html = input.required<string>();

  protected openOutside(tap: Event) {
    // The tap may land on an image or bold text within a link, so the nearest enclosing anchor is
    // looked up.
    const link = (tap.target as Element).closest('a');
    if (!link) return;
    // Comes before the scheme test, so a link with another scheme does nothing at all.
    tap.preventDefault();
    if (/^(https?|mailto|tel):/.test(link.href)) window.open(link.href, '_blank', 'noopener');
  }
}

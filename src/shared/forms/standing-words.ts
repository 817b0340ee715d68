import { Component, input, OnInit, Signal } from '@angular/core';

/** What sends a record, and tells how that stands. */
interface Sender {
  standing: Signal<string | undefined>;
  /** Set where the words are on the screen, and need no toast. */
  tellsStanding?: boolean;
}

/** Above the buttons: how a record stands that was sent, and is not done with. */
@Component({
  selector: 'standing-words',
  template: `
    @if (of().standing(); as words) {
      <p role="alert">{{ words }}</p>
    }
  `,
  styles: `
    p {
      margin: 0;
      padding: 8px 16px;
      border-top: 1px solid var(--line);
      color: var(--waiting);
      font-weight: 600;
    }
  `,
})
export class StandingWords implements OnInit {
  readonly of = input.required<Sender>();

  ngOnInit() {
    this.of().tellsStanding = true;
  }
}

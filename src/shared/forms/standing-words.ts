import { Component, input, OnInit } from '@angular/core';
import { SaveFlow } from './save-flow';

/** Above the buttons of a form: how a record stands that was sent, and is not done with. */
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
  readonly of = input.required<SaveFlow>();

  ngOnInit() {
    this.of().tellsStanding = true;
  }
}

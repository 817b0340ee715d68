import { ChangeDetectorRef, Component, DestroyRef, ElementRef, inject, input, OnInit } from '@angular/core';
import { ControlContainer } from '@angular/forms';
import { ScreenFrame } from '../frames/screen-frame';
import { SaveFlow } from './save-flow';
import { StandingWords } from './standing-words';

/**
 * The frame of an entry form: its fields one below the other, locked while they must not change, and its buttons
 * at the foot. What was sent earlier, listed by a `<card-list>`, can be looked at all the same.
 *
 *   <form-frame title="Add Item" [flow]="flow" [formGroup]="form">
 *     <choice-field … />
 *     <save-button [does]="submit" [disabled]="form.invalid">Submit</save-button>
 *     <cancel-button />
 *   </form-frame>
 */
@Component({
  selector: 'form-frame',
  imports: [ScreenFrame, StandingWords],
  template: `
    <screen-frame [title]="title()" [subtitle]="subtitle()" [leave]="flow().leave">
      <ng-content select="[fixed]" ngProjectAs="[fixed]" />
      <div
        class="form-fields"
        [class.kept]="flow().state() === 'half done'"
        [inert]="flow().state() !== 'editing'"
      >
        <ng-content />
      </div>
      <div class="form-fields"><ng-content select="card-list" /></div>
      <ng-container ngProjectAs="[footer]">
        <standing-words [of]="flow()" />
        <div class="foot-buttons"><ng-content select="save-button, cancel-button" /></div>
      </ng-container>
    </screen-frame>
  `,
  styles: `
    .form-fields:empty,
    .foot-buttons:empty,
    standing-words:has(+ .foot-buttons:empty) {
      display: none;
    }
    .kept {
      opacity: 0.7;
    }
  `,
  host: { class: 'whole-screen', 'data-takes-entries': '' },
})
export class FormFrame implements OnInit {
  readonly title = input.required<string>();
  readonly subtitle = input<string>();
  readonly flow = input.required<SaveFlow>();

  /** Another screen, such as a row editor, has been opened over the form. */
  hasBeenCovered = false;

  private readonly group = inject(ControlContainer, { self: true, optional: true });
  private readonly changes = inject(ChangeDetectorRef);

  constructor() {
    const frame = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
    const notice = ({ target }: Event) => (this.hasBeenCovered ||= (target as Node).contains(frame));
    document.addEventListener('ionViewWillLeave', notice, true);
    inject(DestroyRef).onDestroy(() => document.removeEventListener('ionViewWillLeave', notice, true));
  }

  ngOnInit() {
    this.flow().markGaps = () => {
      this.group?.control?.markAllAsTouched();
      this.changes.markForCheck();
    };
  }
}

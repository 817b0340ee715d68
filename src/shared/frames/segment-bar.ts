import { Component, input, output } from '@angular/core';
import { IonSegment } from '@ionic/angular/ion-segment';
import { IonSegmentButton } from '@ionic/angular/ion-segment-button';
import { drawAfterFrame } from '../../core/frame-first';
import { AppIcon } from '../icons/app-icon';
import { IconName } from '../icons/icon-name';

interface Segment {
  value: string;
  text: string;
  icon?: IconName;
}

/**
 * The parts of a list side by side, such as its statuses. Every tap is told, also one on the shown segment; there is
 * no swiping, which would change the segment without a tap.
 *
 *   <segment-bar [segments]="segments" [shown]="segment().value" (picked)="segment.set($event)" />
 */
@Component({
  selector: 'segment-bar',
  imports: [AppIcon, IonSegment, IonSegmentButton],
  template: `
    <ion-segment [value]="shown()" [swipeGesture]="false">
      @for (segment of segments(); track segment.value) {
        <ion-segment-button [value]="segment.value" (click)="picked.emit(segment)">
          <span>
            @if (segment.icon) {
              <app-icon [name]="segment.icon" />
            }
            {{ segment.text }}
          </span>
        </ion-segment-button>
      }
    </ion-segment>
  `,
  styles: `
    :host {
      display: block;
    }
    ion-segment-button {
      --padding-start: 4px;
      --padding-end: 4px;
    }
    span {
      display: flex;
      align-items: center;
      gap: 4px;
    }
  `,
})
export class SegmentBar<S extends Segment> {
  readonly segments = input.required<readonly S[]>();
  /** The `value` of the marked segment. */
  readonly shown = input.required<string | undefined>();
  readonly picked = output<S>();

  constructor() {
    drawAfterFrame();
  }
}

/** The two parts of a screen for requests: the form for a new one, and the list of earlier ones. */
export const APPLY_OR_VIEW = [
  { value: 'apply', text: 'Apply' },
  { value: 'view', text: 'View' },
] as const;

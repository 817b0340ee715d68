/*
 * Shows the types of a check list's points as tappable cards, and a tap opens the list of points
 * for that type. It loads and saves nothing itself: the content object it was opened with supplies
 * the rows and is handed on as it came, together with the start date. The foot button only closes
 * the screen.
 */
import { Component, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { screenScope } from '../../../../core/screen-scope';
import { CardList } from '../../../../shared/cards/card-list';
import { Cells } from '../../../../shared/cards/info-cells';
import { ScreenFrame } from '../../../../shared/frames/screen-frame';
import { CheckListContent, CheckPoint } from '../check-list-content';

/** The types of a check list's points. */
@Component({
  selector: 'page-ParameterTypes',
  imports: [CardList, IonButton, ScreenFrame],
  template: `
    <screen-frame title="Parameter Types">
      <card-list
        [rows]="content().typeIDs()"
        [card]="card"
        [tappable]="true"
        (tapped)="routeToParameterList($event)"
      />
      <div ngProjectAs="[footer]" class="foot-buttons">
        <ion-button expand="block" (click)="screen.closeSelf()">Update</ion-button>
      </div>
    </screen-frame>
  `,
})
export default class ParameterTypes {
  protected readonly screen = screenScope('ParameterTypes');

  readonly content = input.required<CheckListContent>();
  readonly StartDate = input.required<string>();

  protected readonly card = (type: CheckPoint): Cells => [
    { width: 12, icon: 'list', text: type.ParameterType, tone: 'strong' },
  ];

  protected routeToParameterList(SelectedType: CheckPoint) {
    // SelectedType is the tapped row object itself, not its identifier, and travels next to the
    // content.
    this.screen.open('ParameterTypeList', {
      content: this.content(),
      SelectedType,
      StartDate: this.StartDate(),
    });
  }
}

import { Component, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { screenScope } from '../../../../core/screen-scope';
import { DocumentDetail } from '../../../../services/check-list-records';
import { CardList } from '../../../../shared/cards/card-list';
import { Cells } from '../../../../shared/cards/info-cells';
import { ScreenFrame } from '../../../../shared/frames/screen-frame';
import { CheckPoint } from '../check-list-content';

/** The types of a check list's points. Points and photos are the form's own, which the editor changes in place. */
@Component({
  selector: 'page-ParameterTypes',
  imports: [CardList, IonButton, ScreenFrame],
  template: `
    <screen-frame title="Parameter Types">
      <card-list
        [rows]="ParameterTypes()"
        [card]="card"
        [tappable]="true"
        (tapped)="routeToParameterList($event)"
      />
      <div ngProjectAs="[footer]" class="foot-buttons">
        <ion-button expand="block" (click)="updateParameters()">Update</ion-button>
      </div>
    </screen-frame>
  `,
})
export default class ParameterTypes {
  private readonly screen = screenScope('ParameterTypes');

  readonly CheckListData = input.required<CheckPoint[]>();
  readonly ParameterTypes = input.required<CheckPoint[]>();
  readonly Documents = input.required<DocumentDetail[]>();
  readonly StartDate = input.required<string>();

  protected readonly card = (type: CheckPoint): Cells => [
    { width: 12, icon: 'list', text: type.ParameterType, tone: 'strong' },
  ];

  protected routeToParameterList(SelectedType: CheckPoint) {
    this.screen.open('ParameterTypeList', {
      CheckListData: this.CheckListData(),
      ParameterTypes: this.ParameterTypes(),
      SelectedType,
      Documents: this.Documents(),
      StartDate: this.StartDate(),
    });
  }

  protected updateParameters() {
    this.screen.publish('updateParameters', this.CheckListData());
    this.screen.closeSelf();
  }
}

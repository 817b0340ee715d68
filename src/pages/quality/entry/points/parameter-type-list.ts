import { Component, computed, input, linkedSignal, signal } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { sameId } from '../../../../core/reply';
import { screenScope } from '../../../../core/screen-scope';
import { DocumentDetail } from '../../../../services/check-list-records';
import { CardList } from '../../../../shared/cards/card-list';
import { Cells } from '../../../../shared/cards/info-cells';
import { ChoiceField } from '../../../../shared/fields/choice-field';
import { ScreenFrame } from '../../../../shared/frames/screen-frame';
import { SegmentBar } from '../../../../shared/frames/segment-bar';
import { isListedUnder } from '../../answers';
import { CheckPoint } from '../check-list-content';

const SEGMENTS = [
  { value: 'optionYES', answer: 'IsYes', text: 'Yes', icon: 'checkmark' },
  { value: 'optionNO', answer: 'IsNo', text: 'NO', icon: 'close' },
  { value: 'optionNA', answer: 'IsNotApplicable', text: 'NA', icon: 'warning' },
] as const;
const STILL_TO_DO = SEGMENTS[1];

/** The points of one type by their answers. It always comes back to those that are still to be done. */
@Component({
  selector: 'page-ParameterTypeList',
  imports: [CardList, ChoiceField, IonButton, ScreenFrame, SegmentBar],
  templateUrl: './parameter-type-list.html',
})
export default class ParameterTypeList {
  protected readonly screen = screenScope('ParameterTypeList');

  readonly CheckListData = input.required<CheckPoint[]>();
  readonly ParameterTypes = input.required<CheckPoint[]>();
  readonly SelectedType = input.required<CheckPoint>();
  readonly Documents = input.required<DocumentDetail[]>();
  readonly StartDate = input.required<string>();

  protected readonly segments = SEGMENTS;
  protected readonly segment = signal<(typeof SEGMENTS)[number]>(STILL_TO_DO);
  protected readonly type = linkedSignal(() => this.SelectedType());
  private readonly documents = linkedSignal(() => this.Documents());

  protected readonly types = computed(() =>
    this.ParameterTypes().map((type) => ({ label: type.ParameterType ?? '', value: type })),
  );
  /** Counts the points that the editor has changed in place. */
  private readonly saved = signal(0);
  protected readonly points = computed(() => {
    this.saved();
    return this.CheckListData().filter(
      (point) =>
        sameId(point.ParameterTypeID, this.type().ParameterTypeID) &&
        isListedUnder(point, this.segment().answer),
    );
  });

  constructor() {
    this.screen.listen('updateDocumentsAtParameterTypeList', (list: DocumentDetail[]) =>
      this.documents.set(list),
    );
    this.screen.listen('updateParameterCheckList', () => {
      this.saved.update((count) => count + 1);
      this.tellForm();
    });
  }

  ionViewWillEnter() {
    this.segment.set(STILL_TO_DO);
  }

  protected readonly card = (point: CheckPoint): Cells => [{ width: 12, text: point.ParameterName }];

  protected setSelectedType(type: CheckPoint) {
    this.type.set(type);
    this.segment.set(STILL_TO_DO);
  }

  protected routeToEditParameter(Parameter: CheckPoint) {
    this.screen.open('EditParameter', {
      Parameter,
      StartDate: this.StartDate(),
      Documents: this.documents(),
    });
  }

  protected updateParameters() {
    this.tellForm();
    this.screen.closeSelf();
  }

  private tellForm() {
    this.screen.publish('updateParameters', this.CheckListData());
  }
}

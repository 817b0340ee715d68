/*
 * Shows the points of a shared CheckListContent that match both the chosen type and the chosen
 * answer, and opens one for editing. The list is computed from signals, so a point answered in
 * EditParameter moves to its new segment without a reload.
 */
import { Component, computed, input, linkedSignal, signal } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { sameId } from '../../../../core/reply';
import { screenScope } from '../../../../core/screen-scope';
import { CardList } from '../../../../shared/cards/card-list';
import { Cells } from '../../../../shared/cards/info-cells';
import { ChoiceField } from '../../../../shared/fields/choice-field';
import { labelOf } from '../../../../shared/fields/options';
import { ScreenFrame } from '../../../../shared/frames/screen-frame';
import { SegmentBar } from '../../../../shared/frames/segment-bar';
import { isListedUnder } from '../../answers';
import { CheckListContent, CheckPoint } from '../check-list-content';

const SEGMENTS = [
  { value: 'optionYES', answer: 'IsYes', text: 'Yes', icon: 'checkmark' },
  { value: 'optionNO', answer: 'IsNo', text: 'NO', icon: 'close' },
  { value: 'optionNA', answer: 'IsNotApplicable', text: 'NA', icon: 'warning' },
] as const;
/**
 * Unanswered points are listed under NO as well. The segment is taken by its position, so a new
 * order of SEGMENTS must be followed here.
 */
const STILL_TO_DO = SEGMENTS[1];

/** The points of one type by their answers. It always comes back to those that are still to be done. */
@Component({
  selector: 'page-ParameterTypeList',
  imports: [CardList, ChoiceField, IonButton, ScreenFrame, SegmentBar],
  templateUrl: './parameter-type-list.html',
})
export default class ParameterTypeList {
  protected readonly screen = screenScope('ParameterTypeList');

  readonly content = input.required<CheckListContent>();
  readonly SelectedType = input.required<CheckPoint>();
  readonly StartDate = input.required<string>();

  protected readonly segments = SEGMENTS;
  protected readonly segment = signal<(typeof SEGMENTS)[number]>(STILL_TO_DO);
  /**
   * Starts from SelectedType and can be overwritten by setSelectedType; a new SelectedType sets it
   * anew.
   */
  protected readonly typeId = linkedSignal(() => this.SelectedType().ParameterTypeID);
  protected readonly types = computed(() =>
    this.content()
      .typeIDs()
      .map((type) => ({ label: type.ParameterType ?? '', value: type.ParameterTypeID })),
  );
  protected readonly title = computed(() => labelOf(this.types(), this.typeId()) ?? '');
  /**
   * Of three points of a type, one YES, one NO and one unanswered, the Yes segment shows one and
   * the NO segment two.
   */
  protected readonly points = computed(() =>
    this.content()
      .checkListPoints()
      .filter(
        (point) =>
          sameId(point.ParameterTypeID, this.typeId()) && isListedUnder(point, this.segment().answer),
      ),
  );

  /**
   * Ionic calls this whenever the page is about to come into view, also on the way back from a
   * page opened above it, when ngOnInit doesn't run again.
   */
  ionViewWillEnter() {
    this.segment.set(STILL_TO_DO);
  }

  protected readonly card = (point: CheckPoint): Cells => [{ width: 12, text: point.ParameterName }];

  protected setSelectedType(typeId: CheckPoint['ParameterTypeID']) {
    this.typeId.set(typeId);
    this.segment.set(STILL_TO_DO);
  }

  /**
   * Passes the point itself and not a copy, because content.answer later looks for this same
   * object.
   */
  protected routeToEditParameter(Parameter: CheckPoint) {
    this.screen.open('EditParameter', { content: this.content(), Parameter, StartDate: this.StartDate() });
  }
}

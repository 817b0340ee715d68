/*
 * Lets the user narrow an activity's parts by block, floor and part, enter the real dates of the
 * chosen one and save them. Blocks, floors and parts are each drawn from the rows that the choice
 * above leaves. Edits do not touch the loaded rows: calculateDuration puts a changed copy in
 * edited, and selectedPart prefers that copy. The save takes its dates from selectedPart, so
 * calculateDuration has to run after a date changes; remarks come straight from the form.
 */
import { Component, computed, inject, input, OnInit, signal } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { NO_ANSWER } from '../../../constants/texts/common';
import {
  ACTIVITY_DETAILS_NOT_UPDATED,
  ACTIVITY_DETAILS_UPDATED,
  LOADING_ACTIVITY_DETAILS,
  NO_RECORDS_FOUND,
  START_AFTER_END,
  UPDATING_ACTIVITY_DETAILS,
} from '../../../constants/texts/planning';
import { loadable, Loaded } from '../../../core/loadable';
import { sameId, table } from '../../../core/reply';
import { firstOfEach } from '../../../core/rows';
import { screenScope } from '../../../core/screen-scope';
import { ActivityActualDetail, ActivityActualHeader } from '../../../services/planning-records';
import { PlanningService } from '../../../services/planning-service';
import { FoldSection } from '../../../shared/cards/fold-section';
import { fullDate } from '../../../shared/cards/format';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { untypedControl } from '../../../shared/fields/controls';
import { onceChosen, optionsOf } from '../../../shared/fields/options';
import { entered } from '../../../shared/forms/entered';
import { FORM_PARTS } from '../../../shared/forms/form-parts';
import { saveFlow } from '../../../shared/forms/save-flow';
import { countDays, generateUpdateModel } from './actuals';

/** Records when one part of an activity really started and ended. */
@Component({
  selector: 'page-CycleTimeActualDetail',
  imports: [FORM_PARTS, FoldSection, LoadNotice],
  templateUrl: './cycle-time-actual-detail.html',
})
export default class CycleTimeActualDetail implements OnInit {
  private readonly planningService = inject(PlanningService);
  private readonly screen = screenScope('CycleTimeActualDetail');
  protected readonly flow = saveFlow(this.screen);

  readonly header = input.required<ActivityActualHeader>();

  /** The parts as the server holds them. */
  protected readonly activityDetails = loadable({
    fetch: () => this.planningService.getActualActivityDetail(this.header().ID),
    read: (reply) => table<ActivityActualDetail>(reply, 'Table1'),
    overlay: LOADING_ACTIVITY_DETAILS,
    nothing: NO_RECORDS_FOUND,
  });
  /** For each of them, what has become of it here: it shows again when the part is chosen again. */
  private readonly edited = signal(new Map<ActivityActualDetail, ActivityActualDetail>());
  protected readonly form = new FormGroup({
    block: new FormControl<number | null>(null),
    floor: new FormControl<number | null>(null),
    part: new FormControl<number | null>(null),
    actualStartDate: new FormControl<string | null>(null),
    actualEndDate: new FormControl<string | null>(null),
    remarks: untypedControl(),
  });
  protected readonly showOtherDetails = signal(false);

  private readonly block = entered(this.form.controls.block);
  private readonly floor = entered(this.form.controls.floor);
  private readonly part = entered(this.form.controls.part);
  /**
   * Filtering keeps the same row objects from here through onFloor to storedPart, and the lookup
   * in edited depends on that.
   */
  private readonly inBlock = onceChosen(
    this.block,
    this.activityDetails.part((rows) => rows.filter((row) => sameId(row.BlockID, this.block()))),
  );
  private readonly onFloor = onceChosen(
    this.floor,
    this.inBlock.part((rows) => rows.filter((row) => sameId(row.FloorID, this.floor()))),
  );
  protected readonly blocks = uniqueChoices(this.activityDetails, 'Block');
  protected readonly floors = uniqueChoices(this.inBlock, 'Floor');
  protected readonly parts = uniqueChoices(this.onFloor, 'Part');

  private readonly storedPart = computed(() =>
    this.onFloor.rows().find((row) => sameId(row.PartID, this.part())),
  );
  /**
   * The map is keyed by the row object itself, so a copy with the same PartID would not find its
   * edit.
   */
  protected readonly selectedPart = computed(() => {
    const stored = this.storedPart();
    return stored && (this.edited().get(stored) ?? stored);
  });
  /**
   * Predicisor holds the SrNo of another row. The search covers the whole activity, so a
   * predecessor outside the chosen block or floor is found too.
   */
  protected readonly PredicisorItem = computed(() =>
    this.activityDetails.rows().find((row) => sameId(row.SrNo, this.storedPart()?.Predicisor)),
  );
  protected readonly fullDate = fullDate;

  protected readonly saveActivity = this.flow.action(async () => {
    const part = this.selectedPart();
    if (!part) return;
    const { remarks } = this.form.getRawValue();
    // Building the model raises the version by one: a part loaded with version 2 goes out as 3.
    const model = generateUpdateModel(part, this.header().ID, remarks, this.screen.user().UserID);
    await this.flow.send(
      UPDATING_ACTIVITY_DETAILS,
      () => this.planningService.updateActualActivityDetail(model),
      {
        refused: () => this.screen.toast(ACTIVITY_DETAILS_NOT_UPDATED),
        // The server takes each version once: sent again, it would be refused.
        unanswered: NO_ANSWER,
      },
    );
    this.screen.toast(ACTIVITY_DETAILS_UPDATED);
    this.flow.close();
  });

  /**
   * The load waits until here because it reads header, and a required input has no value yet while
   * the fields are being set.
   */
  ngOnInit() {
    void this.activityDetails.load();
  }

  /**
   * A part is chosen within a floor, so clearing the floor has to clear the part as well.
   */
  protected emptyFloor() {
    this.form.controls.floor.reset();
    this.emptyPart();
  }

  protected emptyPart() {
    this.form.controls.part.reset();
    this.showOtherDetails.set(false);
  }

  /**
   * Shows the edited copy if the part has one, so dates entered earlier come back. Without a part,
   * the fields stay as they are.
   */
  protected showPart() {
    this.flow.beginAnew();
    const part = this.selectedPart();
    if (!part) return;
    this.showDates(part);
    this.form.controls.remarks.setValue(part.Remarks ?? null);
  }

  /**
   * Builds on the shown copy but files the result under the stored row. With a predecessor that
   * ended on 8/6/2026, entering 10 and 12 June 2026 gives 3 days and a cycle time of 4.
   */
  protected calculateDuration() {
    const [stored, shown] = [this.storedPart(), this.selectedPart()];
    if (!stored || !shown) return;
    const { actualStartDate, actualEndDate } = this.form.getRawValue();
    const dated = {
      ...shown,
      ActualStartDateForMobile: actualStartDate,
      ActualEndDateForMobile: actualEndDate,
    };
    // With a date missing this is undefined, and spreading it below adds nothing: the entered date
    // is kept and the figures stay as they were.
    const days = countDays(dated, this.PredicisorItem());
    if (days === 'inverted') this.screen.toast(START_AFTER_END);
    // Of an inverted pair, a date that the server holds stays: a save would else wipe it out.
    const part = days === 'inverted' ? { ...stored, ActualDays: 0 } : { ...dated, ...days };
    // A signal compares by reference, so changing the old Map in place would leave selectedPart
    // stale.
    this.edited.update((edited) => new Map(edited).set(stored, part));
    // After an inverted pair, this puts the stored dates back into the fields.
    this.showDates(part);
  }

  private showDates(part: ActivityActualDetail) {
    this.form.patchValue({
      actualStartDate: part.ActualStartDateForMobile ?? null,
      actualEndDate: part.ActualEndDateForMobile ?? null,
    });
  }
}

/**
 * The level makes up the property names: 'Floor' reads FloorID and FloorName. Several rows can
 * share a floor, hence one row for each ID.
 */
const uniqueChoices = (details: Loaded<ActivityActualDetail[]>, level: 'Block' | 'Floor' | 'Part') =>
  details.part((rows) => optionsOf(firstOfEach(rows, `${level}ID`), `${level}Name`, `${level}ID`));

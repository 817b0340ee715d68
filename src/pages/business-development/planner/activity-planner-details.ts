/*
 * Shows what was planned for an activity and takes down what came of it. Both halves start from
 * the same entry: `planned` turns it into cells to read, and the form takes over the fields that
 * share a control's name. A save puts them together again, with the plan from the entry, the
 * outcome from the form, and one assignment row for each person the activity is assigned to.
 */
import { Component, computed, inject, input, OnInit } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { SEND_CHANGE_AGAIN } from '../../../constants/texts/common';
import {
  LABELS,
  LEAD_PLANNING_UPDATED_SUCCESSFULLY,
  SUBMIT_LEAD_PROFILE,
  SUBMIT_LEAD_PROFILE_HEAD,
  UPDATING_LEAD_PLANNING,
} from '../../../constants/texts/business-development';
import { Id } from '../../../core/records';
import { screenScope } from '../../../core/screen-scope';
import {
  BDService,
  isSaved,
  LeadPlanningAssignment,
  LeadPlanningEntry,
  LeadPlanningUpdate,
} from '../../../services/bd-service';
import { dateText } from '../../../shared/cards/format';
import { Cells, InfoCells } from '../../../shared/cards/info-cells';
import { requiredControl, untypedControl } from '../../../shared/fields/controls';
import { FORM_PARTS } from '../../../shared/forms/form-parts';
import { saveFlow } from '../../../shared/forms/save-flow';
import { piecesOf } from '../comma-lists';

/**
 * Numbers the labels by their place: Email is 1, Phone 2, Meeting 3. The number is what gets
 * posted and what a stored entry is matched with, so a new label belongs at the end; one put in
 * between would change the meaning of entries already saved.
 */
const fromOne = (...labels: string[]) => labels.map((label, index) => ({ label, value: index + 1 }));

/** A planned activity, and what really happened at it. The required marks stop no save. */
@Component({
  selector: 'page-ActivityPlannerDetails',
  imports: [FORM_PARTS, InfoCells],
  templateUrl: './activity-planner-details.html',
})
export default class ActivityPlannerDetails implements OnInit {
  private readonly screen = screenScope('ActivityPlannerDetails');
  private readonly service = inject(BDService);

  readonly UserEvent = input.required<LeadPlanningEntry>();

  protected readonly labels = LABELS;
  protected readonly flow = saveFlow(this.screen);
  protected readonly activityTypes = fromOne('Email', 'Phone', 'Meeting');
  protected readonly leadStatuses = fromOne('Successful', 'Unsuccessful', 'Followup Required');
  protected readonly plannerFormGroup = new FormGroup({
    ActualDate: untypedControl(),
    ActualFromTime: untypedControl(),
    ActualToTime: untypedControl(),
    ActivityTypeID: requiredControl<Id>(),
    InformationShared: untypedControl(),
    InformationCollected: untypedControl(),
    LeadStatusID: requiredControl<Id>(),
    DueDate: untypedControl(),
    Remarks: untypedControl(),
  });

  /**
   * Anything but true is shown as "No", a missing answer included.
   */
  protected readonly planned = computed((): Cells => {
    const entry = this.UserEvent();
    return [
      { icon: 'calendar', text: dateText(entry.EventDate) },
      { icon: 'person', text: entry.LeadProfileName },
      { icon: 'time', text: dateText(entry.FromTime, 'hh:mm') },
      { icon: 'time', text: dateText(entry.ToTime, 'hh:mm') },
      { icon: 'briefcase', text: entry.ClientCompanyName },
      { icon: 'call', text: entry.ContactNo },
      { icon: 'mail', text: entry.Email },
      { icon: 'alarm', label: 'Reminder Required :', text: entry.ReminderRequired === true ? 'Yes' : 'No' },
      { icon: 'create', text: entry.LeadName, width: 12 },
      { icon: 'people', text: entry.AssignedTo, width: 12 },
    ];
  });

  /**
   * A required input throws when it is read in the constructor, so the form is filled here. The
   * fields of the entry that have no control are ignored.
   */
  ngOnInit() {
    this.plannerFormGroup.reset(this.UserEvent());
  }

  /**
   * Nothing is published after the save. The calendar at the start of this path refreshes its
   * entries when the user returns to it, and the day's list reads from those same entries.
   */
  protected readonly saveAlert = this.flow.action(async () => {
    await this.flow.ask(SUBMIT_LEAD_PROFILE_HEAD, SUBMIT_LEAD_PROFILE);
    const model = this.createActivityPlanningModel();
    await this.flow.send(UPDATING_LEAD_PLANNING, () => this.service.updateLeadPlanning(model), {
      isDone: isSaved,
      unanswered: SEND_CHANGE_AGAIN,
    });
    this.screen.toast(LEAD_PLANNING_UPDATED_SUCCESSFULLY);
    this.flow.close();
  });

  private createActivityPlanningModel(): LeadPlanningUpdate {
    const entry = this.UserEvent();
    const { UserID } = this.screen.user();
    // The plan is posted under other names than it came with: LeadName as Description, FromTime as
    // StartTime, ToTime as EndTime. EventDate, posted as PlanningDate, is the day that the
    // calendar worked out from FromTime. The form is spread after these, so a control named like
    // one of them would replace it.
    return {
      ID: entry.ID,
      LeadID: entry.LeadID,
      Description: entry.LeadName,
      ReminderRequired: entry.ReminderRequired,
      StartTime: entry.FromTime,
      EndTime: entry.ToTime,
      PlanningDate: entry.EventDate,
      ...this.plannerFormGroup.getRawValue(),
      UserID,
      assginmentDetails: createAssignmentModel(entry, UserID),
    };
  }
}

/**
 * AssginToIDs holds several IDs in one text: "4,7" gives two rows, one for 4 and one for 7. Being
 * a constant below the class, this exists only once the whole module has run, which is early
 * enough for a call made during a save.
 */
const createAssignmentModel = (entry: LeadPlanningEntry, UserID: number): LeadPlanningAssignment[] =>
  piecesOf(entry.AssginToIDs).map((AssginTOID) => ({
    ID: 0,
    LeadPlanningID: entry.LeadID,
    AssginTOID,
    UserID,
  }));

/*
 * Shows the manpower rows of one project and week, and lets the user change what is asked for.
 * There are two kinds of filter: a change in the form group sends a new request through
 * getDetails, while the contractor's name narrows the rows already loaded. The project and week
 * handed in by the opening screen fill the form first, and the form is watched after that. The
 * contractor choices are drawn from the same rows that they narrow, so each new request also
 * clears the chosen contractor.
 */
import { Component, inject, input, OnInit, signal } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { LOADING_MANPOWER_DETAILS, NO_RECORDS_FOUND } from '../../../constants/texts/planning';
import { loadable } from '../../../core/loadable';
import { list, sameId, table, tableIfAny } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { ProjectRow } from '../../../services/common-service';
import {
  CategoryManpowerRow,
  ProductivityRow,
  ProjectWeekManpowerRow,
} from '../../../services/planning-records';
import { PlanningService } from '../../../services/planning-service';
import { CardList } from '../../../shared/cards/card-list';
import { ChoiceField } from '../../../shared/fields/choice-field';
import { choicesOf, withAll, withStored } from '../../../shared/fields/options';
import { entered } from '../../../shared/forms/entered';
import { FilterButton } from '../../../shared/frames/filter-button';
import { FilterPanel } from '../../../shared/frames/filter-panel';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { WEEKS } from '../weeks';
import { categoryCells, categoryColor } from './manpower-cards';

/**
 * Also what is sent while no type has been chosen.
 */
const ALL_TYPES = 1;

/** A project's manpower in one week, by category of labour and, on demand, by contractor. */
@Component({
  selector: 'page-ManpowerDashBoardDetails',
  imports: [CardList, ChoiceField, FilterButton, FilterPanel, IonCheckbox, ReactiveFormsModule, ScreenFrame],
  templateUrl: './manpower-dash-board-details.html',
  styles: '.form-fields { overflow-y: auto; max-height: 70vh } ion-checkbox { font-size: 14px }',
})
export default class ManpowerDashBoardDetails implements OnInit {
  private readonly planningService = inject(PlanningService);
  private readonly screen = screenScope('ManpowerDashBoardDetails');

  readonly details = input.required<ProjectWeekManpowerRow>();

  /** What the server is asked for. */
  protected readonly ManpowerDetailsFormGroup = new FormGroup({
    projects: new FormControl<number | null>(null),
    week: new FormControl<number | null>(null),
    productivity: new FormControl<number | null>(null),
    type: new FormControl<number | null>(null),
    excludeSunday: new FormControl(false, { nonNullable: true }),
    contractor: new FormControl(false, { nonNullable: true }),
  });
  /** Narrows the rows. Whatever else is asked for shows all again. */
  protected readonly contractorName = new FormControl(0, { nonNullable: true });
  protected readonly showFilters = signal(false);

  /**
   * A null reply reads as undefined and a reply without the table as 'nothing there', so that the
   * two outcomes stay apart.
   */
  protected readonly categoryWiseDetails = loadable({
    fetch: (...asked: Parameters<PlanningService['getWeeklyManPowerTotalCategoryWise']>) =>
      this.planningService.getWeeklyManPowerTotalCategoryWise(...asked),
    read: (reply) => (reply === null ? undefined : (table<CategoryManpowerRow>(reply) ?? 'nothing there')),
    arrived: (rows) => {
      if (!rows) this.screen.toast(NO_RECORDS_FOUND);
    },
    overlay: LOADING_MANPOWER_DETAILS,
  });
  private readonly projects = loadable({
    fetch: () => {
      const { CompanyID, UserID } = this.screen.user();
      return this.planningService.getManageActivityActualProjects(CompanyID, UserID);
    },
    read: list<ProjectRow>,
  });
  private readonly categories = loadable({
    fetch: () => this.planningService.getProductivitiesForDPR(),
    read: tableIfAny<ProductivityRow>,
  });

  /**
   * Kept outside the form group, so choosing a contractor does not set off the group's
   * valueChanges and no request is sent.
   */
  private readonly contractorId = entered(this.contractorName);
  protected readonly isContractorWise = entered(this.ManpowerDetailsFormGroup.controls.contractor);
  /** The dashboard may count a project that this list lacks. */
  protected readonly projectChoices = withStored(
    choicesOf(this.projects, 'ProjectName', 'ProjectID'),
    this.details,
    'Project',
    'ProjectID',
  ).offering((projects) => withAll('All - Projects', projects));
  protected readonly categoryChoices = choicesOf(
    this.categories,
    'ProductivityName',
    'ProductivityID',
  ).offering((categories) => withAll('All', categories));
  /**
   * Built from the loaded rows, so a contractor without a row in the current reply cannot be
   * chosen.
   */
  protected readonly contractorChoices = choicesOf(
    this.categoryWiseDetails,
    'ContractorName',
    'ContractorID',
  ).offering((contractors) => withAll('All - Contractors', contractors));
  /**
   * The start value 0 is falsy and lets every row pass; with a contractor chosen, the rows with
   * the same ContractorID stay.
   */
  protected readonly filteredData = this.categoryWiseDetails.part((rows) =>
    rows.filter((row) => !this.contractorId() || sameId(row.ContractorID, this.contractorId())),
  );

  protected readonly card = categoryCells;
  /**
   * Reads the contractor checkbox at the time of the call, so a row without a shortfall turns
   * green just while the rows are asked for by contractor.
   */
  protected readonly checkStatus = (row: CategoryManpowerRow) => categoryColor(row, this.isContractorWise());
  protected readonly nothing = NO_RECORDS_FOUND;
  protected readonly weeks = WEEKS;
  protected readonly types = [
    { label: 'All', value: ALL_TYPES },
    { label: 'Skilled', value: 2 },
    { label: 'UnSkilled', value: 3 },
  ];

  /**
   * The required input can be read here; while the fields are being initialised it has no value
   * yet and reading it would throw.
   */
  ngOnInit() {
    const { ProjectID, Week } = this.details();
    // Filled before valueChanges is subscribed to. The other way round, this patch would itself
    // send a request, and the explicit getDetails below would send a second one.
    this.ManpowerDetailsFormGroup.patchValue({ projects: ProjectID, week: Week });
    this.getDetails();
    // Neither list is waited for, so the choices may arrive before or after the rows.
    void this.projects.load();
    void this.categories.load();
    this.ManpowerDetailsFormGroup.valueChanges.subscribe(() => this.getDetails());
  }

  /**
   * Runs once at the start and again on each change of the form group.
   */
  protected getDetails() {
    const { projects, week, productivity, type, excludeSunday, contractor } =
      this.ManpowerDetailsFormGroup.getRawValue();
    // Goes back to 0, since the control is not nullable. A contractor kept from the earlier rows
    // might have none in the new reply and would leave the list empty.
    this.contractorName.reset();
    // The arguments go by position, with 0 for a choice not made and 1 or 0 for a checkbox.
    // Project 7 in week 2 without Sundays is asked for as 7, 2, the user, 0, 1, 1, 0.
    void this.categoryWiseDetails.load(
      projects ?? 0,
      week ?? 0,
      this.screen.user().UserID,
      productivity ?? 0,
      type ?? ALL_TYPES,
      excludeSunday ? 1 : 0,
      contractor ? 1 : 0,
    );
  }
}

/*
 * Lists the log books of the chosen project and splits them by state into segments. Choosing a
 * project, saving a log book elsewhere or refreshing all lead to the same fetch, which puts the
 * filters back to the user's own log books of every category. Only applying the filters fetches
 * with other values. The segment is picked from the rows already fetched, and tapping a row opens
 * either the entry page or the approval details.
 */
import { Component, inject, signal } from '@angular/core';
import { APPORVAL_STATUSID, AWAITINGAPPORVAL_STATUSID, DRAFT_STATUSID } from '../../constants/identifiers';
import { LOADING_OPERATOR_LOG_BOOK, NO_OPERATOR_LOG_BOOK_FOUND } from '../../constants/texts/log-books';
import { loadable } from '../../core/loadable';
import { list, rowsIfAny, sameId } from '../../core/reply';
import { screenScope } from '../../core/screen-scope';
import { EquipmentCategoryRow, LogBookListRow } from '../../services/log-book-records';
import { MACHINE_CATEGORIES, PlantMachineryService } from '../../services/plant-machinery-service';
import { CardList } from '../../shared/cards/card-list';
import { fullDate } from '../../shared/cards/format';
import { Cells } from '../../shared/cards/info-cells';
import { ChoiceField } from '../../shared/fields/choice-field';
import { choicesOf } from '../../shared/fields/options';
import { FilterButton } from '../../shared/frames/filter-button';
import { FilterActions, FilterPanel } from '../../shared/frames/filter-panel';
import { ScreenFrame } from '../../shared/frames/screen-frame';
import { SegmentBar } from '../../shared/frames/segment-bar';
import { ownProject, ProjectChoice, projectsOfPage } from '../../shared/projects/project-choice';
import { ProjectSelect } from '../../shared/projects/project-select';
import { LOG_BOOK_PAGE } from './log-book';

/** A disapproved log book is in none of them. */
const SEGMENTS = [
  { value: 'completed', text: 'Approved', icon: 'checkmark', state: APPORVAL_STATUSID },
  { value: 'pending', text: 'Pending', icon: 'close', state: AWAITINGAPPORVAL_STATUSID },
  { value: 'draft', text: 'Draft', icon: 'warning', state: DRAFT_STATUSID },
] as const;
/**
 * Taken by position, skipping the second, so the order of SEGMENTS must be kept or the wrong
 * segment opens first.
 */
const [APPROVED, , DRAFTS] = SEGMENTS;
type Segment = (typeof SEGMENTS)[number];

/** Every creator, or every category. */
const ALL = 0;

/** The log books of one project, by how far they have come. The user's own drafts open for editing. */
@Component({
  selector: 'page-ViewLogBook',
  imports: [
    CardList,
    ChoiceField,
    FilterActions,
    FilterButton,
    FilterPanel,
    ProjectSelect,
    ScreenFrame,
    SegmentBar,
  ],
  templateUrl: './view-log-book.html',
})
export default class ViewLogBook {
  private readonly service = inject(PlantMachineryService);
  private readonly screen = screenScope('ViewLogBook');
  private readonly userId = this.screen.user().UserID;

  protected readonly segments = SEGMENTS;
  protected readonly creators = [
    { label: 'ME', value: this.userId },
    { label: 'All', value: ALL },
  ];

  protected readonly project = new ProjectChoice({
    source: projectsOfPage(LOG_BOOK_PAGE),
    first: ownProject,
  });
  private readonly operatorLogBooks = loadable({
    fetch: (projectId: number, creatorId: number, categoryId: number) =>
      this.service.getFilteredOperatorLogBooks(projectId, creatorId, categoryId),
    read: list<LogBookListRow>,
    nothing: NO_OPERATOR_LOG_BOOK_FOUND,
  });
  private readonly equipmentCategories = loadable({
    fetch: () => this.service.getEquipmentCategory(MACHINE_CATEGORIES),
    read: rowsIfAny<EquipmentCategoryRow>,
    failureToast: false,
  });
  protected readonly options = signal<Segment>(APPROVED);
  /** What a reload shows: the drafts, once the user has saved a log book. */
  private firstSegment: Segment = APPROVED;
  protected readonly showFilters = signal(false);
  /**
   * Together with the category this is what the filter panel edits; a changed value has no effect
   * on the list until the filters are applied.
   */
  protected readonly logBookCreator = signal<number | null | undefined>(this.userId);
  protected readonly equipmentCategory = signal<number | null | undefined>(ALL);

  /**
   * Works on the rows at hand, so changing the segment needs no new fetch. A row whose state fits
   * no segment is not shown in any of them.
   */
  protected readonly filteredRFIS = this.operatorLogBooks.part((rows) =>
    rows.filter(({ StateID }) => sameId(StateID, this.options().state)),
  );
  protected readonly categoryChoices = choicesOf(this.equipmentCategories, 'CategoryName', 'ID');

  constructor() {
    this.project.control.valueChanges.subscribe(() => this.getLogBooks(LOADING_OPERATOR_LOG_BOOK));
    this.screen.listen('LoadLogBooks', () => {
      // This is not set back, so from the first saved log book on, later reloads by project change
      // or refresh open at the drafts as well.
      this.firstSegment = DRAFTS;
      this.getLogBooks();
    });
  }

  protected readonly card = (row: LogBookListRow): Cells => [
    { icon: 'barcode', text: row.LogBookCode, tone: 'strong' },
    { icon: 'calendar', text: fullDate(row.LogBookDate) },
    { icon: 'create', text: row.EquipmentName },
    { icon: 'list', text: row.CategoryName },
  ];

  protected routeToEditTransaction({ ID, ProjectID, EntityID, CreatedBy, StateID }: LogBookListRow) {
    const approval = { ProgramRowID: ID, ProjectID, EntityID };
    // Both must hold for editing: a draft of someone else, or an own log book that was already
    // submitted, opens the approval details instead.
    if (sameId(CreatedBy, this.userId) && sameId(StateID, DRAFT_STATUSID)) {
      this.screen.open('OperatorLogBook', { LogBook: approval });
    } else {
      this.screen.open('LogbookApprovalDetails', { approval });
    }
  }

  /**
   * Other screens are told to renew their counts, and the list is fetched again without an overlay
   * text.
   */
  protected readonly refreshApprovalCount = () => {
    this.screen.publish('ApprovalsDashboardLoaded');
    this.getLogBooks();
  };

  protected cancelFilters() {
    this.showFilters.set(false);
    // Cancelling does more than close the panel: the fetch also resets the creator and the
    // category, so a filter applied earlier is dropped too.
    this.getLogBooks(LOADING_OPERATOR_LOG_BOOK);
  }

  protected applyFilters() {
    this.showFilters.set(false);
    // Calls the fetch directly, since getLogBooks would put the filters back to their defaults
    // before using them. The chosen segment stays as well.
    void this.operatorLogBooks.loadUnder(
      LOADING_OPERATOR_LOG_BOOK,
      this.project.control.value!,
      this.logBookCreator()!,
      this.equipmentCategory()!,
    );
  }

  /** The user's own log books of every category: a filter ends with the next fetch. */
  private getLogBooks(overlay?: string) {
    const projectId = this.project.control.value;
    // Without a project nothing is fetched, and the segment and filters keep their values.
    if (!projectId) return;
    this.options.set(this.firstSegment);
    // The signals are set to the same values that are fetched below, so the filter panel shows
    // what the list really holds.
    this.equipmentCategory.set(ALL);
    this.logBookCreator.set(this.userId);
    void this.equipmentCategories.load();
    void this.operatorLogBooks.loadUnder(overlay, projectId, this.userId, ALL);
  }
}

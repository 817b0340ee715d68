/*
 * Lists the labour slips of a chosen project and opens one of them in the entry form or in the
 * approval view. The list passes through two filters, first the segment in options, then the
 * creator in filteredCreator, and the creators on offer come from the step between them. A change
 * of project goes back to the landing segment, and the LoadDLSbyProject message turns that into
 * Draft.
 */
import { Component, computed, inject, linkedSignal, signal } from '@angular/core';
import { APPROVED, AwaitingApproval, DRAFT } from '../../../constants/identifiers';
import { NO_DATA, NOT_SENT_YET } from '../../../constants/texts/common';
import { LoadingDLSTransaction } from '../../../constants/texts/labour-slips';
import { sameId, table } from '../../../core/reply';
import { firstOfEach } from '../../../core/rows';
import { screenScope } from '../../../core/screen-scope';
import { DepartmentalLabourService, LABOUR_SLIP_PAGE } from '../../../services/departmental-labour-service';
import { LabourSlipRow } from '../../../services/labour-slip-records';
import { CardList } from '../../../shared/cards/card-list';
import { fullDate, words, yesOrNo } from '../../../shared/cards/format';
import { Cell, Cells, statusCell } from '../../../shared/cards/info-cells';
import { ChoiceField } from '../../../shared/fields/choice-field';
import { FilterButton } from '../../../shared/frames/filter-button';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { SegmentBar } from '../../../shared/frames/segment-bar';
import { listByProject } from '../../../shared/projects/list-by-project';
import { ownProject, ProjectChoice, projectsOfPage } from '../../../shared/projects/project-choice';
import { ProjectSelect } from '../../../shared/projects/project-select';
import { isDraft } from '../stored-slip';

/** A disapproved slip is in none of them. */
const SEGMENTS = [
  { value: 'completed', text: 'Approved', icon: 'checkmark', status: APPROVED },
  { value: 'pending', text: 'Pending', icon: 'close', status: AwaitingApproval },
  { value: 'draft', text: 'Draft', icon: 'warning', status: DRAFT },
] as const;
/**
 * Taken by position, with a gap for the pending one: reordering SEGMENTS changes what these two
 * names mean.
 */
const [approved, , drafts] = SEGMENTS;
type Segment = (typeof SEGMENTS)[number];

/** The labour slips of one project by their status. The user's own open in the form until they have gone on to somebody. */
@Component({
  selector: 'page-DLSView',
  imports: [CardList, ChoiceField, FilterButton, ProjectSelect, ScreenFrame, SegmentBar],
  templateUrl: './dls-view.html',
})
export default class DLSView {
  private readonly service = inject(DepartmentalLabourService);
  private readonly screen = screenScope('DLSView');

  protected readonly segments = SEGMENTS;
  protected readonly project = new ProjectChoice({
    source: projectsOfPage(LABOUR_SLIP_PAGE),
    first: ownProject,
  });
  private readonly DLSList = listByProject(this.project, {
    fetch: (projectId) => this.service.getDLS(projectId, this.screen.user().UserID ?? 0),
    read: table<LabourSlipRow>,
    overlay: LoadingDLSTransaction,
    failureToast: (failure) => (failure instanceof Error ? undefined : NO_DATA),
  });

  /** The segment that each project begins with: "Approved" at first, "Draft" once a form has saved a slip. */
  private landing: Segment = approved;
  /**
   * Undefined until the project control reports its first value; until then no slip matches.
   */
  protected readonly options = signal<Segment | undefined>(undefined);
  /** The slips that arrive may have other creators: they begin unfiltered. */
  protected readonly filteredCreator = linkedSignal<unknown, number | null | undefined>({
    source: this.DLSList.value,
    computation: () => null,
  });
  protected readonly showFilters = signal(false);

  /**
   * A slip without a StatusName counts as a draft.
   */
  private readonly ofSegment = this.DLSList.part((slips) =>
    slips.filter(({ StatusName }) => (StatusName || DRAFT) === this.options()?.status),
  );
  /**
   * Built from the segment before the creator filter, so that choosing one creator leaves the
   * others on offer.
   */
  protected readonly creators = computed(() =>
    firstOfEach(this.ofSegment.rows(), 'OwnerName').map(({ CreatedBy, OwnerName }) => ({
      label: words('Created By :', OwnerName),
      value: CreatedBy,
    })),
  );
  /**
   * Both null and undefined mean no filter; any other value, even 0, is compared with CreatedBy.
   */
  protected readonly filteredRFIS = this.ofSegment.part((slips) => {
    const creator = this.filteredCreator();
    return creator == null ? slips : slips.filter(({ CreatedBy }) => sameId(CreatedBy, creator));
  });
  /** Without a project there are no slips. */
  protected readonly shown = computed(() => (this.DLSList.state() === 'not asked' ? [] : this.filteredRFIS));

  constructor() {
    const { control } = this.project;
    // setValue on the control also ends up here, which is why the listener below sets landing
    // before it changes the project: the subscriber runs at once and reads it.
    control.valueChanges.subscribe(() => this.filterRFIS(this.landing));
    this.screen.listen('LoadDLSbyProject', (projectId: number) => {
      this.landing = drafts;
      // For the project already shown the segment is switched directly, without setting the
      // control.
      if (sameId(projectId, control.value)) this.filterRFIS(drafts);
      else control.setValue(projectId);
    });
  }

  protected filterRFIS(segment: Segment) {
    this.options.set(segment);
    // A new segment brings no new list, so the linked signal would keep a creator who may have no
    // slip there.
    this.filteredCreator.set(null);
  }

  protected readonly refreshApprovalCount = () => this.screen.publish('ApprovalsDashboardLoaded');

  /**
   * The entry form opens only for the user's own slip, and only while it is a draft or awaits
   * nobody but the user. A slip handed on to a colleague goes to the approval view, even for its
   * creator.
   */
  protected getDLSApprovalDetail(row: LabourSlipRow) {
    const slip = { ...row, ProgramRowID: row.ID };
    const { UserID, UserName } = this.screen.user();
    // A slip that was submitted, but not handed on, awaits approval all the same.
    const waitsForNobodyElse =
      row.StatusName === AwaitingApproval && (row.PendingApprovalFor || UserName) === UserName;
    // PendingApprovalFor is compared by name; where it is empty the user's own name stands in, so
    // the test holds. The draft test goes by StateID, whereas the Draft segment goes by
    // StatusName.
    if (sameId(row.CreatedBy, UserID) && (isDraft(slip) || waitsForNobodyElse)) {
      this.screen.open('DLSTransactionNew', { EditTransaction: slip });
    } else {
      this.screen.open('DLSApprovalDetail', { approval: slip });
    }
  }

  /**
   * The widths add up to 12 for each line of the card: 12, 7 + 5, 7 + 5, 12, 12. Without a
   * StatusName the status cell is left out.
   */
  protected readonly card = (slip: LabourSlipRow): Cells => [
    { width: 12, icon: 'person', text: slip.PartyName, tone: 'strong' },
    { width: 7, icon: 'barcode', text: slip.TransactionCode },
    { width: 5, icon: 'calendar', text: fullDate(slip.TransactionDate) },
    { width: 7, label: 'New Party :', text: yesOrNo(slip.IsNewparty) },
    { width: 5, icon: 'copy', text: slip.SlipNo },
    slip.StatusName && { ...status(slip), width: 12 },
    { width: 12, icon: 'create', text: slip.OwnerName },
  ];
}

/**
 * A status that statusCell does not know still gets a pill, with a warning icon and its bare name.
 * While approval is awaited, the text also names the person it waits for, or is NOT_SENT_YET where
 * nobody is named.
 */
function status({ StatusName, PendingApprovalFor }: LabourSlipRow): Cell {
  const pill = statusCell(StatusName) ?? { as: 'pill', icon: 'warning', text: StatusName };
  return StatusName === AwaitingApproval
    ? { ...pill, text: PendingApprovalFor ? `${StatusName} - ${PendingApprovalFor}` : NOT_SENT_YET }
    : pill;
}

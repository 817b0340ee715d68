import { Component, computed, inject, linkedSignal, signal } from '@angular/core';
import { LOADING_MRIS_SLIPS, NO_MRIS_SLIP_FOUND } from '../../../constants/texts/requisition-slips';
import { isOne, list, sameId } from '../../../core/reply';
import { firstOfEach } from '../../../core/rows';
import { screenScope } from '../../../core/screen-scope';
import { MRISService, RequisitionSlipRow } from '../../../services/mris-service';
import { CardList } from '../../../shared/cards/card-list';
import { dateText, words } from '../../../shared/cards/format';
import { Cells, lineIfPresent } from '../../../shared/cards/info-cells';
import { ChoiceField } from '../../../shared/fields/choice-field';
import { FilterButton } from '../../../shared/frames/filter-button';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { listByProject } from '../../../shared/projects/list-by-project';
import { onlyElseOwn, ProjectChoice, projectsOfPage } from '../../../shared/projects/project-choice';
import { ProjectSelect } from '../../../shared/projects/project-select';

/** The requisition slips of one project. The user's own disapproved ones open for correction. */
@Component({
  selector: 'page-ViewRequisitionSlips',
  imports: [CardList, ChoiceField, FilterButton, ProjectSelect, ScreenFrame],
  templateUrl: './view-requisition-slips.html',
})
export default class ViewRequisitionSlips {
  private readonly mrisService = inject(MRISService);
  private readonly screen = screenScope('ViewRequisitionSlips');

  protected readonly project = new ProjectChoice({
    source: projectsOfPage('MaterialRequisitionIssueSlip.aspx'),
    first: onlyElseOwn,
  });
  protected readonly mris = listByProject(this.project, {
    fetch: (projectId) => this.mrisService.getMRISByProjectID(projectId),
    read: list<RequisitionSlipRow>,
    overlay: { text: LOADING_MRIS_SLIPS, ms: 3000 },
    nothing: NO_MRIS_SLIP_FOUND,
  });
  protected readonly showFilters = signal(false);
  /** Other slips have other creators: they begin unfiltered. */
  protected readonly filteredCreator = linkedSignal<unknown, number | null | undefined>({
    source: this.mris.value,
    computation: () => null,
  });

  protected readonly creators = computed(() =>
    firstOfEach(this.mris.rows(), 'CreatedBy').map(({ CreatedBy, Creator }) => ({
      label: words('Created By :', Creator),
      value: CreatedBy,
    })),
  );
  protected readonly filteredmris = this.mris.part((slips) => {
    const creator = this.filteredCreator();
    return creator == null ? slips : slips.filter(({ CreatedBy }) => sameId(CreatedBy, creator));
  });

  protected readonly card = (slip: RequisitionSlipRow): Cells => [
    { icon: 'barcode', text: slip.SlipNumber, tone: 'strong' },
    { icon: 'calendar', text: dateText(slip.SlipDate) },
    { icon: 'list', text: slip.SectionName },
    slip.FloorName && { icon: 'list', text: slip.FloorName },
    slip.ActivityName && { icon: 'list', text: slip.ActivityName },
    { icon: 'person', text: slip.Creator },
    lineIfPresent('Contractor', slip.ContractorName),
    lineIfPresent('Employee', slip.EmployeeName),
    lineIfPresent('Awaiting Approval', slip.AwaitingApproval),
  ];

  protected routeToDetails(slip: RequisitionSlipRow) {
    if (sameId(slip.CreatedBy, this.screen.user().UserID) && isOne(slip.IsDisapproved)) {
      this.screen.open('MaterialRequisitionSlip', { editTransaction: slip });
    } else {
      this.screen.open('RequisitionDetails', { MRIS: slip });
    }
  }
}

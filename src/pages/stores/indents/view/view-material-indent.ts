/*
 * Lists the indents of the chosen project as cards and leads on from them. `project` supplies the
 * id with which `listOfIndents` fetches its rows. A tap on a card takes the creator to the entry
 * page and other users to the approval detail, while the 'Audit Trail' cell opens the history.
 */
import { Component, inject } from '@angular/core';
import { AwaitingApproval } from '../../../../constants/identifiers';
import { LOADING_MATERIAL_INDENTS, NO_INDENTS_FOUND } from '../../../../constants/texts/stores';
import { sameId, table } from '../../../../core/reply';
import { screenScope } from '../../../../core/screen-scope';
import { IndentListRow } from '../../../../services/store-records';
import { StoreService } from '../../../../services/store-service';
import { dateText, phrase } from '../../../../shared/cards/format';
import { Cell, Cells, statusCell } from '../../../../shared/cards/info-cells';
import { listByProject } from '../../../../shared/projects/list-by-project';
import { ProjectChoice, projectsOfPage } from '../../../../shared/projects/project-choice';
import { ProjectList } from '../../../../shared/projects/project-list';
import { INDENT_PAGE } from '../indent-rules';

/** The indents of a project, and how far each has come. */
@Component({
  selector: 'page-viewMaterialIndent',
  imports: [ProjectList],
  template: `
    <project-list
      title="View Material Indent"
      [project]="project"
      [rows]="listOfIndents"
      [card]="card"
      (tapped)="routeToDetail($event)"
    />
  `,
})
export default class ViewMaterialIndent {
  private readonly service = inject(StoreService);
  private readonly screen = screenScope('ViewMaterialIndent');

  protected readonly project = new ProjectChoice({
    source: projectsOfPage(INDENT_PAGE),
    // `own` is used only once the list is there. Unlike on the entry form, the first listed
    // project does not step in when `own` is missing.
    first: (own, listed) => listed && own,
  });
  protected readonly listOfIndents = listByProject(this.project, {
    fetch: (projectId) => this.service.getMaterialPurchaseindents(projectId),
    read: table<IndentListRow>,
    overlay: LOADING_MATERIAL_INDENTS,
    nothing: NO_INDENTS_FOUND,
  });

  /**
   * The widths make up lines of 12: 7 + 5, again 7 + 5, then 12 for the status, and 4 + 3 + 5.
   */
  protected readonly card = (indent: IndentListRow): Cells => [
    { width: 7, icon: 'barcode', text: indent.IndentCode, tone: 'strong' },
    { width: 5, icon: 'calendar', text: dateText(indent.IndentDate) },
    { width: 7, icon: 'albums', text: indent.ProductTypeName },
    { width: 5, icon: 'list', text: indent.ItemCategoryName },
    statusLine(indent),
    { width: 4, icon: 'pulse', text: indent.IndentStatus, tone: 'good' },
    { width: 3, icon: 'copy', text: indent.Version },
    { width: 5, text: 'Audit Trail', tap: () => this.screen.open('ShowVMIAuditTrail', { Indent: indent }) },
  ];

  protected routeToDetail(row: IndentListRow) {
    // The entry page reads the id from `ProgramRowID`, whereas a listed row has it as `ID`. The
    // spread makes a copy, so the row in the list is not changed.
    const indent = { ...row, ProgramRowID: row.ID };
    if (sameId(row.CreatedBy, this.screen.user().UserID)) {
      this.screen.open('MaterialIndentPurchase', { EditTransaction: indent });
    } else {
      this.screen.open('MaterialIndentApprovalDetail', { approval: indent });
    }
  }
}

/**
 * Only the awaiting status is extended by `PendingApprovalFor`; others show as they come. The
 * remaining properties are those of `statusCell`, and without a cell from it the card gets no
 * status line.
 */
function statusLine({ ApprovalStatus: status, PendingApprovalFor }: IndentListRow): Cell | undefined {
  const cell = statusCell(status);
  const text = status === AwaitingApproval ? phrase`${status} - ${PendingApprovalFor}` : status;
  return cell && { ...cell, width: 12, text };
}

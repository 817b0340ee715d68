/*
 * Shows the approval steps of one claim by handing settings to a shared audit trail view. The
 * claim comes in as a required input; it gives the header its date and name, and the request its
 * ID. stepCard then turns each fetched entry into cells.
 */
import { Component, computed, inject, input } from '@angular/core';
import { Conveyance_ENTITY_ID } from '../../constants/identifiers';
import { screenScope } from '../../core/screen-scope';
import { CommonService } from '../../services/common-service';
import { OwnConveyanceRow } from '../../services/conveyance-service';
import { AuditTrailEntry, AuditTrailSettings, AuditTrailView } from '../../shared/approvals/audit-trail-view';
import { dateText } from '../../shared/cards/format';
import { Cells, statusCell } from '../../shared/cards/info-cells';

const MOMENT = 'dd/MM/yyyy HH:mm';

/** The approval history of one of the employee's own claims. */
@Component({
  selector: 'page-conveyanceAuditTrail',
  imports: [AuditTrailView],
  template: `<audit-trail-view [screen]="screen" [settings]="trail()" />`,
})
export default class ConveyanceAuditTrail {
  private readonly commonService = inject(CommonService);
  protected readonly screen = screenScope('ConveyanceAuditTrail');

  readonly approval = input.required<OwnConveyanceRow>();

  /**
   * Computed rather than set once, because a required input throws when it is read before it has
   * been set, as it would be during construction.
   */
  protected readonly trail = computed((): AuditTrailSettings => {
    const { ID, CreatedDate, EmployeeName } = this.approval();
    return {
      header: [
        { width: 12, icon: 'calendar', label: 'CreatedDate:', text: dateText(CreatedDate) },
        { width: 12, icon: 'person', label: 'Created By:', text: EmployeeName },
      ],
      fetch: () => this.commonService.getAuditTrial(ID, Conveyance_ENTITY_ID),
      entry: stepCard,
    };
  });
}

/**
 * An entry without ActionedBy gives no cells at all. ActionedOn and Remarks are optional: where
 * one is empty, && puts the empty value itself into the list, so Cells has to allow for that.
 */
const stepCard = ({ ActionedBy, Action, ReceivedOn, ActionedOn, Remarks }: AuditTrailEntry): Cells =>
  ActionedBy
    ? [
        { icon: 'person', text: ActionedBy, tone: 'strong' },
        statusCell(Action),
        { width: 12, label: 'ReceivedOn\u00a0:', text: dateText(ReceivedOn, MOMENT) },
        ActionedOn && { width: 12, label: 'ActionedOn\u00a0:', text: dateText(ActionedOn, MOMENT) },
        Remarks && { width: 12, icon: 'create', text: Remarks },
      ]
    : [];

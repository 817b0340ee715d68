/*
 * Shows one request, taking its header from the handed-over row and the assignees, photos and
 * reports from a fetched reply with several tables. The computed values read their tables through
 * one helper and follow each new reply. The type of the request decides which table lists the
 * assignees and how a report is laid out. Assigning is offered while the user has the right, the
 * request is open and no supply has just been assigned.
 */
import { Component, computed, inject, input, OnInit, signal } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { GET_ASSIGNED_OPERATORS } from '../../constants/texts/service-requests';
import { loadable } from '../../core/loadable';
import { Id } from '../../core/records';
import { isRecord, table } from '../../core/reply';
import { screenScope, SERVER_CHANGED } from '../../core/screen-scope';
import {
  AssigneeRow,
  RepairHistoryRow,
  ServiceRequestRow,
  ServiceRequestService,
  StoredPhotoRow,
} from '../../services/service-request-service';
import { CollapsingHeader } from '../../shared/cards/collapsing-header';
import { FoldSection } from '../../shared/cards/fold-section';
import { Cells, detailLine } from '../../shared/cards/info-cells';
import { LoadNotice } from '../../shared/cards/load-notice';
import { FilePicture } from '../../shared/files/file-picture';
import { ScreenFrame } from '../../shared/frames/screen-frame';
import { AFTER_ASSIGNMENT, assignRight, isOpen } from './assigning';
import { detailsHeader, historyCard } from './request-cells';
import { requestType } from './request-types';

/** One request as its list handed it over, with its assignees, photos and repair reports. */
@Component({
  selector: 'page-ViewServiceRequestDetails',
  imports: [CollapsingHeader, FilePicture, FoldSection, IonButton, LoadNotice, ScreenFrame],
  templateUrl: './view-service-request-details.html',
  styles: '.part { display: grid; gap: 8px; }',
})
export default class ViewServiceRequestDetails implements OnInit {
  private readonly service = inject(ServiceRequestService);
  private readonly screen = screenScope('ViewServiceRequestDetails');

  readonly ServiceRequest = input.required<ServiceRequestRow>();

  private readonly right = assignRight();
  /** A supply is done once it is assigned; the request itself is shown as it was handed over. */
  private readonly isSupplied = signal(false);
  /**
   * Each run also loads the right to assign, so a repeat brings both up to date. The right is not
   * awaited here.
   */
  protected readonly details = loadable({
    fetch: () => {
      void this.right.load(this.screen.user());
      return this.service.getServiceRequestByID(this.ServiceRequest().ID);
    },
    // A reply that is no record counts as no value, and every table then reads as empty.
    read: (reply) => (isRecord(reply) ? reply : undefined),
    overlay: GET_ASSIGNED_OPERATORS,
    failureToast: false,
  });

  private readonly type = computed(() => requestType(this.ServiceRequest().ServiceTypeID));
  /**
   * An unknown type gives an empty caption.
   */
  protected readonly buttonName = computed(() => this.type()?.assignee.caption ?? '');
  protected readonly header = computed(() => detailsHeader(this.ServiceRequest()));
  protected readonly images = computed(() => this.rows<StoredPhotoRow>('Table5'));
  protected readonly repairHistoryImages = computed(() => this.rows<StoredPhotoRow>('Table6'));
  protected readonly repairHistory = computed(() =>
    this.rows<RepairHistoryRow>('Table4').map((row) => historyCard(row, this.type())),
  );
  /**
   * The type picks both the table and the name field: type 3 reads `Table2` and `EmployeeName`,
   * type 4 `Table3` and `EquipmentName`. Numbers start at 1, so the first row of a repair reads
   * "Mechanic 1 :". Remarks get a line just where there are some; an unknown type lists nobody.
   */
  protected readonly assignees = computed((): Cells[] => {
    const kind = this.type()?.assignee;
    if (!kind) return [];
    return this.rows<AssigneeRow>(kind.table).map((row, index) => [
      detailLine(`${kind.caption} ${index + 1} :`, row[kind.nameField]),
      row.Remarks && detailLine(`Remarks ${index + 1} :`, row.Remarks),
      detailLine('Status :', row.Removed),
    ]);
  });
  /**
   * The input row doesn't change after an assignment, so `isOpen` alone would keep offering the
   * action for a supply; `isSupplied` closes that gap.
   */
  protected readonly mayAssign = computed(
    () =>
      this.right.holdsOn(this.ServiceRequest().ProjectID) &&
      isOpen(this.ServiceRequest()) &&
      !this.isSupplied(),
  );

  ngOnInit() {
    this.screen.listen(SERVER_CHANGED, () => void this.details.repeat());
    this.screen.onReturn(() => void this.details.refresh());
    // The event carries the type of the request. Type 3 or 4 sets the signal and ends the offer;
    // type 1 or 2 leaves it false, since a repair can take further mechanics while it is open.
    this.screen.listen(AFTER_ASSIGNMENT, (type) =>
      this.isSupplied.set(requestType(type as Id)?.is === 'supply'),
    );
    // Started last, so the listeners are in place before any reply arrives.
    void this.details.load();
  }

  protected readonly refresh = () => void this.details.repeat();

  protected assignMechanic() {
    this.screen.open('AssignMechanic', { ServiceRequest: this.ServiceRequest() });
  }

  /**
   * Reads the `details` value on each call, so a computed value that uses it runs again after each
   * load. A missing reply or table gives an empty array, so callers need no check of their own.
   */
  private rows<Row>(name: string): Row[] {
    return table<Row>(this.details.value(), name) ?? [];
  }
}

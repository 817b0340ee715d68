/*
 * Edits who or what is assigned to a service request and posts the whole list in one go. The
 * stored rows arrive in `assignedToList`; `listToDisplay` starts from them and takes additions and
 * removals, which stay local until `save`. The type of the request decides, through `kind`,
 * whether employees or machines are offered and which fields hold their ID and name. After a
 * successful save the people are told, the event is published and the page closes.
 */
import { Component, computed, inject, input, linkedSignal, OnInit, signal } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import {
  ADD_NAME_FIRST,
  ASSIGN_MECHANICS,
  ASSIGN_MECHANICS_ALERT,
  ASSIGNING_OPERATORS,
  GET_ASSIGNED_OPERATORS,
  MECHANICS_ASSIGNED_SUCCESSFULLY,
  REMOVE_MECHANIC,
} from '../../../constants/texts/service-requests';
import { loadable } from '../../../core/loadable';
import { Questions } from '../../../core/questions';
import { Id } from '../../../core/records';
import { isAboveZero, isOne, isRecord, list, sameId, table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import {
  AssigneeRow,
  OperatorAssignment,
  ServiceRequestRow,
  ServiceRequestService,
} from '../../../services/service-request-service';
import { phrase } from '../../../shared/cards/format';
import { detailLine, InfoCells } from '../../../shared/cards/info-cells';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { untypedControl } from '../../../shared/fields/controls';
import { suggestControl } from '../../../shared/fields/suggestions';
import { entered } from '../../../shared/forms/entered';
import { FORM_PARTS } from '../../../shared/forms/form-parts';
import { saveFlow } from '../../../shared/forms/save-flow';
import { PeopleDirectory } from '../../../shared/people/people-directory';
import { AFTER_ASSIGNMENT } from '../assigning';
import { assignmentHeader } from '../request-cells';
import { AssigneeKind, requestType } from '../request-types';
import { assigneeSearch } from './assignee-search';
import { atProject, subjectOf, telling } from './telling';

/** An employee of the directory, or a machine. */
type Candidate = { ID: Id } & Pick<AssigneeRow, 'EmployeeName' | 'EquipmentName' | 'UserID' | 'PlayerID'>;

/** Names the mechanics, the people or the machines for a request, and tells the people. */
@Component({
  selector: 'page-AssignMechanic',
  imports: [FORM_PARTS, InfoCells, LoadNotice],
  templateUrl: './assign-mechanic.html',
  styleUrl: './assign-mechanic.css',
})
export default class AssignMechanic implements OnInit {
  private readonly directory = inject(PeopleDirectory);
  private readonly service = inject(ServiceRequestService);
  private readonly screen = screenScope('AssignMechanic');
  private readonly telling = telling(this.screen);
  protected readonly flow = saveFlow(this.screen);

  readonly ServiceRequest = input.required<ServiceRequestRow>();

  protected readonly assignedToList = loadable({
    fetch: () => this.service.getServiceRequestOperators(this.ServiceRequest().ID),
    // A record without a table means that nothing is assigned yet, while a reply that is no record
    // gives `undefined`. The two stay apart because `save` picks its call by the number of stored
    // rows.
    read: (reply) => (isRecord(reply) ? (table<AssigneeRow>(reply) ?? []) : undefined),
    overlay: GET_ASSIGNED_OPERATORS,
    failureToast: false,
  });
  /**
   * Both sources are read into one row shape; `kind` later tells which name field to use.
   */
  protected readonly candidates = loadable({
    fetch: ({ source }: AssigneeKind) =>
      source === 'employees' ? this.directory.everybody() : this.service.getEquipmentForServiceRequest(),
    read: list<Candidate>,
  });
  /** A stored row that is removed stays, marked: it is sent, and keeps its number. */
  protected readonly listToDisplay = linkedSignal(() => this.assignedToList.rows());
  protected readonly addMechanicPanel = signal(false);
  protected readonly panel = new FormGroup({
    name: suggestControl<Candidate>(Validators.required),
    remarks: untypedControl(),
  });
  /** What is not yet in the list: a save would lose it. */
  protected readonly name = entered(this.panel.controls.name);
  /**
   * Holds the entry at which the last save was refused.
   */
  private readonly refused = signal<unknown>(null);
  /**
   * Shows as long as the entry is still the one that was refused. Changing it hides the complaint
   * until the next attempt to save, and an empty entry has none.
   */
  protected readonly complaint = computed(() =>
    this.name() && this.name() === this.refused() ? ADD_NAME_FIRST : undefined,
  );

  private readonly type = computed(() => requestType(this.ServiceRequest().ServiceTypeID));
  /**
   * Undefined when the request's type is not known, so code that uses `!` on it relies on an
   * earlier check.
   */
  protected readonly kind = computed(() => this.type()?.assignee);
  protected readonly header = computed(() => assignmentHeader(this.ServiceRequest()));
  /**
   * Runs only when read, and must not be read without a `kind`. It yields the same function while
   * the kind stays, so `clearPanel` clears the very search that the field has used.
   */
  protected readonly search = computed(() => assigneeSearch(this.candidates, this.kind()!.nameField));
  protected readonly cards = computed(() => {
    const kind = this.kind();
    if (!kind) return [];
    const cards = this.listToDisplay().map((row, index) => ({
      row,
      cells: [
        detailLine(`${kind.caption} ${index + 1} :`, row[kind.nameField]),
        detailLine(`Remark ${index + 1} :`, row.Remarks),
      ],
    }));
    // Filtering comes after numbering: with the second of three stored rows removed, the cards
    // read 1 and 3.
    return cards.filter(({ row }) => stays(row));
  });

  /**
   * The request is a required input and cannot be read in the constructor, so loading starts here.
   * The two loads do not wait for each other.
   */
  ngOnInit() {
    const kind = this.kind();
    if (kind) void this.candidates.load(kind);
    void this.assignedToList.load();
  }

  /** Somebody from outside, for whom nothing is offered, is assigned without an identifier. */
  protected readonly addAssignee = this.flow.action(() => {
    const { idField, nameField, alreadyAdded } = this.kind()!;
    const { name, remarks } = this.panel.getRawValue();
    const { ID = null, UserID, PlayerID } = name?.row ?? {};
    // Rows marked as removed do not count, so somebody removed by mistake can be added again, as a
    // new row beside the marked one.
    const isListed = this.listToDisplay().some((row) => stays(row) && sameId(row[idField], ID));
    if (isListed) {
      this.panel.controls.name.reset();
      return this.screen.toast(alreadyAdded);
    }
    // Has no `AOID`, by which `createModel` knows it as new.
    const row = { [idField]: ID, [nameField]: name?.text, Remarks: remarks, IsRemoved: 0, UserID, PlayerID };
    // Needs a new array, since a signal compares by reference and would not notice a push.
    this.listToDisplay.update((rows) => [...rows, row]);
    this.clearPanel();
  });

  protected async removeAssignee(row: AssigneeRow, { nameField }: AssigneeKind) {
    const question = phrase`Are you sure to Remove ${row[nameField]} ?`;
    if (!(await this.screen.get(Questions).confirm(REMOVE_MECHANIC, question))) return;
    // Found by identity, so `row` must be the object from the list and not a copy. A stored row is
    // replaced by a marked copy for the server to see; one added since loading simply disappears.
    const inItsPlace = this.assignedToList.rows().includes(row) ? [{ ...row, IsRemoved: 1 }] : [];
    this.listToDisplay.update((rows) => rows.flatMap((other) => (other === row ? inItsPlace : [other])));
  }

  /**
   * Emptying the panel matters beyond its looks, as a name left in it would block `save`.
   */
  protected closeAddMechanicPanel() {
    this.addMechanicPanel.set(false);
    this.clearPanel();
  }

  protected readonly save = this.flow.action(async () => {
    // Set ahead of the check, so that the complaint is already there when the check fails.
    this.refused.set(this.name());
    this.flow.check(!this.name(), ADD_NAME_FIRST, '[formControlName=name]');
    await this.flow.ask(ASSIGN_MECHANICS, ASSIGN_MECHANICS_ALERT);
    // `createModel` reads the type with `!`, so this has to come first.
    this.flow.check(this.kind());
    const rows = this.createModel();
    // Decided by what was stored, not by what is displayed. With two stored rows both removed and
    // one added, the update is called with three records.
    const post = () =>
      this.assignedToList.rows().length
        ? this.service.updateServiceRequestOperator(rows)
        : this.service.insertServiceRequestOperators(rows);
    await this.flow.send(ASSIGNING_OPERATORS, post, { isDone: isAboveZero });

    const { ProductName, ProjectName, ServiceTypeID } = this.ServiceRequest();
    // Leaves out removed rows and those without a `PlayerID`, such as people from outside. Those
    // assigned earlier are told again if their row has one.
    const people = this.listToDisplay()
      .filter(stays)
      .flatMap(({ UserID, PlayerID }) => (PlayerID ? [{ UserID: UserID!, PlayerID }] : []));
    this.telling.tell(people, {
      heading: 'New Task Assigned',
      deed: `has assigned Service Request to you for ${subjectOf(ProductName, ServiceTypeID)}${atProject(ProjectName)}`,
    });
    this.screen.publish(AFTER_ASSIGNMENT, ServiceTypeID);
    this.flow.close();
    this.screen.toast(MECHANICS_ASSIGNED_SUCCESSFULLY);
  });

  /**
   * The search keeps its last offers for an empty text, so without `forget` the next entry would
   * begin with the old names.
   */
  private clearPanel() {
    this.panel.reset();
    this.search().forget();
  }

  /**
   * Sends every row, the removed ones marked with 1 and the new ones with the `ID` 0. The date is
   * taken once, so all rows share it. Spreading `false` adds nothing, which leaves `RequestDate`
   * out for types other than 'supply'.
   */
  private createModel(): OperatorAssignment[] {
    const { ID, ServiceTypeID, RequestDate = null } = this.ServiceRequest();
    const { is, assignee } = this.type()!;
    const AssignedDate = new Date().toISOString();
    return this.listToDisplay().map((row) => ({
      ID: row.AOID ?? 0,
      ServiceRequestID: ID,
      AssignedDate,
      AssignedBy: this.screen.user().UserID,
      [assignee.idField]: row[assignee.idField] ?? null,
      [assignee.nameField]: row[assignee.nameField] ?? null,
      Remarks: row.Remarks ?? null,
      IsRemoved: stays(row) ? 0 : 1,
      ServiceTypeID,
      ...(is === 'supply' && { RequestDate }),
    }));
  }
}

/**
 * A row without the flag stays. Being a constant below the class, it can be called from methods
 * but not while the module is still loading.
 */
const stays = ({ IsRemoved }: AssigneeRow) => !isOne(IsRemoved);

/*
 * Fetches once, for a user, all that a slip can name, and derives from it the choices for the
 * chosen project. The projectId signal steers these parts, so another project needs no new
 * request. SlipHead supplies that signal and a callback, which runs when the data has arrived and
 * fills in names or a project.
 */
import { computed, inject, Signal } from '@angular/core';
import { LOADING_PROJECTS } from '../../../constants/texts/common';
import { loadable } from '../../../core/loadable';
import { LocalStore } from '../../../core/local-store';
import { dataSet, list, sameId, table } from '../../../core/reply';
import { withId } from '../../../core/rows';
import { MRISService, PartyRow, RequisitionMasterData } from '../../../services/mris-service';
import { onceChosen, optionsOf } from '../../../shared/fields/options';
import { startsWith, suggestFrom, suggestions } from '../../../shared/fields/suggestions';

type Tables = RequisitionMasterData;

/** What a slip can name. It arrives for all projects at once; the chosen project's part of it is offered. */
export class SlipLookUps {
  private readonly service = inject(MRISService);
  private readonly store = inject(LocalStore);

  readonly data = loadable({
    fetch: (userId: number) => this.service.getMRISProjectData(userId),
    // A reply in which table finds nothing is not passed to dataSet, so it does not become data.
    read: (reply) => table(reply) && dataSet<Tables>(reply),
    overlay: LOADING_PROJECTS,
    // Wrapped in a function because field initializers can run before the constructor's parameters
    // are assigned to the class; the same holds for projectId below.
    arrived: () => this.arrived(),
  });

  readonly projects = this.data.part(() => optionsOf(this.all('Table'), 'ProjectName', 'ProjectID'));
  readonly places = onceChosen(
    () => this.projectId(),
    this.data.part(() => ({
      Table: this.ofProject('Table3'),
      Table1: this.ofProject('Table1'),
      Table2: this.ofProject('Table2'),
    })),
  );
  /**
   * Takes the first Table4 row of the project; a project without one gives 0.
   */
  readonly channelID = computed(() => this.ofProject('Table4')[0]?.ChannelID ?? 0);

  private readonly ownEquipment = onceChosen(
    () => this.projectId(),
    this.data.part(() => this.ofProject('Table5')),
  );
  readonly equipment = suggestions(this.ownEquipment, 'EquipmentName', { from: 1 });
  private readonly ownEmployees = onceChosen(
    () => this.projectId(),
    this.data.part(() => this.ofProject('Table6')),
  );
  readonly employees = suggestions(this.ownEmployees, 'EmployeeName');
  /**
   * Parties are not narrowed to the project, unlike employees and equipment.
   */
  private readonly allParties = suggestions(
    this.data.part(() => this.all('Table7')),
    'PartyName',
  );
  private readonly usualParties = suggestions(
    () => list<PartyRow>(this.store.get('localParties')),
    'PartyName',
    { from: 1, limit: Infinity, matches: startsWith },
  );
  /**
   * Exactly one letter searches the usual parties by the start of their name. Empty text and two
   * or more letters go to all parties.
   */
  readonly parties = suggestFrom(this.allParties, (text) =>
    text.length === 1 ? this.usualParties(text) : this.allParties(text),
  );

  constructor(
    private readonly projectId: Signal<number | null>,
    private readonly arrived: () => void,
  ) {}

  /** Whether an employee or a piece of equipment belongs to the chosen project. */
  has(name: 'Table5' | 'Table6', { ID }: { ID: number }) {
    // Reads the project chosen now, so SlipHead can ask after a change whether the earlier choice
    // still fits.
    return !!withId(this.ofProject(name), ID);
  }

  /**
   * These three search the rows of all projects, so a stored slip finds its names whatever project
   * is chosen. An unknown id gives undefined, and SlipHead can fall back on the slip's own name.
   */
  readonly equipmentName = (id: unknown) => withId(this.all('Table5'), id)?.EquipmentName;
  readonly employeeName = (id: unknown) => withId(this.all('Table6'), id)?.EmployeeName;
  readonly partyName = (id: unknown) => withId(this.all('Table7'), id)?.PartyName;

  private all<Name extends keyof Tables>(name: Name): Tables[Name][number][] {
    // Gives an empty list until the data is there, so callers can filter and search without a
    // check.
    return table(this.data.value(), name) ?? [];
  }

  /**
   * The type keeps Table7 out, whose rows are not filtered by project here.
   */
  private ofProject<Name extends Exclude<keyof Tables, 'Table7'>>(name: Name) {
    return this.all(name).filter(({ ProjectID }) => sameId(ProjectID, this.projectId()));
  }
}

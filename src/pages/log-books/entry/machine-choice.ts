import { computed, inject, signal } from '@angular/core';
import { today } from '../../../core/dates';
import { loadable } from '../../../core/loadable';
import { firstRow, rowsIfAny, table, textOf } from '../../../core/reply';
import { withId } from '../../../core/rows';
import { ScreenScope } from '../../../core/screen-scope';
import {
  EquipmentCategoryRow,
  EquipmentRow,
  LogBookHeader,
  LogBookReadingRow,
  ReadingTypeRow,
} from '../../../services/log-book-records';
import { MACHINE_CATEGORIES, PlantMachineryService } from '../../../services/plant-machinery-service';
import { fullDate } from '../../../shared/cards/format';
import { refuse } from '../../../shared/fields/controls';
import { choicesOf, labelOf, withStored } from '../../../shared/fields/options';
import { LogBookForm } from './log-book-form';

/**
 * How a log book comes to its machine: project, date and category decide which ones are offered, and the chosen
 * one brings its meters and its previous log book. Work and breakdown rows stay through all of this.
 */
export class MachineChoice {
  private readonly service = inject(PlantMachineryService);

  readonly equipmentCategories = loadable({
    fetch: () => this.service.getEquipmentCategory(MACHINE_CATEGORIES),
    read: rowsIfAny<EquipmentCategoryRow>,
  });
  readonly equipment = loadable({
    fetch: (categoryId: number, projectId: number, date: string) =>
      this.service.GetEquipmentByCategoryID(categoryId, projectId, date),
    read: rowsIfAny<EquipmentRow>,
    arrived: (offered = []) => {
      // A machine that was not on the site on the chosen day is let go.
      if (!withId(offered, this.form.fields.equipmentName.value)) this.forgetMachine();
    },
  });
  readonly readingTypes = loadable({
    fetch: (equipmentId: number) => this.service.getReadingforEquipment(equipmentId),
    read: rowsIfAny<ReadingTypeRow>,
  });
  /** The meters as they stand today, whichever day the log book is about. */
  readonly openings = loadable({
    fetch: (equipmentId: number) => this.service.getReadingforEquipmentByDate(equipmentId, today()),
    read: rowsIfAny<LogBookReadingRow>,
    arrived: (readings = []) => this.form.readingData.set(readings),
  });
  readonly previousLogBook = loadable({
    fetch: (equipmentId: number, projectId: number) =>
      this.service.getPreviousOperatorLogBook(equipmentId, projectId),
    read: readPrevious,
  });
  readonly duplicate = loadable({
    fetch: (equipmentId: number, date: string) => this.service.duplicateOperatorLogBook(equipmentId, date),
    read: readDuplicate,
    arrived: (complaint) => {
      if (!complaint) return;
      this.screen.toast(complaint);
      refuse(this.form.fields.date, complaint);
    },
  });
  /** What is chosen keeps its name while its list is on its way, and where that no longer holds it. */
  private readonly chosen = signal<Partial<LogBookHeader>>({});

  readonly categoryChoices = withStored(
    choicesOf(this.equipmentCategories, 'CategoryName', 'ID'),
    this.chosen,
    'CategoryName',
    'EquipmentCategoryID',
  );
  readonly equipmentChoices = withStored(
    choicesOf(this.equipment, 'EquipmentName', 'ID'),
    this.chosen,
    'EquipmentName',
    'EquipmentID',
  );
  readonly lastLogEntry = computed(
    () =>
      ({
        'not asked': undefined,
        loading: 'Getting Data...',
        there: fullDate(this.previousLogBook.value()?.LogBookDate),
        'nothing there': 'Not Found',
        failed: undefined,
      })[this.previousLogBook.state()],
  );

  constructor(
    private readonly screen: ScreenScope,
    private readonly form: LogBookForm,
  ) {
    // The project that is chosen for the user may come after his date and category.
    const { project } = form.fields;
    project.valueChanges.subscribe(() => project.enabled && project.pristine && this.getEquipment());
  }

  /** A stored log book has its machine and its readings. */
  keep(header: LogBookHeader) {
    this.chosen.set(header);
    void this.readingTypes.load(header.EquipmentID);
  }

  projectChanged() {
    this.form.fields.equipmentCategory.reset();
    this.categoryChanged();
    this.form.fields.date.reset();
  }

  dateChanged() {
    this.checkDuplicate();
    this.getEquipment();
  }

  categoryChanged() {
    this.forgetMachine();
    this.equipment.reset();
    if (this.form.fields.date.value) this.getEquipment();
    else this.screen.toast('Please Select Date');
  }

  equipmentChanged(EquipmentID: number) {
    const { project, date } = this.form.logBookGroup.getRawValue();
    const EquipmentName = labelOf(this.equipmentChoices.rows(), EquipmentID);
    this.forgetMeters();
    this.chosen.set({ EquipmentID, EquipmentName });
    this.checkDuplicate();
    if (project && date) void this.previousLogBook.load(EquipmentID, project);
    void this.readingTypes.load(EquipmentID);
    void this.openings.load(EquipmentID);
  }

  private getEquipment() {
    const { project, date, equipmentCategory } = this.form.logBookGroup.getRawValue();
    if (project && date && equipmentCategory) void this.equipment.load(equipmentCategory, project, date);
  }

  private checkDuplicate() {
    const { equipmentName, date } = this.form.fields;
    if (equipmentName.value && date.value) void this.duplicate.load(equipmentName.value, date.value);
  }

  private forgetMachine() {
    this.form.fields.equipmentName.reset();
    this.chosen.set({});
    this.forgetMeters();
  }

  private forgetMeters() {
    for (const load of [this.readingTypes, this.openings, this.previousLogBook, this.duplicate]) load.reset();
    this.form.readingData.set([]);
  }
}

function readPrevious(reply: unknown) {
  if (!table(reply)) return undefined;
  const header = firstRow<Pick<LogBookHeader, 'LogBookCode' | 'LogBookDate'>>(table(reply));
  return header ? { ...header, readings: table<LogBookReadingRow>(reply, 'Table1') ?? [] } : 'nothing there';
}

/** The empty text, or a message for the user; anything else says neither. */
function readDuplicate(reply: unknown) {
  if (typeof reply !== 'string') return undefined;
  return reply === '' ? 'nothing there' : textOf(reply);
}

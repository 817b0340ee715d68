/*
 * Holds the form group for the heading of an indent together with the projects, types and
 * categories it offers. The page calls `open` to prepare or fill the form, and `changeStatus`
 * takes up a new project or type. Categories depend on both of these, so they are loaded again
 * when either changes. The item list is shared with the page: its length decides here whether the
 * category is locked and whether a change must be confirmed.
 */
import { effect, inject, signal } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { ERROR_MESSAGE, LOADING_WAIT, OK, PLEASE_WAIT } from '../../../../constants/texts/common';
import { ALERT, CLEAR_ALL_ITEMS_PROMPT, DISMISS } from '../../../../constants/texts/stores';
import { momentOf, sameDayInUtc, today } from '../../../../core/dates';
import { loadable } from '../../../../core/loadable';
import { Questions } from '../../../../core/questions';
import { table } from '../../../../core/reply';
import { ScreenScope } from '../../../../core/screen-scope';
import { IndentItemRow, ItemCategoryRow, StoredIndent, TypeRow } from '../../../../services/store-records';
import { StoreService } from '../../../../services/store-service';
import { requiredControl } from '../../../../shared/fields/controls';
import { choicesOf, withStored } from '../../../../shared/fields/options';
import { fillForm } from '../../../../shared/forms/entered';
import { RowList } from '../../../../shared/forms/row-list';
import { ownIfListed, ProjectChoice, projectsOfPage } from '../../../../shared/projects/project-choice';
import { INDENT_PAGE, isCritical } from '../indent-rules';

/** The fields above an indent's items, with their choices. The items belong to one project, type and category. */
export class IndentHead {
  private readonly service = inject(StoreService);
  readonly stored = signal<StoredIndent | undefined>(undefined);

  readonly indentApplyGroup = new FormGroup({
    projectId: requiredControl<number>(),
    indentDate: new FormControl<string | null>(momentOf(today())),
    indentType: requiredControl(1),
    indentCatagory: requiredControl<number>(),
    criticalIndent: new FormControl(false, { nonNullable: true }),
  });
  /**
   * Initialisers run in the order of declaration, so this stays below the group and above
   * `remembered` and `project`, which read it.
   */
  private readonly fields = this.indentApplyGroup.controls;
  /** The project and type that the listed items belong to: restored when the user declines to give the items up. */
  private remembered = { projectId: this.fields.projectId.value, indentType: this.fields.indentType.value };

  readonly project = new ProjectChoice({
    source: projectsOfPage(INDENT_PAGE),
    control: this.fields.projectId,
    first: (own, listed) => (own ? ownIfListed(own, listed) : listed?.at(0)?.ProjectID),
    overlay: PLEASE_WAIT,
  });
  readonly types = loadable({ fetch: () => this.service.getIndentType(), read: table<TypeRow> });
  readonly indentCatagories = loadable({
    fetch: (type: number, projectId: number) =>
      this.service.getItemCatagories(type, projectId, this.screen.user().UserID),
    read: table<ItemCategoryRow>,
    overlay: LOADING_WAIT,
  });
  /**
   * The signal itself is passed, not its value: it is still undefined at this point and is set
   * later by `open`.
   */
  readonly typeChoices = withStored(
    choicesOf(this.types, 'Name', 'ID'),
    this.stored,
    'ProductTypeName',
    'ProductTypeID',
  );
  readonly categoryChoices = withStored(
    choicesOf(this.indentCatagories, 'ItemCategoryName', 'ID'),
    this.stored,
    'ItemCategoryName',
    'ItemCategoryID',
  );

  constructor(
    private readonly screen: ScreenScope,
    private readonly items: RowList<IndentItemRow>,
  ) {
    // Listed items belong to the chosen category, so it is locked as soon as there is one.
    // Removing the last item of a new indent brings the length to 0 and unlocks it; for a stored
    // indent it stays locked.
    effect(() => this.fields.indentCatagory[this.stored() || items().length ? 'disable' : 'enable']());
    effect(() => {
      const isWithoutProject =
        this.project.projects.state() === 'nothing there' && !this.fields.projectId.value;
      if (isWithoutProject) screen.toast(ERROR_MESSAGE);
    });
  }

  /** Of a stored indent only the critical flag can change. */
  open(indent: StoredIndent | undefined) {
    const { projectId, indentType } = this.fields;
    void this.types.load();
    this.stored.set(indent);
    if (!indent) {
      // The project that is chosen for the user; his own choice comes through `changeStatus`.
      projectId.valueChanges.subscribe(() => projectId.pristine && this.getIndentCatagories());
      return;
    }
    fillForm(this.indentApplyGroup, {
      projectId: indent.ProjectID ?? null,
      indentDate: sameDayInUtc(indent.IndentDate),
      indentType: indent.ProductTypeID ?? null,
      indentCatagory: indent.ItemCategoryID ?? null,
      criticalIndent: isCritical(indent.CriticalIndent),
    });
    projectId.disable();
    indentType.disable();
    // Loads directly, because `getIndentCatagories` would reset the category that was just filled
    // in.
    void this.indentCatagories.load(indent.ProductTypeID, indent.ProjectID);
  }

  /** The user has chosen another project or type. */
  async changeStatus() {
    if (
      this.items().length &&
      !(await this.screen.get(Questions).confirm(ALERT, CLEAR_ALL_ITEMS_PROMPT, OK, DISMISS))
    ) {
      // Without `emitEvent: false` the restored values would be announced to the subscribers of
      // `valueChanges` as if they were a new choice.
      return this.indentApplyGroup.patchValue(this.remembered, { emitEvent: false });
    }
    this.items.set([]);
    this.getIndentCatagories();
  }

  private getIndentCatagories() {
    const { projectId, indentType, indentCatagory } = this.fields;
    // Updated only here, so it holds the last choice that took effect. With project 4 and type 1
    // remembered and items listed, choosing type 2 and declining brings back 4 and 1; agreeing
    // makes 4 and 2 the new pair.
    this.remembered = { projectId: projectId.value, indentType: indentType.value };
    // The old category may not exist under the new type or project. It is cleared even when one of
    // the two is empty and nothing gets loaded.
    indentCatagory.reset();
    if (indentType.value && projectId.value)
      void this.indentCatagories.load(indentType.value, projectId.value);
  }
}

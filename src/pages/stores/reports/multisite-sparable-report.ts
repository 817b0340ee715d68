/*
 * Reports what the chosen sites have as spare, under repair or scrapped, narrowed by category,
 * product and stage. The lists hang together: other projects mean new categories and products,
 * other categories mean new products. When a list arrives, choices it does not offer are dropped,
 * and dropped categories lead to another request for products. Several identifiers travel as one
 * text joined by dashes. A change in the form clears the report.
 */
import { Component, computed, inject, OnInit } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { CloserType_Report } from '../../../constants/identifiers';
import { LOADING_PROJECTS } from '../../../constants/texts/common';
import { loadable } from '../../../core/loadable';
import { LoadOverlay, Option } from '../../../core/overlays';
import { list, table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { ProjectRow } from '../../../services/common-service';
import { ItemCategoryRow, ProductRow } from '../../../services/store-records';
import { StoreService } from '../../../services/store-service';
import { CardList } from '../../../shared/cards/card-list';
import { FieldValue } from '../../../shared/cards/format';
import { Cells, detailLine } from '../../../shared/cards/info-cells';
import { requiredControl } from '../../../shared/fields/controls';
import { MultiChoiceField } from '../../../shared/fields/multi-choice-field';
import { choicesOf } from '../../../shared/fields/options';
import { clearOnChange, entered } from '../../../shared/forms/entered';
import { FORM_PARTS } from '../../../shared/forms/form-parts';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { projectsOfPage } from '../../../shared/projects/project-choice';
import { asReport } from './stock-report';

type SparableDetailRow = Record<
  'ProductCode' | 'ProductName' | 'ProjectName' | 'ReleaseDate' | 'Scrap' | 'Spare' | 'UnderRepair' | 'UOM',
  FieldValue
>;

const FLAG = '1';

/** What the sites can spare, have under repair or have scrapped. */
@Component({
  selector: 'page-MultisiteSparableReport',
  imports: [FORM_PARTS, CardList, MultiChoiceField, ScreenFrame],
  templateUrl: './multisite-sparable-report.html',
})
export default class MultisiteSparableReport implements OnInit {
  private readonly service = inject(StoreService);
  private readonly screen = screenScope('MultisiteSparableReport');
  private readonly userId = this.screen.user().UserID;

  /**
   * The value is what the report is asked with. A stage that was not chosen is sent as 0 too, so
   * it asks for the same as "All".
   */
  protected readonly stages = [
    { label: 'All', value: 0 },
    { label: 'Spare', value: 102 },
    { label: 'UnderRepair', value: 108 },
    { label: 'Scrap', value: 109 },
  ];
  /**
   * Only the projects are required. The other fields start as null, which stands for no choice.
   */
  protected readonly MultisiteFormGroup = new FormGroup({
    projectID: requiredControl<number[]>(),
    primaryCategoryID: new FormControl<number[] | null>(null),
    itemID: new FormControl<number[] | null>(null),
    stageID: new FormControl<number | null>(null),
  });
  private readonly fields = this.MultisiteFormGroup.controls;

  private readonly projects = loadable({
    fetch: projectsOfPage('ReportSparableMaterialDetails.aspx', CloserType_Report),
    read: list<ProjectRow>,
    overlay: LOADING_PROJECTS,
  });
  private readonly primaryCategories = loadable({
    fetch: (projects: string) => this.service.getPrimaryCategoriesForMultisite(this.userId, FLAG, projects),
    read: table<ItemCategoryRow>,
    // The products were asked for with the former categories: where one of those goes, they are asked for again.
    arrived: () => {
      // With categories 4 and 7 chosen and a list that offers only 7, the control is set to [7]
      // and the products are asked for with '7'. The choices are declared further down, which
      // works because this runs only when a reply arrives, after construction.
      if (dropUnlessOffered(this.fields.primaryCategoryID, this.categoryChoices.rows())) this.getProducts();
    },
  });
  private readonly products = loadable({
    fetch: (projects: string, categories: string) =>
      this.service.getProductsForMultisite(this.userId, FLAG, projects, categories),
    read: table<ProductRow>,
    // The answer is discarded: no other list depends on the chosen products, so nothing has to be
    // loaded again.
    arrived: () => void dropUnlessOffered(this.fields.itemID, this.productChoices.rows()),
  });
  protected readonly projectChoices = choicesOf(this.projects, 'ProjectName', 'ProjectID');
  protected readonly categoryChoices = choicesOf(this.primaryCategories, 'ItemCategoryName', 'ID');
  protected readonly productChoices = choicesOf(this.products, 'ProductName', 'ID');

  /**
   * The text is what this request's reply is compared with: a reply equal to it counts as "nothing
   * there" and not as a table.
   */
  private readonly report = loadable({
    ...asReport<SparableDetailRow>('Multisite Details not found'),
    fetch: (projects: string, categories: string, items: string, stage: number) =>
      this.service.getMultisiteSparableDetails(projects, categories, items, stage, this.userId, FLAG, FLAG),
  });
  protected readonly ProductDetail = this.report.part(({ rows }) => rows);

  /**
   * Read as a signal, so showsAllChosen is worked out again when the form changes.
   */
  private readonly form = entered(this.MultisiteFormGroup);
  /** What is still chosen from a list that has not arrived doesn't show, and must not narrow the report. */
  protected readonly showsAllChosen = computed(() => {
    // With category 4 chosen and the categories still loading, the result is false. Where nothing
    // is chosen, null or an empty array, the state of that list does not matter.
    const { primaryCategoryID, itemID } = this.form();
    return (
      (!primaryCategoryID?.length || this.primaryCategories.hasArrived()) &&
      (!itemID?.length || this.products.hasArrived())
    );
  });

  constructor() {
    clearOnChange(this.MultisiteFormGroup, this.report);
  }

  ngOnInit() {
    // All three lists are asked for side by side. No project is chosen at first, so categories and
    // products are requested with 'null' in its place.
    void this.projects.load(this.screen.user());
    this.getCategories();
    this.getProducts();
  }

  protected changeProjects() {
    // The products do not wait for the categories: they are asked for with those still chosen, and
    // once more if the arriving categories make some of these go.
    this.getCategories({ text: 'Loading Categories', ms: 3000 });
    this.getProducts();
  }

  protected changeCategories() {
    // As long as the project control is null, a change of categories asks for nothing.
    if (this.fields.projectID.value) this.getProducts({ text: 'Loading Products', ms: 3000 });
  }

  protected getSparableItemDetails() {
    const { projectID, primaryCategoryID, itemID, stageID } = this.form();
    // Projects 12 and 15 become '12-15'; null and an empty array both become 'null', so that no
    // segment of the path is left empty.
    const [projects, categories, items] = [projectID, primaryCategoryID, itemID].map(getMultipleIDs);
    void this.report.load(projects, categories, items, stageID ?? 0);
  }

  /**
   * The counts go through Number() because the text '0' is truthy and would show a cell for
   * nothing. '0', an empty text and null give no cell, '3' does.
   */
  protected readonly card = (row: SparableDetailRow): Cells => [
    detailLine('ProductCode', row.ProductCode),
    detailLine('Product Name', row.ProductName),
    detailLine('Project Name', row.ProjectName),
    row.ReleaseDate ? detailLine('Release Date', row.ReleaseDate) : undefined,
    !!Number(row.Scrap) && { label: 'Scrap :', text: row.Scrap },
    !!Number(row.Spare) && { label: 'Spare :', text: row.Spare },
    !!Number(row.UnderRepair) && { label: 'Under Repair :', text: row.UnderRepair },
    { label: 'UOM :', text: row.UOM },
  ];

  private getCategories(overlay?: LoadOverlay) {
    void this.primaryCategories.loadUnder(overlay, getMultipleIDs(this.form().projectID));
  }

  private getProducts(overlay?: LoadOverlay) {
    // Reads the form at the moment of the call, so a request made after categories were dropped
    // carries only those that are left.
    const { projectID, primaryCategoryID } = this.form();
    void this.products.loadUnder(overlay, getMultipleIDs(projectID), getMultipleIDs(primaryCategoryID));
  }
}

/** Several identifiers as one segment of a path. */
const getMultipleIDs = (ids: number[] | null) => ids?.join('-') || 'null';

/** Tells whether a choice had to go. */
function dropUnlessOffered(control: FormControl<number[] | null>, choices: Option<number>[]): boolean {
  // A null control counts as nothing chosen, so nothing can go and the answer is false.
  const chosen = control.value ?? [];
  const kept = chosen.filter((id) => choices.some(({ value }) => value === id));
  // Set only where something went: setting the value counts as a change of the form, and that
  // would clear the report for no reason.
  if (kept.length < chosen.length) control.setValue(kept);
  return kept.length < chosen.length;
}

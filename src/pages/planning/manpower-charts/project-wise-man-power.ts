/*
 * Asks for one project's manpower and turns each category of the reply into a chart of five bars.
 * The row handed over as ProjectData serves only to name the project in the request; title and
 * charts both come from the reply.
 */
import { Component, computed, inject, input, OnInit } from '@angular/core';
import { LOADING_MANPOWER_DETAILS, NO_RECORDS_FOUND } from '../../../constants/texts/planning';
import { yesterday } from '../../../core/dates';
import { loadable } from '../../../core/loadable';
import { table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { CommonService } from '../../../services/common-service';
import { DailyCategoryManpowerRow, DailyProjectManpowerRow } from '../../../services/planning-records';
import { CardList } from '../../../shared/cards/card-list';
import { RowOf } from '../../../shared/cards/row-of';
import { dateText } from '../../../shared/cards/format';
import { FigureBars } from '../../../shared/charts/figure-bars';
import { ScreenFrame } from '../../../shared/frames/screen-frame';

/** Yesterday's manpower of one project, as bars for each category of labour. */
@Component({
  selector: 'page-ProjectWiseManPower',
  imports: [CardList, FigureBars, RowOf, ScreenFrame],
  template: `
    <screen-frame [title]="projectName()" [subtitle]="yesterday">
      <card-list [rows]="charts" [emptyText]="nothing">
        <ng-template let-chart [rowOf]="charts">
          <figure-bars [heading]="chart.heading" [figures]="chart.figures" />
        </ng-template>
      </card-list>
    </screen-frame>
  `,
  styles: 'figure-bars { height: 230px }',
})
export default class ProjectWiseManPower implements OnInit {
  private readonly commonService = inject(CommonService);
  private readonly screen = screenScope('ProjectWiseManPower');

  /**
   * A required input can't be read before it is set, so the load waits for ngOnInit; in the
   * constructor, fetch would throw.
   */
  readonly ProjectData = input.required<DailyProjectManpowerRow>();

  private readonly manPowerData = loadable({
    // Project and user are read when the request is made, not when the field is initialised.
    fetch: () => {
      const { UserID, CompanyID } = this.screen.user();
      return this.commonService.GetManPowerTotalProjectWise(this.ProjectData().ProjectID, UserID, CompanyID);
    },
    read: table<DailyCategoryManpowerRow>,
    overlay: { text: LOADING_MANPOWER_DETAILS, ms: 4000 },
    failureToast: false,
  });

  /**
   * Taken from the first row of the reply, so the title is empty until that has come, and stays so
   * if it has no rows.
   */
  protected readonly projectName = computed(() => this.manPowerData.rows()[0]?.ProjectName ?? '');
  protected readonly charts = this.manPowerData.part((categories) => categories.map(chartOf));
  protected readonly nothing = NO_RECORDS_FOUND;
  /**
   * Worked out once, when the screen is created; it does not move on if the screen stays open past
   * midnight.
   */
  protected readonly yesterday = dateText(yesterday());

  ngOnInit() {
    void this.manPowerData.load();
  }
}

/**
 * The values go to the bars as they came, with no conversion of null or text. A category with 20
 * required, 15 available and 5 short gives REQ 20, AVL 15 and SF 5, followed by the two averages.
 */
const chartOf = (category: DailyCategoryManpowerRow) => ({
  heading: category.CategoryName ?? '',
  figures: [
    { label: 'REQ', value: category.Required, rgb: '29, 95, 168' },
    { label: 'AVL', value: category.Yds, rgb: '23, 114, 69' },
    { label: 'SF', value: category.ShortYDS, rgb: '192, 54, 44' },
    { label: 'AVG', value: category.AVG, rgb: '109, 76, 176' },
    { label: 'AVG SF', value: category.ShortAVG, rgb: '214, 116, 0' },
  ],
});

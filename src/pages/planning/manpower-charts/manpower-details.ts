/*
 * Draws a pie for each project of the reply and opens the project's own screen when one is tapped.
 * Two requests start together on opening: manPowerData supplies the pies, while manPowerTotal
 * serves only the waiting text. Neither waits for the other, so the pies may arrive before or
 * after the totals.
 */
import { Component, inject, OnInit } from '@angular/core';
import { LOADING_MANPOWER_DETAILS, NO_RECORDS_FOUND } from '../../../constants/texts/planning';
import { loadable } from '../../../core/loadable';
import { numberOrZero, table } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { CommonService } from '../../../services/common-service';
import { DailyProjectManpowerRow } from '../../../services/planning-records';
import { CardList } from '../../../shared/cards/card-list';
import { RowOf } from '../../../shared/cards/row-of';
import { phrase } from '../../../shared/cards/format';
import { PieChart } from '../../../shared/charts/pie-chart';
import { ScreenFrame } from '../../../shared/frames/screen-frame';

/** Yesterday's manpower as one pie for each project: who was there, against who was missing. */
@Component({
  selector: 'page-ManpowerDetails',
  imports: [CardList, PieChart, RowOf, ScreenFrame],
  template: `
    <screen-frame title="Manpower Details">
      <card-list
        [rows]="pies"
        [emptyText]="nothing"
        [tappable]="true"
        (tapped)="screen.open('ProjectWiseManPower', { ProjectData: $event.project })"
      >
        <ng-template let-pie [rowOf]="pies">
          <pie-chart [heading]="pie.project.ProjectCode ?? ''" [slices]="pie.slices" />
        </ng-template>
      </card-list>
    </screen-frame>
  `,
  styles: 'pie-chart { height: 200px }',
})
export default class ManpowerDetails implements OnInit {
  private readonly commonService = inject(CommonService);
  protected readonly screen = screenScope('ManpowerDetails');
  /**
   * Read once, when the screen is created; both requests use this same user.
   */
  private readonly user = this.screen.user();

  private readonly manPowerData = loadable({
    fetch: () => this.commonService.getManpowerDetails(this.user.UserID, this.user.CompanyID),
    read: table<DailyProjectManpowerRow>,
    failureToast: false,
  });
  /** Nothing shows the totals, but the waiting text goes by their reply. */
  private readonly manPowerTotal = loadable({
    fetch: () => this.commonService.getManpowerTotal(this.user.UserID, this.user.CompanyID),
    read: table,
    overlay: { text: LOADING_MANPOWER_DETAILS, ms: 3000 },
    failureToast: false,
  });

  /**
   * The project row stays beside its slices because the template needs both: the heading takes its
   * code, and a tap hands the whole row on as ProjectData.
   */
  protected readonly pies = this.manPowerData.part((projects) =>
    projects.map((project) => ({ project, slices: slicesOf(project) })),
  );
  protected readonly nothing = NO_RECORDS_FOUND;

  ngOnInit() {
    void this.manPowerData.load();
    void this.manPowerTotal.load();
  }
}

/**
 * Required and Average have size 0: they bring their figures as labels without taking a share of
 * the pie. With 50 required, 40 available and 10 short, the sizes are 0, 40, 10 and 0, so the
 * available part is 40 of 50. Being a const below the class, this can only be called once the
 * module has been evaluated, as pies does.
 */
const slicesOf = ({ Required, Yds, ShortYDS, AVG }: DailyProjectManpowerRow) => [
  { label: phrase`Required : ${Required}`, size: 0, color: '#5b6775' },
  { label: phrase`Available : ${Yds}`, size: numberOrZero(Yds), color: '#2f9e66' },
  { label: phrase`Shortfall : ${ShortYDS}`, size: numberOrZero(ShortYDS), color: '#c0362c' },
  { label: phrase`Average : ${AVG}`, size: 0, color: '#5b6775' },
];

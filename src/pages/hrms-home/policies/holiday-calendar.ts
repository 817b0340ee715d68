/*
 * Loads one year's holidays and shows them as a table of three columns. The year goes from
 * ngOnInit into the loadable, which fetches and filters the rows; the computed lines then turn
 * them into cells for the table.
 */
import { Component, computed, inject, OnInit } from '@angular/core';
import { LOADING_HOLIDAY_CALENDAR } from '../../../constants/texts/hrms-home';
import { loadable } from '../../../core/loadable';
import { list } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { CommonService } from '../../../services/common-service';
import { dateText } from '../../../shared/cards/format';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { ScreenFrame } from '../../../shared/frames/screen-frame';
import { TextTable } from '../../../shared/cards/text-table';

interface HolidayRow {
  HolidayName: string;
  Day: string;
  HODate: string;
}

/** The holidays of this year. */
@Component({
  selector: 'page-HolidayCalendar',
  imports: [LoadNotice, ScreenFrame, TextTable],
  template: `
    <screen-frame title="Holiday Calendar">
      <text-table [headings]="['Holiday Name', 'Day', 'Date']" [lines]="lines()" />
      <load-notice [of]="HolidayCalendarDetails" />
    </screen-frame>
  `,
})
export default class HolidayCalendar implements OnInit {
  private readonly commonService = inject(CommonService);
  private readonly screen = screenScope('HolidayCalendar');

  protected readonly HolidayCalendarDetails = loadable({
    // The year becomes its first and last day: 2024 asks for 2024-01-01 to 2024-12-31. The user is
    // read at each fetch, not when the screen is built.
    fetch: (year: number) => {
      const { CompanyID, EmployeeID, UserID } = this.screen.user();
      return this.commonService.getHolidayList(
        `${year}-01-01`,
        `${year}-12-31`,
        CompanyID,
        EmployeeID!,
        UserID,
      );
    },
    // Only the exact name 'WeekOff' is dropped. 'nothing there' stands for a reply without a list;
    // a list of nothing but week-offs gives an empty array instead.
    read: (reply) =>
      list<HolidayRow>(reply)?.filter(({ HolidayName }) => HolidayName !== 'WeekOff') ?? 'nothing there',
    overlay: LOADING_HOLIDAY_CALENDAR,
    failureToast: false,
  });
  /**
   * The cells must keep the order of the headings in the template.
   */
  protected readonly lines = computed(() =>
    this.HolidayCalendarDetails.rows().map(({ HolidayName, Day, HODate }) => [
      HolidayName,
      Day,
      dateText(HODate),
    ]),
  );

  /**
   * The year comes from the device's clock and is taken once.
   */
  ngOnInit() {
    void this.HolidayCalendarDetails.load(new Date().getFullYear());
  }
}

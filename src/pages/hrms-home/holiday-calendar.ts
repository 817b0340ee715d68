/*
 * Fetches the holidays of the current calendar year once, when the page opens, and keeps them in a
 * signal for the template. The weekly days off that come in the same list are dropped first.
 */
import { Component, inject, OnInit, signal } from '@angular/core';
import { LOADING_HOLIDAY_CALENDAR } from '../../constants/texts/hrms-home';
import { list } from '../../core/reply';
import { screenScope } from '../../core/screen-scope';
import { CommonService } from '../../services/common-service';
import { dateText } from '../../shared/format';
import { ScreenFrame } from '../../shared/screen-frame';

interface HolidayRow {
  HolidayName: string;
  Day: string;
  HODate: string;
}

/** The holidays of this year. */
@Component({
  selector: 'page-HolidayCalendar',
  imports: [ScreenFrame],
  templateUrl: './holiday-calendar.html',
  styleUrl: './holiday-calendar.css',
})
export default class HolidayCalendar implements OnInit {
  private readonly commonService = inject(CommonService);
  private readonly screen = screenScope('HolidayCalendar');

  protected readonly dateText = dateText;
  protected readonly HolidayCalendarDetails = signal<HolidayRow[]>([]);

  ngOnInit() {
    void this.getHolidayList();
  }

  private async getHolidayList() {
    const { CompanyID, EmployeeID, UserID } = this.screen.user();
    // The year is that of the device's clock: in 2025 the range runs from 2025-01-01 to
    // 2025-12-31.
    const year = new Date().getFullYear();
    const reply = await this.screen.overlays.withOverlay(
      LOADING_HOLIDAY_CALENDAR,
      this.commonService.getHolidayList(`${year}-01-01`, `${year}-12-31`, CompanyID, EmployeeID!, UserID),
    );
    // A reply without a list becomes an empty one, so the filter below can run.
    const days = list<HolidayRow>(reply) ?? [];
    // Only the exact name "WeekOff" is taken out.
    this.HolidayCalendarDetails.set(days.filter(({ HolidayName }) => HolidayName !== 'WeekOff'));
  }
}

import { Component, computed, inject, OnInit, signal } from '@angular/core';
import { LOADING_HOLIDAY_CALENDAR } from '../../../constants/texts/hrms-home';
import { list } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { CommonService } from '../../../services/common-service';
import { dateText } from '../../../shared/cards/format';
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
  imports: [ScreenFrame, TextTable],
  template: `
    <screen-frame title="Holiday Calendar">
      <text-table [headings]="['Holiday Name', 'Day', 'Date']" [lines]="lines()" />
    </screen-frame>
  `,
})
export default class HolidayCalendar implements OnInit {
  private readonly commonService = inject(CommonService);
  private readonly screen = screenScope('HolidayCalendar');

  private readonly HolidayCalendarDetails = signal<HolidayRow[]>([]);
  protected readonly lines = computed(() =>
    this.HolidayCalendarDetails().map(({ HolidayName, Day, HODate }) => [HolidayName, Day, dateText(HODate)]),
  );

  ngOnInit() {
    void this.getHolidayList();
  }

  private async getHolidayList() {
    const { CompanyID, EmployeeID, UserID } = this.screen.user();
    const year = new Date().getFullYear();
    const reply = await this.screen.overlays.withOverlay(
      LOADING_HOLIDAY_CALENDAR,
      this.commonService.getHolidayList(`${year}-01-01`, `${year}-12-31`, CompanyID, EmployeeID!, UserID),
    );
    const days = list<HolidayRow>(reply) ?? [];
    this.HolidayCalendarDetails.set(days.filter(({ HolidayName }) => HolidayName !== 'WeekOff'));
  }
}

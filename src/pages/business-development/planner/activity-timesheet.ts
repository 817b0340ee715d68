/*
 * Marks the days on which the user has planned activities, and opens a day's activities when it is
 * picked. Both the marks and the pick go by the day written into each entry as the reply is read.
 * The entries are loaded at the start and refreshed on each return, since an activity can be
 * changed on the screens opened from here.
 */
import { Component, computed, inject } from '@angular/core';
import { loadable } from '../../../core/loadable';
import { list } from '../../../core/reply';
import { screenScope } from '../../../core/screen-scope';
import { BDService, LeadPlanningEntry } from '../../../services/bd-service';
import { DayMark, MonthCalendar } from '../../../shared/calendar/month-calendar';
import { DayKey, dayKey } from '../../../shared/calendar/shown-month';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { ScreenFrame } from '../../../shared/frames/screen-frame';

/** The user's planned activities with leads, on a month calendar. */
@Component({
  selector: 'page-ActivityTimesheet',
  imports: [LoadNotice, MonthCalendar, ScreenFrame],
  template: `
    <screen-frame title="Activity Timesheet">
      <month-calendar [marks]="marks()" (picked)="changeSelectedDate($event)" />
      <load-notice section="" [of]="userEvents" />
    </screen-frame>
  `,
})
export default class ActivityTimesheet {
  private readonly screen = screenScope('ActivityTimesheet');
  private readonly service = inject(BDService);

  /**
   * EventDate is overwritten with the day of FromTime, so that it can be compared with the day the
   * calendar hands over. A reply that gives no list is passed on as undefined, not as an empty
   * month.
   */
  protected readonly userEvents = loadable({
    fetch: () => this.service.getLeadProfilePlanning(this.screen.user().UserID),
    read: (reply) =>
      list<LeadPlanningEntry>(reply)?.map((entry) => ({ ...entry, EventDate: dayKey(entry.FromTime) })),
    goesBackWhole: true,
  });
  /**
   * The set folds a day's activities together: three on one day still give one mark.
   */
  protected readonly marks = computed((): DayMark[] => [
    {
      name: 'activities',
      look: 'grey',
      days: new Set(this.userEvents.rows().map((entry) => entry.EventDate)),
    },
  ]);

  constructor() {
    void this.userEvents.load();
    this.screen.onReturn(() => void this.userEvents.refresh());
  }

  protected changeSelectedDate(day: DayKey) {
    // The modal gets this derived value and not a copied array, so a refresh of the calendar's
    // entries reaches the open list too. A day without activities opens nothing.
    const entries = this.userEvents.part((all) => all.filter((entry) => entry.EventDate === day));
    if (entries.rows().length)
      this.screen.open('TimeSheetEventModal', { UserEvents: entries, SelectedDate: day });
  }
}

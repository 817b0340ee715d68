/*
 * Loads the user's meetings, agenda items and tasks in one reply and lays them out by day.
 * Meetings and tasks get a day key on reading, and from it come both the marks on the calendar and
 * the lists for the chosen day. Changing the day therefore needs no new request. Tapping an entry
 * hands its row to a detail screen, and a topic published after a task update brings the data up
 * to date.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { loadable } from '../../core/loadable';
import { sameId, table } from '../../core/reply';
import { screenScope } from '../../core/screen-scope';
import { AdminService, AgendaItemRow, MeetingRow, MeetingTaskRow } from '../../services/admin-service';
import { DayMark, MonthCalendar } from '../../shared/calendar/month-calendar';
import { DayKey, dayKey, ShownMonth } from '../../shared/calendar/shown-month';
import { CardList } from '../../shared/cards/card-list';
import { LoadNotice } from '../../shared/cards/load-notice';
import { ScreenFrame } from '../../shared/frames/screen-frame';
import { meetingEntry, taskEntry } from './meeting-cells';

/**
 * The day is optional, as a row's date may yield no key.
 */
interface Dated {
  EventDate?: DayKey;
}

/** A table that the reply lacks has no rows. A task that no meeting has raised lies on the day of its last change. */
const timesheetOf = (reply: unknown) => ({
  meetingDetails: (table<MeetingRow>(reply) ?? []).map((row) => ({
    ...row,
    EventDate: dayKey(row.MeetingTime),
  })),
  agendaDetails: table<AgendaItemRow>(reply, 'Table1') ?? [],
  taskDetails: (table<MeetingTaskRow>(reply, 'Table2') ?? []).map((row) => ({
    ...row,
    EventDate: dayKey(row.MeetingDate ?? row.LastModifiedDate),
  })),
});

/**
 * A set, so three meetings on one day give that day a single entry. The default covers the time
 * before the timesheet has arrived.
 */
const daysOf = (rows: Dated[] = []) => new Set(rows.map((row) => row.EventDate));

/** The user's meetings and tasks of every date on a calendar, and below it those of one day. */
@Component({
  selector: 'page-MeetingTimesheet',
  imports: [CardList, LoadNotice, MonthCalendar, ScreenFrame],
  templateUrl: './meeting-timesheet.html',
})
export default class MeetingTimesheet {
  private readonly service = inject(AdminService);
  private readonly screen = screenScope('MeetingTimesheet');

  protected readonly month = new ShownMonth();
  protected readonly timesheet = loadable({
    fetch: () => this.service.getMeetingDetailsDateWise('null', this.screen.user().UserID),
    // An empty reply is caught here, since timesheetOf would turn it into three empty lists and it
    // would pass for a timesheet that was read.
    read: (reply) => (reply === null || reply === '' ? undefined : timesheetOf(reply)),
    goesBackWhole: true,
    overlay: 'Loading Meeting Timesheet',
  });
  protected readonly marks = computed((): DayMark[] => [
    { name: 'meetings', look: 'blue dot', days: daysOf(this.timesheet.value()?.meetingDetails) },
    { name: 'tasks', look: 'red dot', days: daysOf(this.timesheet.value()?.taskDetails) },
  ]);

  /** Today at first; none after a change of month, until a day is tapped. */
  protected readonly listedDay = signal<DayKey | null>(dayKey(new Date())!);
  protected readonly filterMeetingDetails = this.timesheet.part(({ meetingDetails }) =>
    this.listed(meetingDetails),
  );
  protected readonly filterTaskDetails = this.timesheet.part(({ taskDetails }) => this.listed(taskDetails));

  protected readonly meetingEntry = meetingEntry;
  protected readonly taskEntry = taskEntry;
  protected readonly blue = () => 'var(--ion-color-primary)';
  protected readonly red = () => 'var(--bad)';

  /**
   * The topic 'loadViewDetails' is published by the task screen once an update has gone through,
   * so its name must stay the same in both places. Coming back to this screen refreshes the data
   * as well.
   */
  constructor() {
    void this.timesheet.load();
    this.screen.listen('loadViewDetails', () => void this.timesheet.repeat());
    this.screen.onReturn(() => void this.timesheet.refresh());
  }

  /**
   * Agenda items arrive for all meetings together and are picked by MeetingID here, because the
   * detail screen shows what it is given without filtering or loading.
   */
  protected routeToMeetingDetails(meeting: MeetingRow) {
    const agendaDetails = this.timesheet
      .value()
      ?.agendaDetails.filter((item) => sameId(item?.MeetingID, meeting.ID));
    this.screen.open('MeetingDetails', { meetingDetails: meeting, agendaDetails });
  }

  protected routeToTaskDetails(task: MeetingTaskRow) {
    this.screen.open('TaskDetails', { taskDetails: task });
  }

  /**
   * Compares strictly, and that matters when no day is chosen: listedDay is then null while a row
   * without a day has undefined, so such rows do not slip into the list.
   */
  private listed<Row extends Dated>(rows: Row[]) {
    return rows.filter((row) => row.EventDate === this.listedDay());
  }
}

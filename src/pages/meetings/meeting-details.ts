/*
 * Shows a meeting and its agenda on two cards, from rows that the opening screen hands over as
 * inputs; it loads nothing itself. The calendar screen has already picked the agenda items that
 * belong to the meeting.
 */
import { Component, computed, input } from '@angular/core';
import { screenScope } from '../../core/screen-scope';
import { AgendaItemRow, MeetingRow } from '../../services/admin-service';
import { ScreenFrame } from '../../shared/frames/screen-frame';
import { HeadedCard } from './headed-card';
import { agendaLine, meetingLines } from './meeting-cells';

/** One meeting with its agenda, as the calendar has them. */
@Component({
  selector: 'page-MeetingDetails',
  imports: [HeadedCard, ScreenFrame],
  template: `
    <screen-frame title="Meeting Details">
      @if (meetingDetails(); as meeting) {
        <headed-card heading="Meeting Details" [date]="meeting.MeetingTime" [cells]="lines(meeting)" />
      }
      @if (agenda().length) {
        <headed-card heading="Agenda Details" [cells]="agenda()" />
      }
    </screen-frame>
  `,
})
export default class MeetingDetails {
  protected readonly screen = screenScope('MeetingDetails');

  /**
   * Without a meeting the first card is left out; the agenda card depends only on its own rows.
   */
  readonly meetingDetails = input<MeetingRow | null>();
  readonly agendaDetails = input<AgendaItemRow[]>();

  protected readonly lines = meetingLines;
  /**
   * A missing input becomes an empty list, so the template can ask for its length.
   */
  protected readonly agenda = computed(() => this.agendaDetails()?.map(agendaLine) ?? []);
}

/*
 * Shows how many missed punches and leave mismatches the employee still has to settle. The counts
 * arrive keyed by program name, and a tile picks its own by its program. After the first load in
 * ngOnInit, the event, a return to the page and the refresh load them anew through recount.
 */
import { Component, computed, OnInit } from '@angular/core';
import { HR_REMINDERS_DASHBOARD_IMAGE as IMAGES } from '../../../constants/images';
import { LOADING_REMINDER_PAGE } from '../../../constants/texts/hrms-home';
import { screenScope } from '../../../core/screen-scope';
import { LoadNotice } from '../../../shared/cards/load-notice';
import { counted } from '../../../shared/homes/counted';
import { HubFrame, hubTiles } from '../../../shared/homes/hub-frame';
import { reminderCounts } from '../home-figures';
import { reminderTiles } from '../tiles';

const tiles = hubTiles(reminderTiles, [
  ['ApplyMissPunch', 'Apply Missed\nPunch', IMAGES.MISS_PUNCH],
  ['leavemissedmatch', 'Leave\nMisMatch', IMAGES.LEAVE_MISMATCH],
]);

/** What the employee's attendance still needs. */
@Component({
  selector: 'page-HRMSReminderDashboard',
  imports: [HubFrame, LoadNotice],
  template: `<hub-frame title="Reminders" [tiles]="tiles()" [refresh]="recount"
    ><load-notice section="" [of]="counts"
  /></hub-frame>`,
})
export default class HRMSReminderDashboard implements OnInit {
  private readonly screen = screenScope('HRMSReminderDashboard');

  protected readonly counts = reminderCounts(this.screen);
  protected readonly tiles = computed(() =>
    tiles.map((tile) => counted(tile, this.counts, (counts) => counts[tile.program])),
  );

  protected readonly recount = () => void this.counts.load();

  constructor() {
    // Registered in the constructor, before ngOnInit starts the first load.
    this.screen.listen('HRMSReminderDashboardLoaded', this.recount);
    this.screen.onReturn(this.recount);
  }

  ngOnInit() {
    // Only this first load names a notice; recount goes without one.
    void this.counts.loadUnder({ text: LOADING_REMINDER_PAGE, ms: 3000 });
  }
}

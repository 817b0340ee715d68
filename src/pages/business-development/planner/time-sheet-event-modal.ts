import { Component, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { screenScope } from '../../../core/screen-scope';
import { LeadPlanningEntry } from '../../../services/bd-service';
import { DayKey } from '../../../shared/calendar/shown-month';
import { dateText } from '../../../shared/cards/format';
import { AppIcon } from '../../../shared/icons/app-icon';

/** One day's activities. It lies on the stack of screens, so that every way back from an activity leads here. */
@Component({
  selector: 'page-TimeSheetEventModal',
  imports: [AppIcon, IonButton, IonContent],
  templateUrl: './time-sheet-event-modal.html',
  styleUrl: './time-sheet-event-modal.css',
})
export default class TimeSheetEventModal {
  private readonly screen = screenScope('TimeSheetEventModal');

  readonly UserEvents = input.required<LeadPlanningEntry[]>();
  readonly SelectedDate = input.required<DayKey>();

  protected readonly dateText = dateText;

  protected closeModal() {
    this.screen.closeSelf();
  }

  protected routeToPlannerDetails(entry: LeadPlanningEntry) {
    this.screen.open('ActivityPlannerDetails', { UserEvent: entry });
  }
}

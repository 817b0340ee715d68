import { Component, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { Loaded } from '../../../core/loadable';
import { screenScope } from '../../../core/screen-scope';
import { LeadPlanningEntry } from '../../../services/bd-service';
import { DayKey } from '../../../shared/calendar/shown-month';
import { CardList } from '../../../shared/cards/card-list';
import { RowOf } from '../../../shared/cards/row-of';
import { dateText } from '../../../shared/cards/format';
import { AppIcon } from '../../../shared/icons/app-icon';

/** One day's activities. It lies on the stack of screens, so that every way back from an activity leads here. */
@Component({
  selector: 'page-TimeSheetEventModal',
  imports: [AppIcon, CardList, IonButton, IonContent, RowOf],
  templateUrl: './time-sheet-event-modal.html',
  styleUrl: './time-sheet-event-modal.css',
})
export default class TimeSheetEventModal {
  private readonly screen = screenScope('TimeSheetEventModal');

  /** The calendar's own, so that both show what is changed from here. */
  readonly UserEvents = input.required<Loaded<LeadPlanningEntry[]>>();
  readonly SelectedDate = input.required<DayKey>();

  protected readonly dateText = dateText;
  protected readonly color = (entry: LeadPlanningEntry) => entry.UserColor || 'var(--ion-color-primary)';

  protected closeModal() {
    this.screen.closeSelf();
  }

  protected routeToPlannerDetails(entry: LeadPlanningEntry) {
    this.screen.open('ActivityPlannerDetails', { UserEvent: entry });
  }
}

import { ClaimType, TravelMode, Trip } from '../../services/conveyance-service';
import { fullDate } from '../../shared/cards/format';
import { Cells } from '../../shared/cards/info-cells';
import { IconName } from '../../shared/icons/icon-name';

type Places = [from?: string | null, to?: string | null];

const MODE_ICONS: Record<number, IconName | undefined> = {
  [TravelMode.bike]: 'bicycle',
  [TravelMode.car]: 'car',
  [TravelMode.bus]: 'bus',
};

export const projectNames = (trip: Trip): Places => [trip.FromProjectName, trip.ToProjectName];

/** Where a trip began and ended, by the type of its claim; nothing for a type that the app does not know. */
export function placesOf(trip: Trip): Places | undefined {
  switch (Number(trip.TypeID)) {
    case ClaimType.projectToProject:
      return projectNames(trip);
    case ClaimType.other:
      return [trip.FromProject, trip.ToProject];
    default:
      return undefined;
  }
}

/** A claim in a list: when and how, from where to where, how far and how much. */
export const tripCard = (trip: Trip, [from, to]: Places = []): Cells => [
  { icon: 'calendar', text: fullDate(trip.VisitDate), tone: 'strong' },
  { icon: MODE_ICONS[Number(trip.ModeID)], text: trip.TransportMode },
  { width: 12, label: 'From\u00a0:', text: from },
  { width: 12, label: 'To\u00a0:', text: to },
  { label: 'TotalKM\u00a0:', text: trip.TotalKM },
  { label: 'Amount\u00a0:', text: trip.Amount, as: 'main amount' },
];

import { Loaded } from '../../core/loadable';
import { ProjectLocationSet } from '../../services/iso-service';
import { optionsOf, withStored } from '../fields/options';

type PlaceName = 'ActivityName' | 'SectionName' | 'FloorName' | 'PartName';
type PlaceId = 'ActivityID' | 'BlockID' | 'FloorID' | 'PartID';
type StoredPlace = Partial<Record<PlaceName, string | null> & Record<PlaceId, number | null>>;

/** The activities and places of a project as choices, with those that a stored record names. */
export function placeChoices(places: Loaded<ProjectLocationSet>, stored: () => StoredPlace | undefined) {
  const choices = (table: keyof ProjectLocationSet, name: PlaceName, id: PlaceId) => {
    const offered = places.part((set) => {
      const rows: ({ ID: number } & Partial<Record<PlaceName, string>>)[] = set[table] ?? [];
      return optionsOf(rows, name, 'ID');
    });
    return withStored(offered, stored, name, id);
  };
  return {
    activities: choices('Table', 'ActivityName', 'ActivityID'),
    sections: choices('Table1', 'SectionName', 'BlockID'),
    floors: choices('Table2', 'FloorName', 'FloorID'),
    units: choices('Table3', 'PartName', 'PartID'),
  };
}

import { Loaded } from '../../core/loadable';
import { ProjectLocationSet } from '../../services/iso-service';
import { optionsOf, withStored } from '../fields/options';

interface StoredPlace {
  ActivityID?: number | null;
  ActivityName?: string | null;
  BlockID?: number | null;
  SectionName?: string | null;
  FloorID?: number | null;
  FloorName?: string | null;
  PartID?: number | null;
  PartName?: string | null;
}

/** The activities and places of a project as choices, with those that a stored record names. */
export const placeChoices = (places: Loaded<ProjectLocationSet>, stored: () => StoredPlace | undefined) => ({
  activities: withStored(
    places.part(({ Table }) => optionsOf(Table ?? [], 'ActivityName', 'ID')),
    stored,
    'ActivityName',
    'ActivityID',
  ),
  sections: withStored(
    places.part(({ Table1 }) => optionsOf(Table1 ?? [], 'SectionName', 'ID')),
    stored,
    'SectionName',
    'BlockID',
  ),
  floors: withStored(
    places.part(({ Table2 }) => optionsOf(Table2 ?? [], 'FloorName', 'ID')),
    stored,
    'FloorName',
    'FloorID',
  ),
  units: withStored(
    places.part(({ Table3 }) => optionsOf(Table3 ?? [], 'PartName', 'ID')),
    stored,
    'PartName',
    'PartID',
  ),
});

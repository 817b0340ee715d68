/*
 * Holds the values and small rules that make the shared observation screens work for safety. The
 * list and the entry form receive this object through SIDE. Unlike quality, its list reader knows
 * a reply that stands for no records, and an absent second person is posted as null. A deleted
 * photo gets no ID and so is left out of the post, which is how it goes away.
 */
import { NO_records_FOUND } from '../../constants/identifiers';
import {
  CLOSING_NCR,
  LOADING_SITE_OBSERVATION,
  SITE_OBSERVATION_ADDED_SUCCESSFULLY,
  SITE_OBSERVATION_UPDATED_SUCCESSFULLY,
  SUBMIT_SITE_OBSERVATION,
  SUBMIT_SITE_OBSERVATION_SAFETY,
  SUBMITTING_SITE_OBSERVATION,
} from '../../constants/texts/site-observations';
import { list, rowsUnless } from '../../core/reply';
import { SAFETY_UPLOAD, SafetyService } from '../../services/safety-service';
import { SAFETY, SiteObservationRow } from '../../services/site-records';
import { phrase } from '../../shared/cards/format';
import { ObservationSide } from './side';

export const safetySide: ObservationSide = {
  functionId: SAFETY,
  service: SafetyService,
  upload: SAFETY_UPLOAD,
  reloadTopic: 'LoadSiteObservationsWithOutLoader',
  records: 'violations',
  list: {
    screen: 'ViewSiteObservation',
    loading: LOADING_SITE_OBSERVATION,
    read: rowsUnless(NO_records_FOUND, list<SiteObservationRow>),
  },
  entry: {
    screen: 'AddSiteObservation',
    loading: LOADING_SITE_OBSERVATION,
    question: [SUBMIT_SITE_OBSERVATION, SUBMIT_SITE_OBSERVATION_SAFETY],
    submitting: SUBMITTING_SITE_OBSERVATION,
    added: SITE_OBSERVATION_ADDED_SUCCESSFULLY,
    updated: SITE_OBSERVATION_UPDATED_SUCCESSFULLY,
    nobody: null,
    // Names the activity as well as the project, so the form looks up both before it calls this.
    deed: ({ activity, project }) =>
      phrase`has generated new NC assigned to you for ${activity} at ${project}`,
    // The server takes this very word, and keeps the photos that are posted.
    photoId: ({ state }) => (state === 'deleted' ? undefined : 'string'),
  },
  detail: { screen: 'ViewSiteObservationDetail', updating: CLOSING_NCR, reloadsOnLeaving: false },
};

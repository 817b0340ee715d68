/*
 * Holds the values and small rules that make the shared observation screens work for quality. The
 * list and the entry form receive this object through SIDE and read their service, texts, screen
 * names and topic from it. Its functions are called while saving, to word a notification and to
 * number a photo.
 */
import {
  LOADING_QUALITY_SITE_OBSERVATION,
  LOADING_SITE_OBSERVATION_QUALITY,
  SITE_OBSERVATION_QUALITY_ADDED_SUCCESSFULLY,
  SITE_OBSERVATION_QUALITY_UPDATED_SUCCESSFULLY,
  SUBMIT_SITE_OBSERVATION_QUALITY,
  SUBMIT_SITE_OBSERVATION_QUALITY_MSG,
  SUBMITTING_SITE_OBSERVATION_QUALITY,
  UPDATING_NCR,
} from '../../constants/texts/site-observations';
import { list } from '../../core/reply';
import { ISOService, QUALITY_UPLOAD } from '../../services/iso-service';
import { QUALITY } from '../../services/site-records';
import { phrase } from '../../shared/cards/format';
import { ObservationSide } from './side';

export const qualitySide: ObservationSide = {
  functionId: QUALITY,
  service: ISOService,
  upload: QUALITY_UPLOAD,
  reloadTopic: 'LoadQCSiteObservationsWithOutLoader',
  records: 'costs',
  list: { screen: 'ViewQualitySiteObservation', loading: LOADING_QUALITY_SITE_OBSERVATION, read: list },
  entry: {
    screen: 'AddSiteQualityObservation',
    loading: LOADING_SITE_OBSERVATION_QUALITY,
    question: [SUBMIT_SITE_OBSERVATION_QUALITY, SUBMIT_SITE_OBSERVATION_QUALITY_MSG],
    submitting: SUBMITTING_SITE_OBSERVATION_QUALITY,
    added: SITE_OBSERVATION_QUALITY_ADDED_SUCCESSFULLY,
    updated: SITE_OBSERVATION_QUALITY_UPDATED_SUCCESSFULLY,
    nobody: 0,
    deed: ({ project }) => phrase`has generated new NC assigned to you at ${project}`,
    // A stored photo keeps its own ID, even when deleted, so that the server can tell which one is
    // meant. With stored photo 31 the result is 31; a new photo gives 0 on an addition.
    photoId: ({ row, state }, edited) => {
      if (row) return row.ID ?? 0;
      if (!edited) return 0;
      // A new photo travels under the observation's number. Deleted, that would hit the document of this number.
      return state === 'deleted' ? undefined : edited.ID;
    },
  },
  detail: { screen: 'ViewQualitySiteObservationDetail', updating: UPDATING_NCR, reloadsOnLeaving: true },
};

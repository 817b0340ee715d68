/*
 * Describes the safety side for the same list and form as one constant. Unlike quality, it gives
 * the card no closing date and the form no status trail, and its notices go to the creator alone.
 */
import { inject } from '@angular/core';
import { NO_records_FOUND } from '../../constants/identifiers';
import {
  LOADING_NC_SAFETY_DETAILS,
  NC_SAFETY_UPDATED_SUCCESSFULLY,
  NO_NC_SAFETY_FOUND,
  SUBMIT_NON_CONFORMITY_SAFETY,
  SUBMIT_NON_CONFORMITY_SAFETY_MSG,
  SUBMITTING_NON_CONFORMITY_SAFETY,
} from '../../constants/texts/non-conformity';
import { sameId } from '../../core/reply';
import { SAFETY_UPLOAD, SafetyService } from '../../services/safety-service';
import { RAISES_NC, SAFETY } from '../../services/site-records';
import { phrase } from '../../shared/cards/format';
import { NonConformitySide } from './side';

export const safetySide: NonConformitySide = {
  functionId: SAFETY,
  // The default argument is evaluated at the call, so this constant can be created on import,
  // outside an injection context, and the service is looked up when a screen asks for its calls.
  calls: (service = inject(SafetyService)) => ({
    rows: (userId, projectId) => service.getNonConformitySafety(userId, projectId, SAFETY),
    details: (id) => service.getNonConformityDetailsByID(id),
    update: (record) => service.updateObservationNCR(record),
  }),
  upload: SAFETY_UPLOAD,
  loading: LOADING_NC_SAFETY_DETAILS,
  reloadTopic: 'loadSiteObservationsNCSafetyWithOutLoader',
  list: {
    screen: 'ViewSafetyNonConformity',
    page: 'ManageObservationSafetyNCR.aspx',
    noRows: NO_records_FOUND,
    nothing: NO_NC_SAFETY_FOUND,
  },
  form: {
    screen: 'AddNonConformitySafety',
    question: [SUBMIT_NON_CONFORMITY_SAFETY, SUBMIT_NON_CONFORMITY_SAFETY_MSG],
    submitting: SUBMITTING_NON_CONFORMITY_SAFETY,
    updated: NC_SAFETY_UPDATED_SUCCESSFULLY,
    hasTrail: false,
    // The creator hears of every save, his own included.
    notices: ({ ObservationTypeID, NCCreatorID, NCCreatorPlayerID, ActivityName, ProjectName }) => {
      // An empty array means that nobody is told: this happens when the observation's type is not
      // RAISES_NC or the creator has no PlayerID.
      if (!sameId(ObservationTypeID, RAISES_NC) || !NCCreatorPlayerID) return [];
      const deed = phrase`has Modified the NC assigned by you for ${ActivityName} at ${ProjectName}`;
      return [
        { recipient: { UserID: NCCreatorID, PlayerID: NCCreatorPlayerID }, deed, heading: 'NC Modified' },
      ];
    },
  },
};

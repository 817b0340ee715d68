/*
 * Describes the quality side as one constant that screens receive through SIDE. Its calls, texts,
 * screen names and topic feed the list and the form, while closingDate and notices hold the rules
 * that need code.
 */
import { inject } from '@angular/core';
import { NC_QUALITY } from '../../constants/texts/non-conformity';
import { ISOService, QUALITY_UPLOAD } from '../../services/iso-service';
import { QUALITY } from '../../services/site-records';
import { phrase } from '../../shared/cards/format';
import { NonConformitySide } from './side';

export const qualitySide: NonConformitySide = {
  functionId: QUALITY,
  // The default argument injects the service when calls() runs, so without an argument it must be
  // called in an injection context, such as a field initialiser.
  calls: (service = inject(ISOService)) => ({
    rows: (userId, projectId) => service.getNonConformityQuality(userId, projectId, QUALITY),
    details: (id) => service.getNonConformityQualityDetailsByID(id),
    update: (record) => service.updateObservationNCRQuality(record),
  }),
  upload: QUALITY_UPLOAD,
  loading: NC_QUALITY.LOADING_NC_QUALITY_DETAILS,
  reloadTopic: 'loadSiteObservationsNCQualityWithOutLoader',
  list: {
    screen: 'ViewNonConformityQuality',
    page: 'ManageObservationQualityNCR.aspx',
    noRows: 'No Records Found',
    nothing: NC_QUALITY.NO_NC_QUALITY_FOUND,
    // A single space counts as no closing date, just as null does.
    closingDate: ({ ClosingDate }) =>
      ClosingDate != null && ClosingDate !== ' ' && { icon: 'calendar', text: ClosingDate, tone: 'bad' },
  },
  form: {
    screen: 'AddNonConformityQuality',
    question: [NC_QUALITY.SUBMIT_NON_CONFORMITY_QUALITY, NC_QUALITY.SUBMIT_NON_CONFORMITY_QUALITY_MSZ],
    submitting: NC_QUALITY.SUBMITTING_NON_CONFORMITY_QUALITY,
    updated: NC_QUALITY.NC_QUALITY_UPDATED_SUCCESSFULLY,
    hasTrail: true,
    // The other party hears of a save: one by the responsible goes to the creator, one by the
    // creator goes to both Responsible1 and Responsible2.
    notices: (nc, savedBy) => {
      const deed = phrase`has taken action on NC with code ${nc.ObservationNCRCode}.`;
      // The defaults stand in for undefined arguments, so a missing PlayerID goes out as null.
      const notice = (UserID: number, PlayerID: string | null = null, heading = 'NC(Quality) Update') => ({
        recipient: { UserID, PlayerID },
        deed,
        heading,
      });
      return savedBy === 'responsible'
        ? [notice(nc.NCCreatorID, nc.CreatorPlayerID)]
        : [
            notice(nc.Responsible1, nc.Responsible1PlayerID, 'NC (Quality) Update'),
            notice(nc.Responsible2, nc.Responsible2PlayerID),
          ];
    },
  },
};

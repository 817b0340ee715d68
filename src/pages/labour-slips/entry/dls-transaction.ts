/*
 * Sets up the shared slip form with paired counts, a document preview and whole slip numbers only.
 * As in its sibling, the component body is empty: the factory's settings reach SlipForm through
 * the SLIP_FORM token.
 */
import { Component, inject } from '@angular/core';
import {
  DUPLICATESLIPNUMBER,
  LoadingDLSTransaction,
  SAVING_DLS,
} from '../../../constants/texts/labour-slips';
import { DepartmentalLabourService, LABOUR_SLIP_UPLOAD } from '../../../services/departmental-labour-service';
import { wholeNumber } from '../../../shared/fields/controls';
import { Attachment } from '../../../shared/files/attachment';
import { ownIfListed } from '../../../shared/projects/project-choice';
import { projectParties } from '../parties';
import { SLIP_FORM_PARTS, SlipForm } from './slip-form';
import { SLIP_FORM, SlipFormSettings } from './slip-form-settings';
import { fromUploadedFiles } from './slip-rules';

function settings(): SlipFormSettings {
  // `inject` works only while the provider's factory runs, so the service is fetched here and kept
  // for the closure that asks for the projects later.
  const service = inject(DepartmentalLabourService);
  return {
    screen: 'DLSTransaction',
    rowEditor: 'DLSDetailForm',
    projects: {
      source: (user) => service.getDLSProjects(user.CompanyID, user.UserID),
      first: ownIfListed,
      overlay: { text: LoadingDLSTransaction, ms: 0 },
    },
    slipNumberRules: [wholeNumber],
    tellDuplicate: () => alert(DUPLICATESLIPNUMBER),

    parties: projectParties(),
    noParty: 0,
    // Counts the characters left in the party field: "Al" or an emptied field brings the offer
    // back, "Ali" does not.
    offersNewPartyAgain: (name) => name.length <= 2,
    counts: 'pairs',

    document: new Attachment({
      action: LABOUR_SLIP_UPLOAD,
      pathOf: fromUploadedFiles,
      // Takes the name from the file itself, whereas `postedDocument` sends the server's FileName
      // where an upload has been answered.
      nameOf: ({ name }) => name,
    }),
    documentShows: 'preview',
    // This form does not show a stored document, but an update must not lose it.
    postedDocument: (held, edited) => ({
      DocumentName: held?.reply?.FileName ?? edited?.DocumentName ?? null,
      DocumentContentType: held?.type ?? null,
      DocumentPath: held?.path ?? (edited?.DocumentPath || undefined),
    }),

    choosing: SAVING_DLS,
    tellRefusal: (screen, words) => screen.toast(words),
    withoutPlayer: 'push and log entry',
  };
}

/** The first generation of the labour slip's form. No screen leads here any more. */
@Component({
  selector: 'page-DLSTransaction',
  imports: [SLIP_FORM_PARTS],
  providers: [{ provide: SLIP_FORM, useFactory: settings }],
  templateUrl: './slip-form.html',
  styleUrl: './slip-form.css',
})
export default class DLSTransaction extends SlipForm {}

/*
 * Sets up the shared slip form with tiles for the counts and a link for the stored document. The
 * settings go in under the SLIP_FORM token and SlipForm does the work with them, so whatever this
 * variant does differently is decided in `settings`.
 */
import { Component } from '@angular/core';
import { DUPLICATESLIPNUMBER } from '../../../constants/texts/labour-slips';
import { LABOUR_SLIP_PAGE, LABOUR_SLIP_UPLOAD } from '../../../services/departmental-labour-service';
import { Attachment } from '../../../shared/files/attachment';
import { projectsOfPage } from '../../../shared/projects/project-choice';
import { cachedParties } from '../parties';
import { SLIP_FORM_PARTS, SlipForm } from './slip-form';
import { SLIP_FORM, SlipFormSettings } from './slip-form-settings';
import { fromSlipFolder } from './slip-rules';

/**
 * Runs once for each component instance, so each form gets an Attachment of its own and no upload
 * is carried over to the next slip.
 */
const settings = (): SlipFormSettings => ({
  screen: 'DLSTransactionNew',
  rowEditor: 'DLSDetailFormNew',
  projects: { source: projectsOfPage(LABOUR_SLIP_PAGE), overlay: { text: 'Loading', ms: 3000 } },
  slipNumberRules: [],
  tellDuplicate: (screen) => screen.toast(DUPLICATESLIPNUMBER),

  parties: cachedParties(),
  noParty: null,
  offersNewPartyAgain: () => false,
  counts: 'tiles',

  document: new Attachment({ action: LABOUR_SLIP_UPLOAD, pathOf: fromSlipFolder }),
  documentShows: 'link',
  // Looks at `held` alone, because SlipForm puts a stored slip's document there at the start. With
  // nothing held, three nulls go out. An empty name becomes null too, while an empty path stays as
  // it is.
  postedDocument: (held) => ({
    DocumentName: held?.name || null,
    DocumentContentType: held?.type ?? null,
    DocumentPath: held?.path ?? null,
  }),

  tellRefusal: (screen, words) => screen.longToast(words),
  withoutPlayer: 'log entry',
});

/** A new labour slip, or one of the user's own. */
@Component({
  selector: 'page-DLSTransactionNew',
  imports: [SLIP_FORM_PARTS],
  providers: [{ provide: SLIP_FORM, useFactory: settings }],
  templateUrl: './slip-form.html',
  styleUrl: './slip-form.css',
})
export default class DLSTransactionNew extends SlipForm {}

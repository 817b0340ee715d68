import { InjectionToken } from '@angular/core';
import { ValidatorFn } from '@angular/forms';
import { ScreenScope } from '../../../core/screen-scope';
import { LabourSlipRecord, StoredSlip } from '../../../services/labour-slip-records';
import { Attachment, StoredFile } from '../../../shared/files/attachment';
import { ProjectChoiceSettings } from '../../../shared/projects/project-choice';
import { Parties } from '../parties';

type DocumentFields = Pick<LabourSlipRecord, 'DocumentName' | 'DocumentContentType' | 'DocumentPath'>;

/** What the two generations of the form do differently. */
export interface SlipFormSettings {
  screen: 'DLSTransaction' | 'DLSTransactionNew';
  rowEditor: 'DLSDetailForm' | 'DLSDetailFormNew';
  projects: ProjectChoiceSettings;
  slipNumberRules: ValidatorFn[];
  tellDuplicate: (screen: ScreenScope) => void;

  parties: Parties;
  /** The party's identifier while none is picked. The manpower of party 0 is asked for like any other. */
  noParty: null | 0;
  /** Whether a name that was typed over a picked party brings "New Party" back. */
  offersNewPartyAgain: (name: string) => boolean;
  counts: 'tiles' | 'pairs';

  document: Attachment;
  /** "link": the slip's stored one shows too, opens by its name and can be deleted. */
  documentShows: 'link' | 'preview';
  postedDocument: (held: StoredFile | undefined, edited: StoredSlip | undefined) => DocumentFields;

  /** Shown while the approvers are fetched. */
  choosing?: string;
  /** The topic of the toast that tells why the server refused a save. */
  refusalTopic: 'toastMsg' | 'toastMessage';
  /** What goes out for an approver whose phone is not known. */
  withoutPlayer: 'log entry' | 'push and log entry';
}

export const SLIP_FORM = new InjectionToken<SlipFormSettings>('labour slip form');

import { InjectionToken, Provider } from '@angular/core';
import { Path } from '../../core/path';
import { Id } from '../../core/records';
import { BareTopic } from '../../core/topics';
import {
  FunctionID,
  NonConformityDetail,
  NonConformityRecord,
  NonConformityRow,
} from '../../services/site-records';
import { Cell } from '../../shared/cards/info-cells';
import { Recipient } from '../../shared/people/notify-users';

export interface Notice {
  recipient: Recipient;
  deed: string;
  heading: string;
}

/** All in which the non-conformities of safety and those of quality differ. */
export interface NonConformitySide {
  functionId: FunctionID;
  /** The side's calls; asked for while the screen is made. */
  calls: () => {
    rows: (userId: Id, projectId: Id) => Promise<unknown>;
    details: (id: Id) => Promise<unknown>;
    update: (record: NonConformityRecord) => Promise<unknown>;
  };
  upload: Path;
  /** Covers the list and the form while they open. */
  loading: string;
  /** Makes the list fetch its rows again. */
  reloadTopic: BareTopic;
  list: {
    screen: 'ViewSafetyNonConformity' | 'ViewNonConformityQuality';
    page: string;
    /** What the server answers in place of rows, and what the user is told then. */
    noRows: string;
    nothing: string;
    closingDate?: (row: NonConformityRow) => Cell | false;
  };
  form: {
    screen: 'AddNonConformitySafety' | 'AddNonConformityQuality';
    question: [title: string, message: string];
    submitting: string;
    updated: string;
    /** Whether each save adds a step to a status trail. */
    hasTrail: boolean;
    /** Who is told of a save. */
    notices: (nc: NonConformityDetail, savedBy: 'creator' | 'responsible') => Notice[];
  };
}

export const SIDE = new InjectionToken<NonConformitySide>('the side of a non-conformity');

/** Puts a screen on its side: `providers: [onSide(safetySide)]`. */
export const onSide = (side: NonConformitySide): Provider => ({ provide: SIDE, useValue: side });

import { InjectionToken, Provider, Type } from '@angular/core';
import { Path } from '../../core/path';
import { BareTopic } from '../../core/topics';
import { ISOService } from '../../services/iso-service';
import { SafetyService } from '../../services/safety-service';
import { FunctionID, SiteObservationRow, StoredDocumentRow } from '../../services/site-records';
import { DocumentPhoto } from '../../shared/files/document-list';

export const OBSERVATION_PAGE = 'ManageSiteObservation.aspx';

/** The photos of a stored observation: those recorded with it, and those of its resolved non-conformity. */
export interface StoredPhotos {
  Table1: StoredDocumentRow[];
  Table2: StoredDocumentRow[];
}

/** All in which the observations of safety and those of quality differ. */
export interface ObservationSide {
  functionId: FunctionID;
  service: Type<SafetyService | ISOService>;
  upload: Path;
  /** Makes the list fetch its rows again. */
  reloadTopic: BareTopic;
  /** Safety tells an unsafe act from an unsafe condition; quality counts what the rework costs. */
  records: 'violations' | 'costs';
  list: {
    screen: 'ViewSiteObservation' | 'ViewQualitySiteObservation';
    loading: string;
    read: (reply: unknown) => SiteObservationRow[] | undefined;
  };
  entry: {
    screen: 'AddSiteObservation' | 'AddSiteQualityObservation';
    loading: string;
    question: [title: string, message: string];
    submitting: string;
    added: string;
    updated: string;
    /** What is posted where there is no second responsible person. */
    nobody: 0 | null;
    /** What the responsible persons read behind the user's name. */
    deed: (names: { activity?: string; project?: string }) => string;
    /** The `ID` under which a photo is posted; without one it is left out. */
    photoId: (photo: DocumentPhoto, edited?: SiteObservationRow) => number | 'string' | undefined;
  };
  detail: {
    screen: 'ViewSiteObservationDetail' | 'ViewQualitySiteObservationDetail';
    updating: string;
    /** Whether "Cancel" and the phone's back button make the list reload as well. */
    reloadsOnLeaving: boolean;
  };
}

export const SIDE = new InjectionToken<ObservationSide>('the side of an observation');

/** Puts a screen on its side: `providers: [onSide(safetySide)]`. */
export const onSide = (side: ObservationSide): Provider => ({ provide: SIDE, useValue: side });

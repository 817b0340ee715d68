/*
 * Builds the form of a claim and translates between it and the server's records in both
 * directions. A stored claim becomes field values through entriesOf, the raw values are tested by
 * complaintAbout, and addModel joins them with the fare's figures, the document and the user into
 * the record that is sent. ExtraKM and Amount are the very controls of the Fare that is passed in,
 * so the form and the fare share their state.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { AWAITINGAPPORVAL_STATUSID } from '../../../constants/identifiers';
import {
  CONVEYANCE_DROPDOWN,
  CONVEYANCE_EXTRAKM,
  CONVEYANCE_SAME_PROJECTS,
  CONVEYANCE_TEXTBOX,
} from '../../../constants/texts/conveyance';
import { sameDayInUtc, storedDay } from '../../../core/dates';
import { Id, UserContext } from '../../../core/records';
import { numberOrZero, sameId } from '../../../core/reply';
import { ClaimType, ConveyanceClaim, PendingConveyance } from '../../../services/conveyance-service';
import { requiredControl, untypedControl } from '../../../shared/fields/controls';
import { StoredFile } from '../../../shared/files/attachment';
import { Fare } from './fare';

/** The fields of a claim; the two figures that can be typed belong to its fare. */
export const claimForm = ({ ExtraKM, Amount }: Fare) =>
  new FormGroup({
    VisitDate: requiredControl<string>(),
    ConveyanceType: requiredControl<Id>(),
    FromProjectID: new FormControl<Id | null>(null),
    ToProjectID: new FormControl<Id | null>(null),
    FromProject: untypedControl(),
    ToProject: untypedControl(),
    TransportMode: requiredControl<Id>(),
    Purpose: untypedControl(Validators.required),
    ExtraKM,
    Amount,
    Remark: untypedControl(),
  });

/**
 * Taken from the raw value, which also includes disabled controls; VisitDate can be one when a
 * stored claim is corrected.
 */
export type ClaimEntries = ReturnType<ReturnType<typeof claimForm>['getRawValue']>;

export const isBetweenProjects = (type: Id | null) => sameId(type, ClaimType.projectToProject);

/** What the fields show of a stored claim, beside its fare. */
export const entriesOf = (claim: PendingConveyance): Omit<ClaimEntries, 'ExtraKM' | 'Amount'> => {
  // The type decides which pair of places is filled. The other pair becomes null, so a patched
  // form does not hold project ids and typed places together.
  const hasProjects = isBetweenProjects(claim.TypeID);
  return {
    VisitDate: storedDay(claim.VisitDate) || null,
    ConveyanceType: claim.TypeID,
    FromProjectID: hasProjects ? claim.FromProjectID : null,
    ToProjectID: hasProjects ? claim.ToProjectID : null,
    FromProject: hasProjects ? null : claim.FromProject,
    ToProject: hasProjects ? null : claim.ToProject,
    TransportMode: claim.ModeID,
    Purpose: claim.Purpose,
    Remark: claim.Remarks,
  };
};

/** What keeps a claim from being sent, and the field that it is about. */
type Complaint = [words: string, about: keyof ClaimEntries];

/** The first of them. A remark that was typed and emptied again will do. */
export function complaintAbout(entries: ClaimEntries): Complaint | undefined {
  // '0.0' and an emptied field count as no extra km, while '-4' counts as some.
  const hasExtraKM = numberOrZero(entries.ExtraKM) !== 0;
  if (isBetweenProjects(entries.ConveyanceType)) {
    const { FromProjectID, ToProjectID } = entries;
    if (!FromProjectID || !ToProjectID) return [CONVEYANCE_DROPDOWN, 'FromProjectID'];
    // The ids may differ in kind: 101 and '101' are the same project.
    if (sameId(FromProjectID, ToProjectID)) return [CONVEYANCE_SAME_PROJECTS, 'ToProjectID'];
  }
  if (sameId(entries.ConveyanceType, ClaimType.other)) {
    if (!entries.FromProject || !entries.ToProject) return [CONVEYANCE_TEXTBOX, 'FromProject'];
    // No distance is looked up for typed places, so their km have to be entered here; between
    // projects the extra km may stay at zero.
    if (!hasExtraKM) return [CONVEYANCE_EXTRAKM, 'ExtraKM'];
  }
  if (!numberOrZero(entries.Amount)) return ['Please Enter Amount', 'Amount'];
  // A remark is asked for only beside extra km: an amount of '250' between two projects passes
  // without one.
  return hasExtraKM && entries.Remark == null ? ['Please Enter Remarks', 'Remark'] : undefined;
}

/** A new claim as the server takes it. */
export const addModel = (
  entries: ClaimEntries,
  fare: Fare,
  document: StoredFile | undefined,
  user: UserContext,
): ConveyanceClaim => ({
  ID: 0,
  EmployeeID: user.EmployeeID,
  TypeID: entries.ConveyanceType,
  FromProjectID: entries.FromProjectID || null,
  ToProjectID: entries.ToProjectID || null,
  FromProject: entries.FromProject || null,
  ToProject: entries.ToProject || null,
  MappedKM: fare.KM(),
  ExtraKM: entries.ExtraKM,
  TotalKM: fare.TotalKM(),
  ModeID: entries.TransportMode,
  Purpose: entries.Purpose,
  Rate: fare.Rate(),
  Amount: entries.Amount,
  Remarks: entries.Remark ?? null,
  VisitDate: sameDayInUtc(entries.VisitDate),
  StateID: AWAITINGAPPORVAL_STATUSID,
  UserID: user.UserID,
  IsDisapproved: 0,
  DocumentName: document?.name || null,
  DocumentContentType: document?.type ?? null,
  DocumentPath: document?.path ?? null,
});

/*
 * Checks the first complaint, if any, that the form's rules raise for a set of entries. Each case
 * lays a few entries over those of an untouched form, so whatever it does not name keeps the
 * form's own starting value.
 */
import { describe, expect, it } from 'vitest';
import { ClaimEntries, claimForm, complaintAbout } from './claim-form';
import { Fare } from './fare';

/**
 * A remark that nobody has touched is null here, which sets it apart from the emptied '' in the
 * cases below.
 */
const empty = claimForm(new Fare()).getRawValue();
const projects = { ConveyanceType: '1', FromProjectID: 101, ToProjectID: 102 };
const places = { ConveyanceType: 2, FromProject: 'Site', ToProject: 'Bank' };

describe('what keeps a claim from being sent', () => {
  it.each<[Partial<ClaimEntries>, string | undefined]>([
    [{ ...projects, ToProjectID: null }, 'Please Select FromProject and ToProject'],
    [
      { ...projects, ToProjectID: '101', ExtraKM: '4', Amount: 18, Remark: 'Detour' },
      'From Project and ToProject cannot be same !!',
    ],
    [{ ...places, FromProject: '' }, 'Please Enter FromProject and ToProject'],
    [{ ...places, ExtraKM: '0.0' }, 'Please Enter Extra KM'],
    [{ ...places, ExtraKM: '' }, 'Please Enter Extra KM'],
    [{ ...places, ExtraKM: '4', Amount: '0' }, 'Please Enter Amount'],
    [{ ...places, ExtraKM: '4', Amount: 18 }, 'Please Enter Remarks'],
    [{ ...projects, ExtraKM: '-4', Amount: 18 }, 'Please Enter Remarks'],
    [{ ...places, ExtraKM: '4', Amount: 18, Remark: '' }, undefined],
    [{ ...projects, Amount: '250' }, undefined],
  ])('%j: %s', (entries, complaint) => {
    expect(complaintAbout({ ...empty, ...entries })?.[0]).toBe(complaint);
  });
});

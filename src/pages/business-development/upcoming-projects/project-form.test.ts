/*
 * Checks the rules of the project form without a screen: which projects are refused, and how a
 * city is posted. Each case goes through a real form and `postedFields`, as a save does, so the
 * defaults filled in there are tested along with the rules.
 */
import { describe, expect, it } from 'vitest';
import { UpcomingProjectRow } from '../../../services/tender-service';
import { complaintAbout, postedFields, projectForm, valuesOf } from './project-form';

const INCOMPLETE = 'Please fill all the details properly';
/**
 * TenderReceived is left out: it is posted as 0, so the demands for a project without a tender
 * apply.
 */
const prospect = {
  ProjectName: 'Depot',
  CityName: { text: 'Pune', row: { ID: 1, CityName: 'Pune', StateID: 1 } },
  StateName: 'Maharashtra',
  ProjectTypeID: 1,
  ProjectStatusID: 1,
};
/**
 * WithMaterial and WithServices are 0 to show that "without" counts as an answer.
 */
const tender = {
  TenderReceived: 1,
  ProjectStatusID: 1,
  ContactPerson: 'Nair',
  ContactNumber: '98',
  ProjectDescription: 'Sheds',
  TentativeStartDate: '2026-03-01',
  ProjectSize: '10',
  ProjectCost: '20',
  TentativeBidDate: '2026-02-01',
  ContractTypeID: 1,
  WithMaterial: 0,
  WithServices: 0,
  SubmissionBidDate: '2026-02-02',
};

describe('what an upcoming project needs', () => {
  it.each([
    ['a prospect', prospect, undefined],
    ['an erased name', { ...prospect, ProjectName: '' }, INCOMPLETE],
    ['a city that was only typed', { ...prospect, CityName: { text: 'Pune' } }, INCOMPLETE],
    ['no project type', { ...prospect, ProjectTypeID: null }, INCOMPLETE],
    ['no interest, no remark', { ...prospect, ProjectStatusID: null }, 'Please select Project Remarks First'],
    ['no interest, a remark', { ...prospect, ProjectStatusID: 0, ProjectRemarkID: 2 }, undefined],
    ['a tender without name or city', tender, undefined],
    ['an erased size', { ...tender, ProjectSize: '' }, INCOMPLETE],
    ['an erased cost', { ...tender, ProjectCost: '' }, INCOMPLETE],
    ['no word on material', { ...tender, WithMaterial: null }, INCOMPLETE],
  ])('%s', (_, values, complaint) => {
    // `patchValue` accepts a part of the fields; `setValue` would throw for those a case leaves
    // out.
    const form = projectForm();
    form.patchValue(values);
    expect(complaintAbout(postedFields(form))).toBe(complaint);
  });
});

describe('what an upcoming project posts', () => {
  // The third case has a state but no city name: the name must come back as null, not as an empty
  // text.
  it.each([
    { CityID: 4, CityName: 'Surat', StateID: 2 },
    { CityID: 0, CityName: 'Sangamner', StateID: 0 },
    { CityID: 0, CityName: null, StateID: 2 },
    { CityID: 0, CityName: null, StateID: 0 },
  ])('an untouched city goes back as it came: %o', (stored) => {
    const form = projectForm();
    form.reset(valuesOf(stored as UpcomingProjectRow));
    expect(postedFields(form)).toMatchObject(stored);
  });

  // The control's value is null both times; the dirty mark alone makes the difference.
  it('tells a city that was erased from one that was never typed', () => {
    const form = projectForm();
    expect(postedFields(form).CityName).toBeNull();
    form.controls.CityName.markAsDirty();
    expect(postedFields(form).CityName).toBe('');
  });
});

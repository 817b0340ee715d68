import { describe, expect, it } from 'vitest';
import { complaintAbout, postedFields, projectForm } from './project-form';

const INCOMPLETE = 'Please fill all the details properly';
const prospect = {
  projectName: 'Depot',
  cityName: { text: 'Pune', row: { ID: 1, CityName: 'Pune', StateID: 1 } },
  stateName: 'Maharashtra',
  projectType: 1,
  projectStatus: 1,
};
const tender = {
  tenderReceived: 1,
  projectStatus: 1,
  contactPerson: 'Nair',
  contactNumber: '98',
  projectDescription: 'Sheds',
  tentativeStartDate: '2026-03-01',
  projectSize: '10',
  projectCost: '20',
  tentativeBidDate: '2026-02-01',
  contractType: 1,
  withMaterial: 0,
  withServices: 0,
  tenderSubmissionDate: '2026-02-02',
};

describe('what an upcoming project needs', () => {
  it.each([
    ['a prospect', prospect, undefined],
    ['an erased name', { ...prospect, projectName: '' }, INCOMPLETE],
    ['a city that was only typed', { ...prospect, cityName: { text: 'Pune' } }, INCOMPLETE],
    ['no project type', { ...prospect, projectType: null }, INCOMPLETE],
    ['no interest, no remark', { ...prospect, projectStatus: null }, 'Please select Project Remarks First'],
    ['no interest, a remark', { ...prospect, projectStatus: 0, remarks: 2 }, undefined],
    ['a tender without name or city', tender, undefined],
    ['an erased size', { ...tender, projectSize: '' }, INCOMPLETE],
    ['an erased cost', { ...tender, projectCost: '' }, INCOMPLETE],
    ['no word on material', { ...tender, withMaterial: null }, INCOMPLETE],
  ])('%s', (_, values, complaint) => {
    const form = projectForm();
    form.patchValue(values);
    expect(complaintAbout(postedFields(form))).toBe(complaint);
  });
});

describe('what an upcoming project posts', () => {
  it('tells a city that was erased from one that was never typed', () => {
    const form = projectForm();
    expect(postedFields(form).CityName).toBeNull();
    form.controls.cityName.markAsDirty();
    expect(postedFields(form).CityName).toBe('');
  });
});

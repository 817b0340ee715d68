/*
 * Pins down which values of a flag count as an answer and which name is posted for the concern
 * person.
 */
import { createCheckListParameters, isAnswered } from './routine-rules';

/**
 * The flags are the text 'false', which JavaScript takes as true, so a plain truth test would fail
 * here.
 */
const parameter = {
  ParameterID: 1,
  ParameterName: 'Toe boards',
  IsYes: 'false',
  IsNo: 'false',
  IsNotApplicable: 'false',
};

it.each([
  [true, true],
  [1, true],
  ['1', true],
  ['true', true],
  ['false', false],
  [false, false],
  [0, false],
  [null, false],
])('a flag of %j answers a parameter: %s', (IsNo, answers) => {
  expect(isAnswered({ ...parameter, IsNo })).toBe(answers);
});

// 506 is among the employees and wins over the stored name; 599 and null are not, and fall back to
// it.
it.each([
  [506, 'Arjun Pawar'],
  [599, 'Gone Since'],
  [null, 'Gone Since'],
])('the concern person %s is posted as %s', (ConcernPersonID, name) => {
  const stored = { ...parameter, ConcernPersonID, EmployeeName: 'Gone Since' };
  const [posted] = createCheckListParameters([stored], [{ label: 'Arjun Pawar', value: 506 }], 4, 2);
  expect(posted.ConcernPerson).toBe(name);
});

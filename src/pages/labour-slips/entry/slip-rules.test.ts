/*
 * Pins down the number range test and the two ways of shortening an upload's path.
 */
import { fromSlipFolder, fromUploadedFiles, isWithinRange } from './slip-rules';

// Numbers are compared as integers, so "0150" is 150. "x150" is no number and is refused, while a
// null range has no ends to refuse by.
it.each([
  ['99', '100-200', false],
  ['100', '100-200', true],
  ['0150', '100 - 200', true],
  ['200', '100-200', true],
  ['201', '100-200', false],
  ['x150', '100-200', false],
  ['150', null, true],
])('slip %s within %s: %s', (number, range, isWithin) => {
  expect(isWithinRange(number, range)).toBe(isWithin);
});

// The second function looks for "/UploadedFiles" with a forward slash, so the first path falls
// back to the reply's FileName.
it.each([
  ['D:\\Site\\UploadedFiles\\DPRSlip\\x.pdf', '~/DPRSlip/x.pdf', '~/DPRSlip/1_x.pdf'],
  ['/files/UploadedFiles/DPRSlip\\x.pdf', '~/DPRSlip/x.pdf', '~/UploadedFiles/DPRSlip\\x.pdf'],
  ['D:\\Temp\\x.pdf', '~/DPRSlip/1_x.pdf', '~/DPRSlip/1_x.pdf'],
])('an upload to %s is stored as %s, in the first generation as %s', (fullPath, current, first) => {
  expect(fromSlipFolder(fullPath, { FileName: '1_x.pdf' })).toBe(current);
  expect(fromUploadedFiles(fullPath, { FileName: '1_x.pdf' })).toBe(first);
});

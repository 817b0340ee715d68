import { storedPath } from './stored-file';

it.each([
  ['/srv/UploadedFiles/old/UploadedFiles\\2026\\a.jpg', undefined, '~/UploadedFiles/2026/a.jpg'],
  ['D:\\Site\\UploadedFiles\\DPRSlip\\a.pdf', 'DPRSlip', '~/DPRSlip/a.pdf'],
  ['a.pdf', undefined, 'a.pdf'],
])('%s is recorded as %s', (full, folder, recorded) => {
  expect(storedPath(full, folder)).toBe(recorded);
});

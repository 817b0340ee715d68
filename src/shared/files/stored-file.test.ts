/*
 * Checks how server paths shorten to their recorded form and which names count as documents.
 */
import { isDocument, storedPath } from './stored-file';

// A folder that occurs twice is cut at its last place.
it.each([
  ['/srv/UploadedFiles/old/UploadedFiles\\2026\\a.jpg', undefined, '~/UploadedFiles/2026/a.jpg'],
  ['D:\\Site\\UploadedFiles\\DPRSlip\\a.pdf', 'DPRSlip', '~/DPRSlip/a.pdf'],
  ['a.pdf', undefined, 'a.pdf'],
])('%s is recorded as %s', (full, folder, recorded) => {
  expect(storedPath(full, folder)).toBe(recorded);
});

// A dot in a folder's name starts no extension.
it.each([
  ['~/UploadedFiles/toll receipt.pdf', true],
  ['plan.v2.DWG', true],
  ['photo.JPEG', false],
  ['IMG_0042.HEIC', true],
  ['~/Uploaded.Files/image-1024', false],
  [null, false],
])('%s is a document: %s', (name, expected) => expect(isDocument(name)).toBe(expected));

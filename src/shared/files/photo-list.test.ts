/*
 * Drives a real `PhotoList` through adding, uploading, deleting and posting, with the picking of
 * files and the server replaced by mocks. `withPhotos` fills the list with waiting photos, and the
 * tests then read back states or the rows to post. Photos are read afresh from `all()` between
 * steps, because a change of state puts a new object in the old one's place.
 */
import { TestBed } from '@angular/core/testing';
import { Questions } from '../../core/questions';
import { path } from '../../core/path';
import { ServerClient } from '../../core/server-client';
import { PhotoCapture } from './photo-capture';
import { PhotoList, PhotoListSettings } from './photo-list';

const replyFor = (name: string) => ({ path: `D:/UploadedFiles\\1_${name}`, FileName: `1_${name}` });
const storedRow = (FileName: string) => ({ FileName, FileContentType: null, FilePath: `~/${FileName}` });

async function withPhotos(names: string[], settings: Partial<PhotoListSettings> = {}) {
  const capture = vi.fn();
  const upload = vi.fn((_action, _file, name: string) => Promise.resolve(replyFor(name)));
  TestBed.configureTestingModule({
    providers: [
      { provide: PhotoCapture, useValue: { capture } },
      { provide: ServerClient, useValue: { upload } },
    ],
  });
  const confirm = vi.spyOn(TestBed.inject(Questions), 'confirm').mockResolvedValue(true);
  // `PhotoList` calls `inject` in its field initializers, which throws outside an injection
  // context.
  const photos = TestBed.runInInjectionContext(
    () => new PhotoList<string>({ action: path`ISO/Upload`, ...settings }),
  );
  for (const name of names) {
    capture.mockResolvedValueOnce(new File([], name));
    await photos.add();
  }
  return { photos, upload, confirm };
}

it('posts what the server has in the numbering of the call, and never a waiting photo', async () => {
  const { photos, confirm } = await withPhotos(['new.jpg', 'regretted.jpg', 'waiting.jpg']);
  photos.load(['kept.jpg', 'gone.jpg'], storedRow);
  // Loading put the two stored photos in front, so indexes 2 and 3 are new.jpg and regretted.jpg.
  await photos.upload(photos.all()[2]);
  await photos.upload(photos.all()[3]);
  await photos.delete(photos.all()[1]);
  // Index 3 is still regretted.jpg, since gone.jpg keeps its place in the list once deleted.
  await photos.delete(photos.all()[3]);
  const posted = (numbers: Parameters<typeof photos.posted>[0]) =>
    photos.posted(numbers).map(({ FilePath, RowState }) => `${FilePath} ${RowState}`);

  expect(confirm).not.toHaveBeenCalled();
  expect(photos.allUploaded()).toBe(false);
  expect(posted({ added: 2, stored: 4, deleted: 3 })).toEqual([
    '~/kept.jpg 4',
    '~/gone.jpg 3',
    '~/UploadedFiles/1_new.jpg 2',
    '~/UploadedFiles/1_regretted.jpg 3',
  ]);
  // With no number for `deleted`, both deleted photos drop out.
  expect(posted({ added: 2, stored: 3 })).toEqual(['~/kept.jpg 3', '~/UploadedFiles/1_new.jpg 2']);
});

it('writes a reply into its own photo, though one before it was removed meanwhile', async () => {
  const { photos, upload } = await withPhotos(['a.jpg', 'b.jpg', 'c.jpg']);
  let answer!: () => void;
  // Holds the reply back until `answer` runs, so b.jpg moves from index 1 to 0 while its upload is
  // pending.
  upload.mockReturnValueOnce(new Promise((resolve) => (answer = () => resolve(replyFor('b.jpg')))));

  const uploading = photos.upload(photos.all()[1]);
  await photos.delete(photos.all()[0]);
  answer();
  await uploading;
  expect(photos.all().map(({ FileName, state }) => `${FileName} ${state}`)).toEqual([
    '1_b.jpg added',
    'c.jpg waiting',
  ]);
});

it('deletes nothing when the question is answered with no', async () => {
  const { photos, confirm } = await withPhotos(['a.jpg'], { deleteQuestion: 'Delete Image' });
  photos.load(['stored.jpg'], storedRow);
  confirm.mockResolvedValue(false);
  // The stored photo asks the configured question, the waiting one its fixed question.
  for (const photo of photos.all()) await photos.delete(photo);
  expect(photos.shown().map(({ state }) => state)).toEqual(['stored', 'waiting']);
});

/*
 * Tests `SingleAttachment` and a real `Attachment` together, from the picked file through its
 * upload to its removal. `open` mocks the picking and the server, wires the attachment into the
 * component and collects the toasts. The tests add files on the attachment itself but upload and
 * delete by tapping the drawn buttons, so they also cover which buttons each state offers.
 */
import { TestBed } from '@angular/core/testing';
import { EventBus } from '../../core/event-bus';
import { Questions } from '../../core/questions';
import { path } from '../../core/path';
import { ErrorReply } from '../../core/reply';
import { ServerClient } from '../../core/server-client';
import { Attachment } from './attachment';
import { PhotoCapture } from './photo-capture';
import { SingleAttachment } from './single-attachment';

const letter = new File(['a letter'], 'my letter.pdf');
const reply = {
  path: 'D:\\Sites/UploadedFiles\\Indent\\1_my letter.pdf',
  FileName: '1_my letter.pdf',
  FileContentType: 'application/pdf',
};

function open(inputs: Record<string, unknown> = {}) {
  Element.prototype.scrollIntoView = () => undefined;
  const capture = vi.fn().mockResolvedValue(letter);
  const upload = vi.fn().mockResolvedValue(reply);
  TestBed.configureTestingModule({
    providers: [
      { provide: PhotoCapture, useValue: { capture } },
      { provide: ServerClient, useValue: { upload } },
    ],
  });
  const confirm = vi.spyOn(TestBed.inject(Questions), 'confirm').mockResolvedValue(true);
  const toasts: string[] = [];
  TestBed.inject(EventBus).subscribe('toastMessage', (text: string) => toasts.push(text));
  const file = TestBed.runInInjectionContext(() => new Attachment({ action: path`Store/Upload` }));
  const field = TestBed.createComponent(SingleAttachment);
  // `of` is a required input, so it must be set before the template first reads it.
  for (const [name, value] of Object.entries({ of: file, ...inputs }))
    field.componentRef.setInput(name, value);
  const find = async (selector: string) => {
    // Waits for the view to catch up with the signals, so that the query sees the current state.
    await field.whenStable();
    return (field.nativeElement as HTMLElement).querySelector(selector);
  };
  const tap = async (icon: string) => {
    (await find(`[href$="#${icon}"]`))!.closest('ion-button')!.click();
    // A timer runs after the promise callbacks already queued, so the mocked upload or question
    // has been dealt with before the next step.
    await new Promise((settled) => setTimeout(settled));
  };
  return { file, capture, upload, confirm, toasts, find, tap };
}

it('is stored only by a reply that names the file and its path', async () => {
  const { file, upload, confirm, toasts, find, tap } = open();
  // These two answers are used up first; the third upload falls back to the complete `reply`.
  upload
    .mockRejectedValueOnce(new ErrorReply(413, 'The file is too large'))
    .mockResolvedValueOnce({ FileName: '1_my letter.pdf' });

  await file.add('file');
  expect((await find('file-line'))?.textContent).toMatch(/File Name :\s+my letter.pdf/);
  await tap('cloud-upload');
  await tap('cloud-upload');
  // Neither the refusal nor the reply without a path stores anything, and the file stays picked
  // for another try.
  expect([upload.mock.calls.length, file.state(), file.stored()]).toEqual([2, 'picked', undefined]);
  await tap('cloud-upload');
  // Backslashes become slashes and all before the last "/UploadedFiles" gives way to "~".
  expect(file.stored()).toMatchObject({
    name: '1_my letter.pdf',
    type: 'application/pdf',
    path: '~/UploadedFiles/Indent/1_my letter.pdf',
  });
  expect(toasts).toEqual(['The file is too large', 'Something Went Wrong', 'File Uploaded Successfully']);
  await tap('trash');
  expect(confirm).toHaveBeenCalledWith('Delete Document', expect.any(String));
  expect(file.state()).toBe('none');
});

it('keeps a stored file when the user backs out, and lets him remove one that is only picked', async () => {
  const download = vi.fn();
  const { file, capture, find, tap } = open({ mayDeleteStored: false, open: download });
  const stored = { name: 'old.pdf', path: '~/UploadedFiles/old.pdf' };
  file.set(stored);
  // Only the first pick is backed out of; the second gets `letter`.
  capture.mockResolvedValueOnce(undefined);

  await file.add('file');
  ((await find('button.plain')) as HTMLElement).click();
  expect(download).toHaveBeenCalledWith(stored);
  // The state is not `picked` and `mayDeleteStored` is false, so no delete button is drawn.
  expect(await find('[href$="#trash"]')).toBeNull();

  await file.add('file');
  // The new pick displaces the stored file, and with it the delete button returns.
  expect([file.state(), file.stored()]).toEqual(['picked', undefined]);
  await tap('trash');
  expect(file.state()).toBe('none');
});

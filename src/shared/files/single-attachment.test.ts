import { TestBed } from '@angular/core/testing';
import { Overlays } from '../../core/overlays';
import { path } from '../../core/path';
import { ErrorReply } from '../../core/reply';
import { ServerClient } from '../../core/server-client';
import { PhotoCapture } from './photo-capture';
import { AttachedFile, SingleAttachment } from './single-attachment';
import { storedPath } from './stored-file';

it('is added, uploaded at the second attempt, and deleted', async () => {
  URL.createObjectURL = () => 'blob:photo';
  URL.revokeObjectURL = () => undefined;
  const letter = new File(['a letter'], 'my letter.pdf');
  const upload = vi.fn().mockRejectedValueOnce(new ErrorReply(0)).mockResolvedValue({
    path: 'D:\\Sites/UploadedFiles\\Indent\\1_my letter.pdf',
    FileName: '1_my letter.pdf',
    FileContentType: 'application/pdf',
  });
  TestBed.configureTestingModule({
    providers: [
      { provide: PhotoCapture, useValue: { capture: () => Promise.resolve(letter) } },
      { provide: ServerClient, useValue: { upload } },
    ],
  });
  vi.spyOn(TestBed.inject(Overlays), 'confirm').mockResolvedValue(true);

  const field = TestBed.createComponent(SingleAttachment);
  field.componentRef.setInput('file', undefined);
  field.componentRef.setInput('action', path`Store/UploadIndentDocument`);
  const element = field.nativeElement as HTMLElement;
  const tap = async (icon: string) => {
    await field.whenStable();
    element.querySelector(`[href$="#${icon}"]`)!.closest('ion-button')!.click();
    await field.whenStable();
  };
  const file = () => field.componentInstance.file() as AttachedFile;

  await tap('add');
  expect(element.textContent).toContain('File Name : my letter.pdf');
  await tap('cloud-upload');
  expect(file()).toMatchObject({ state: 'picked', content: letter });
  await tap('cloud-upload');
  expect(file()).toEqual({
    state: 'stored',
    name: '1_my letter.pdf',
    type: 'application/pdf',
    path: '~/UploadedFiles/Indent/1_my letter.pdf',
  });
  expect(element.textContent).not.toContain('Add File');
  await tap('trash');
  expect(file()).toBeUndefined();
});

it.each([
  ['/srv/UploadedFiles/old/UploadedFiles\\2026\\a.jpg', undefined, '~/UploadedFiles/2026/a.jpg'],
  ['D:\\Site\\UploadedFiles\\DPRSlip\\a.pdf', 'DPRSlip', '~/DPRSlip/a.pdf'],
  ['a.pdf', undefined, 'a.pdf'],
])('%s is recorded as %s', (full, folder, recorded) => {
  expect(storedPath(full, folder)).toBe(recorded);
});

/*
 * Covers the way of a stored document from its path to the app that opens it. The first two tables
 * check how an address and a file name are derived from what the server sends; the rest runs
 * `Downloads` against a fake `DeviceFiles`, so nothing is fetched. Failures are told apart by
 * where they surface: an alert when opening fails, a toast for what goes wrong before that.
 */
import { TestBed } from '@angular/core/testing';
import { Overlays } from '../../core/overlays';
import { DeviceFiles } from '../../device/files';
import { Downloads } from './downloads';
import { fileNameOf, storedFile } from './stored-file';

describe('the address of a stored file', () => {
  it.each([
    ['~/UploadedFiles/a b.pdf', 'https://files.example:8001/UploadedFiles/a%20b.pdf'],
    ['/UploadedFiles/50% #1?.pdf', 'https://files.example:8001/UploadedFiles/50%25%20%231%3F.pdf'],
    ['//other.example/a.pdf', 'https://files.example:8001//other.example/a.pdf'],
    ['.other.example/a.pdf', undefined],
    ['@other.example/a.pdf', undefined],
    ['~~/a.pdf', undefined],
    ['', undefined],
    [null, undefined],
  ])('%s', (path, address) => expect(storedFile(path, 'https://files.example:8001')).toBe(address));

  // Standing alone, a path with two leading slashes would name another host. `new URL` gets no
  // base here, so it throws unless the address is already absolute.
  it('stays on the own server where the base is the app’s own address', () => {
    expect(new URL(storedFile('//other.example/a.pdf', '')!).host).toBe(location.host);
  });
});

// Slashes and backslashes both separate folders, and only the last part counts. Where that is
// empty, "." or "..", there is no name, and a download falls back on its path.
it.each([
  ['letter.pdf', 'letter.pdf'],
  ['../../databases/letter.pdf', 'letter.pdf'],
  ['C:\\Files\\letter.pdf', 'letter.pdf'],
  ['files/..', undefined],
  ['.', undefined],
  ['files/', undefined],
  [undefined, undefined],
])('the file name in %s', (name, expected) => expect(fileNameOf(name)).toBe(expected));

describe('a download', () => {
  // The fake download hands its name on in the file, so a check on `open` also shows which name
  // was chosen.
  const files = {
    download: vi.fn(async (source: string, name: string) => ({ address: source, name })),
    open: vi.fn(async () => undefined),
  };
  const toast = vi.fn();

  beforeEach(() => {
    // The fakes are shared by the tests below: this drops their recorded calls but keeps what they
    // do.
    vi.clearAllMocks();
    TestBed.configureTestingModule({ providers: [{ provide: DeviceFiles, useValue: files }] });
    // Comes after the providers are set, since the first `inject` fixes the test module.
    // `Downloads` gets this same instance.
    TestBed.inject(Overlays).toast = toast;
  });

  const xlsx = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet';
  const docx = 'application/vnd.openxmlformats-officedocument.wordprocessingml.document';
  // The extension starts at the last dot, so "bill.v2.pdf" is a PDF. Document extensions match in
  // lower case only, and ".PDF" falls through to plain text, while those of pictures match in
  // either case. "bill" has no dot and ends up as plain text too.
  it.each([
    ['bill.xls', xlsx],
    ['bill.doc', docx],
    ['bill.v2.pdf', 'application/pdf'],
    ['bill.PDF', 'text/plain'],
    ['photo.jpg', 'image/jpeg'],
    ['photo.JPEG', 'image/jpeg'],
    ['plan.Png', 'image/png'],
    ['scan.bmp', 'image/bmp'],
    ['IMG_0042.HEIC', 'image/heic'],
    ['bill', 'text/plain'],
  ])('of %s is opened as %s', async (fileName, mediaType) => {
    await TestBed.inject(Downloads).downloadAndOpen({ filePath: '/UploadedFiles/1', fileName });
    expect(files.open).toHaveBeenCalledWith(expect.objectContaining({ name: fileName }), mediaType);
  });

  it('without a name goes by that of its path', async () => {
    await TestBed.inject(Downloads).downloadAndOpen({ filePath: '~/Bills/bill 7.pdf', fileName: null });
    expect(files.open).toHaveBeenCalledWith(
      expect.objectContaining({ name: 'bill 7.pdf' }),
      'application/pdf',
    );
  });

  it('covers the screen until the file is there, however long that takes', async () => {
    vi.useFakeTimers();
    const overlays = TestBed.inject(Overlays);
    let arrive!: () => void;
    // Settles only when `arrive` is called, so the test decides when the download ends.
    const transfer = new Promise<void>((resolve) => (arrive = resolve));
    files.download.mockImplementationOnce((address, name) => transfer.then(() => ({ address, name })));

    const opening = TestBed.inject(Downloads).downloadAndOpen({ filePath: '/a.pdf', fileName: 'a.pdf' });
    // A minute on the fake clock: a cover that gave up after some seconds would be gone by the
    // check below.
    await vi.advanceTimersByTimeAsync(60_000);
    expect(overlays.waiting()).toEqual([{ text: 'Please Wait Downloading File..' }]);
    arrive();
    await opening;
    expect(overlays.waiting()).toEqual([]);
    expect(files.open).toHaveBeenCalledOnce();
    vi.useRealTimers();
  });

  it('says what went wrong, and that there is no app for the file', async () => {
    const downloads = TestBed.inject(Downloads);
    const box = vi.spyOn(window, 'alert').mockImplementation(() => undefined);

    files.open.mockRejectedValueOnce(new Error('Activity not found'));
    await downloads.downloadAndOpen({ filePath: '/a.pdf', fileName: 'a.pdf' });
    expect(box).toHaveBeenCalledWith('No App found to open this file');

    files.download.mockRejectedValueOnce(new Error('Failed to connect to server.'));
    await downloads.downloadAndOpen({ filePath: '/a.pdf', fileName: 'a.pdf' });
    // A full address is no stored path, so this call ends in the general message before any
    // download: two downloads for three calls.
    await downloads.downloadAndOpen({ filePath: 'http://other.example/a.pdf', fileName: 'a.pdf' });
    expect(toast.mock.calls).toEqual([['Failed to connect to server.'], ['Something Went Wrong']]);
    expect(files.download).toHaveBeenCalledTimes(2);
  });
});

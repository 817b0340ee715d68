import { storedPath } from '../../../shared/files/stored-file';
import { UploadReply } from '../../../shared/files/uploads';

/** Both ends belong to a range such as "100-200". An end that cannot be read refuses nothing. */
export function isWithinRange(slipNumber: string, range: string | null): boolean {
  const ends = (range ?? '').split('-').map((end) => parseInt(end, 10));
  const number = parseInt(slipNumber, 10);
  return !(Number.isNaN(number) || number < ends[0] || number > ends[ends.length - 1]);
}

type Upload = Pick<UploadReply, 'FileName'>;

const inSlipFolder = ({ FileName }: Upload) => `~/DPRSlip/${FileName}`;

/** What a slip holds of the full path that an upload answers. */
export const fromSlipFolder = (fullPath: string, upload: Upload) =>
  /[/\\]DPRSlip/.test(fullPath) ? storedPath(fullPath, 'DPRSlip') : inSlipFolder(upload);

/** The first generation begins one folder higher, and keeps the back slashes. */
export function fromUploadedFiles(fullPath: string, upload: Upload): string {
  const start = fullPath.lastIndexOf('/UploadedFiles');
  return start < 0 ? inSlipFolder(upload) : `~${fullPath.slice(start)}`;
}

import { DOWNLOAD_ENDPOINT } from '../../constants/settings';

/**
 * The address of a file that the server stores under a path such as "~/UploadedFiles/photo 1.jpg"; nothing
 * for what is no such path, and might lead to another server.
 */
export function storedFile(
  storedPath: string | null | undefined,
  base = DOWNLOAD_ENDPOINT,
): string | undefined {
  const path = storedPath?.replace(/^~/, '');
  if (!path?.startsWith('/')) return undefined;
  return (base || location.origin) + encodeURI(path).replace(/#/g, '%23').replace(/\?/g, '%3F');
}

/** The last part of a name that the server gives, so that it names a file and no folder. */
export function fileNameOf(serverName: string | null | undefined): string | undefined {
  const name = serverName?.split(/[/\\]/).at(-1)?.trim();
  return name && name !== '.' && name !== '..' ? name : undefined;
}

/**
 * Whether a file is no picture that a browser draws; a phone's HEIC is none. Phones give some pictures no extension.
 */
export const isDocument = (name: string | null | undefined) =>
  /\.(?!(jpe?g|png|gif|bmp|webp|avif)$)\w+$/i.test(name ?? '');

/**
 * A stored file's path as the server's records hold it ("~/UploadedFiles/Leave/1.pdf"), from the full path that
 * an upload answers. Labour slips have a folder of their own.
 */
export function storedPath(fullPath: string, folder = 'UploadedFiles'): string {
  const path = fullPath.replace(/\\/g, '/');
  const start = path.lastIndexOf(`/${folder}`);
  return start < 0 ? path : `~${path.slice(start)}`;
}

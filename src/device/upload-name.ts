import { Capacitor } from '@capacitor/core';

/**
 * A file's name as a form has to be given it, so that the server reads what a browser would send. A phone posts
 * past the web view: it writes only the low byte of each character and escapes nothing. So it gets one character
 * for each UTF-8 byte, with quotation marks and line breaks percent-encoded.
 */
export function uploadName(name: string): string {
  if (!Capacitor.isNativePlatform()) return name;
  const escaped = name.replace(/["\r\n]/g, encodeURIComponent);
  return String.fromCharCode(...new TextEncoder().encode(escaped));
}

import { inject, Injectable } from '@angular/core';
import { path } from '../core/path';
import { Id } from '../core/records';
import { ServerClient } from '../core/server-client';

/** An announcement or a piece of news. */
export interface AnnouncementItem {
  ID: number;
  ShortTitle: string;
  /** Formatted text, written on the server. */
  DetailedDescription: string;
}

/** The kinds of notices, by the server's numbers. */
export const ANNOUNCEMENTS = 1;
export const NEWS = 2;
export type NoticeKind = typeof ANNOUNCEMENTS | typeof NEWS;

/** What the company tells its employees. */
@Injectable({ providedIn: 'root' })
export class NewsService {
  private readonly server = inject(ServerClient);

  getAnnouncements(kind: NoticeKind, employeeId: number | undefined) {
    return this.server.get(
      'wholeError',
      path`Dashboard/GetAnnouncementORNewsByEmployeeID/${kind}/${employeeId}`,
    );
  }

  getAnnouncementById(id: Id) {
    return this.server.get('wholeError', path`Dashboard/GetAnnouncementById/${id}`);
  }
}

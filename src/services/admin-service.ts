import { inject, Injectable } from '@angular/core';
import { path } from '../core/path';
import { Id } from '../core/records';
import { ServerClient } from '../core/server-client';

export const TaskStatus = { pending: 1, completed: 2 } as const;

export interface MeetingRow {
  ID: Id;
  MeetingTime: string | null;
  MeetingType: string | null;
  /** The name under which the meeting is held. */
  DepartmentProjectOther: string | null;
  StartTime: string | null;
  Location: string | null;
  MeetingStatus: string | null;
  Subject: string | null;
  ResponsibleUserName: string | null;
  Creater: string | null;
  ParticipantName: string | null;
}

export interface AgendaItemRow {
  MeetingID: Id;
  Description: string | null;
}

/** The file that shows what was done about a task. */
export interface TaskFile {
  FileName: string | null;
  Filepath: string | null;
  FileContentType: string | null;
}

/** A task as the one who is responsible for it gets it. */
export interface MeetingTaskRow extends TaskFile {
  ID: Id;
  Description: string | null;
  /** In words; the code is `StatusID`. */
  Status: string | null;
  StatusID: Id | null;
  ActionTaken: string | null;
  /** Null for a task that was given outside meetings. */
  MeetingDate: string | null;
  LastModifiedDate: string | null;
  MeetingType: string | null;
  DepartmentProjectOther: string | null;
  Agenda: string | null;
  Discussion: string | null;
  TargetDate: string | null;
}

export interface MeetingTaskUpdate extends TaskFile {
  ID: Id;
  ActionTaken: string | null;
  StatusID: Id | null;
  ActionedBy: number;
}

/** A task as the one who gave it gets it. */
export interface CreatedTaskRow {
  ID: Id;
  Description: string | null;
  TargetDate: string | null;
  /** The code, a `TaskStatus`. */
  Status: Id | null;
}

export interface TaskUserRow {
  ID: Id;
  MeetingTaskID: Id;
  UserID: Id;
  UserName: string | null;
}

interface TaskUserDetailModel {
  ID: Id;
  MeetingTaskID: Id;
  UserID: Id;
  ActionedBy: number;
  Rowstate: number;
}

export interface TaskModel {
  ID: Id;
  Description: string | null;
  TargetDate: string | null;
  ActionedBy: number;
  Status: number;
  TaskUserDetails: TaskUserDetailModel[];
}

/** Meetings, and the tasks that are given in them and outside. */
@Injectable({ providedIn: 'root' })
export class AdminService {
  private readonly server = inject(ServerClient);

  getMeetingDetails() {
    return this.server.get('fails', path`MeetingDetails/GetMeetingDetailsForMobileApp/`);
  }

  /** The date "null" asks for every date. */
  getMeetingDetailsDateWise(date: string, userId: number) {
    return this.server.get(
      'fails',
      path`MeetingDetails/GetMeetingDetailsDatewiseForMobileApp/${date}/${userId}`,
    );
  }

  updateMeetingTask(update: MeetingTaskUpdate) {
    return this.server.post('fails', path`MeetingDetails/UpdateMeetingTask/`, update);
  }

  insertTask(task: TaskModel) {
    return this.server.post('fails', path`MeetingDetails/InsertTask/`, task);
  }

  getTasksCreatorwiseForMobileApp(userId: number) {
    return this.server.get('fails', path`MeetingDetails/GetTasksCreatorwiseForMobileApp/${userId}`);
  }

  getTasksWithoutMeetingByIDForMobileApp(taskId: Id) {
    return this.server.get('fails', path`MeetingDetails/GetTasksWithoutMeetingByIDForMobileApp/${taskId}`);
  }

  updateTask(task: TaskModel) {
    return this.server.post('fails', path`MeetingDetails/UpdateTask/`, task);
  }
}

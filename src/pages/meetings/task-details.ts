/*
 * Lets a user record the action taken on a task, set its status and attach one file. The task
 * comes in as an input and fills the form and the attachment once, at the start. Submitting asks
 * for confirmation, insists that a picked file is uploaded, and sends the update. After success it
 * tells the calendar to load again and closes. What happens to the file is worked out by comparing
 * the attachment with the task as it came in.
 */
import { Component, inject, input, OnInit } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import { IonRadio } from '@ionic/angular/ion-radio';
import { IonRadioGroup } from '@ionic/angular/ion-radio-group';
import { TASK_DOWNLOAD_ENDPOINT } from '../../constants/settings';
import { SEND_CHANGE_AGAIN } from '../../constants/texts/common';
import { path } from '../../core/path';
import { Id } from '../../core/records';
import { isAboveZero, sameId } from '../../core/reply';
import { screenScope } from '../../core/screen-scope';
import { AdminService, MeetingTaskRow, MeetingTaskUpdate, TaskFile } from '../../services/admin-service';
import { requiredControl, untypedControl } from '../../shared/fields/controls';
import { Attachment, StoredFile } from '../../shared/files/attachment';
import { Downloads } from '../../shared/files/downloads';
import { SingleAttachment } from '../../shared/files/single-attachment';
import { fillForm } from '../../shared/forms/entered';
import { FORM_PARTS } from '../../shared/forms/form-parts';
import { saveFlow } from '../../shared/forms/save-flow';
import { HeadedCard } from './headed-card';
import { taskLines } from './meeting-cells';

/** The task file server finds a file here by its name, whatever path the task holds. */
const locationOf = (fileName: string) => `/UploadedFiles/MeetingStatusDetails/${fileName}`;

/** Records what was done about a task. Whoever sees it may do so, and may reopen a completed one. */
@Component({
  selector: 'page-TaskDetails',
  imports: [FORM_PARTS, HeadedCard, IonRadio, IonRadioGroup, SingleAttachment],
  templateUrl: './task-details.html',
})
export default class TaskDetails implements OnInit {
  private readonly downloads = inject(Downloads);
  private readonly service = inject(AdminService);
  private readonly screen = screenScope('TaskDetails');
  protected readonly flow = saveFlow(this.screen);

  /**
   * May be missing when the form is filled, but submitDetails asserts that it is there, so a
   * submit needs a task.
   */
  readonly taskDetails = input<MeetingTaskRow | null>();

  protected readonly lines = taskLines;
  protected readonly sameId = sameId;
  protected readonly document = new Attachment({ action: path`MeetingDetails/UploadLeaveDocument` });
  protected readonly TaskFormGroup = new FormGroup({
    actionTaken: untypedControl(Validators.required),
    statusID: requiredControl<Id>(),
  });

  ngOnInit() {
    const task = this.taskDetails();
    fillForm(this.TaskFormGroup, {
      actionTaken: task?.ActionTaken ?? null,
      statusID: task?.StatusID ?? null,
    });
    // Set with name and path only. The lack of an upload reply is what later tells fileOf that
    // this is the old file and not a new one.
    if (task?.FileName) this.document.set({ name: task.FileName, path: locationOf(task.FileName) });
  }

  protected readonly downloadFile = ({ name }: StoredFile) =>
    this.downloads.downloadAndOpen(
      { filePath: locationOf(name), fileName: name },
      { base: TASK_DOWNLOAD_ENDPOINT },
    );

  protected readonly submitDetails = this.flow.action(async () => {
    await this.flow.ask('Submit Task Details', 'Are you sure to submit Task Details ?');
    // A file that is merely picked has not been uploaded and has no stored name or path to send,
    // so the update must wait for it.
    this.flow.check(this.document.state() !== 'picked', 'Please Upload Document First !!');
    const update = this.createModel(this.taskDetails()!);
    await this.flow.send('Updating Task Details', () => this.service.updateMeetingTask(update), {
      isDone: isAboveZero,
      refused: () => this.screen.toast('Task Details not Updated !!'),
      unanswered: SEND_CHANGE_AGAIN,
    });
    this.screen.toast('Task Details Updated Successfully');
    // The calendar screen listens for this topic and repeats its load, so it shows the new status
    // and action when this screen closes.
    this.screen.publish('loadViewDetails');
    this.flow.close();
  });

  /**
   * The defaults turn a file without fields into three nulls, so a removed file is sent as null
   * values and not as absent keys.
   */
  private createModel(task: MeetingTaskRow): MeetingTaskUpdate {
    const { actionTaken, statusID } = this.TaskFormGroup.getRawValue();
    const { FileName = null, Filepath = null, FileContentType = null } = this.fileOf(task);
    return {
      ID: task.ID,
      ActionTaken: actionTaken,
      StatusID: statusID,
      FileName,
      Filepath,
      FileContentType,
      ActionedBy: this.screen.user().UserID,
    };
  }

  /** The file uploaded here, none after a removal, else what the task holds. */
  private fileOf(task: MeetingTaskRow): Partial<TaskFile> {
    const stored = this.document.stored();
    // Only a file uploaded on this screen carries a reply; its name, path and type then replace
    // those of the task.
    if (stored?.reply) return { FileName: stored.name, Filepath: stored.path, FileContentType: stored.type };
    // With 'a.pdf' in the task and nothing stored in the attachment, the user has removed it, and
    // the empty object becomes nulls. With 'a.pdf' still there, the task's own three fields go
    // back unchanged. A task that had no file takes that second way too.
    return task.FileName && !stored ? {} : task;
  }
}

/*
 * Lets a user write a task, assign people to it and save it, and shows the tasks he has created.
 * One form serves both new and stored tasks: the stored task, if one is loaded, decides whether a
 * save updates or inserts. Picking a task in the list loads it, and its arrival fills the form and
 * turns to the 'apply' segment. The people are kept in a row list in which each row carries a
 * Rowstate, and that list is posted with the task. After a save the page turns to the 'view'
 * segment and loads the list again.
 */
import { Component, computed, inject, input, OnInit, signal } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import { DATA_NOT_FOUND, LOADING_DATA, NO_ANSWER, SEND_ADDITIONS_AGAIN } from '../../constants/texts/common';
import { loadable } from '../../core/loadable';
import { Questions } from '../../core/questions';
import { Id } from '../../core/records';
import { firstRow, isAboveZero, list, rowsUnless, sameId, table } from '../../core/reply';
import { ADDED_ROW, DELETED_ROW, STORED_ROW } from '../../core/row-state';
import { screenScope } from '../../core/screen-scope';
import {
  AdminService,
  CreatedTaskRow,
  TaskModel,
  TaskStatus,
  TaskUserRow,
} from '../../services/admin-service';
import { CommonService } from '../../services/common-service';
import { CardList } from '../../shared/cards/card-list';
import { phrase } from '../../shared/cards/format';
import { untypedControl } from '../../shared/fields/controls';
import { suggestControl, suggestions } from '../../shared/fields/suggestions';
import { fillForm } from '../../shared/forms/entered';
import { FORM_PARTS } from '../../shared/forms/form-parts';
import { rowList } from '../../shared/forms/row-list';
import { saveFlow } from '../../shared/forms/save-flow';
import { APPLY_OR_VIEW, SegmentBar } from '../../shared/frames/segment-bar';
import { createdTaskCard } from './meeting-cells';

type Category = 'apply' | 'view';
type UserDirectoryRow = Pick<TaskUserRow, 'UserID' | 'UserName'>;
/**
 * A person picked on this page has only UserID, UserName and Rowstate. ID and MeetingTaskID come
 * with stored rows, so they may be missing until the task is loaded again.
 */
type AssignedUser = UserDirectoryRow & Partial<TaskUserRow> & { Rowstate: number };

const NOT_FOUND = 'Details not found';

/**
 * The first table holds the task, 'Table1' its people. Without a task row the result is falsy and
 * no form is filled; without the second table the task simply has no people.
 */
function storedTaskOf(reply: unknown) {
  const task = firstRow<CreatedTaskRow>(table(reply));
  return task && { task, users: table<TaskUserRow>(reply, 'Table1') ?? [] };
}
type StoredTask = NonNullable<ReturnType<typeof storedTaskOf>>;

/** Gives a task to colleagues outside any meeting, lists the tasks so given, and changes one of them. */
@Component({
  selector: 'page-AddTask',
  imports: [CardList, FORM_PARTS, SegmentBar],
  templateUrl: './meeting-tasks.html',
  styles: `
    card-list {
      display: grid;
      gap: 10px;
      padding: 0;
    }
    .star {
      color: var(--bad);
    }
  `,
})
export default class MeetingTasks implements OnInit {
  private readonly commonService = inject(CommonService);
  private readonly service = inject(AdminService);
  private readonly screen = screenScope('MeetingTasks');
  protected readonly flow = saveFlow(this.screen);

  readonly category = input<Category>();

  protected readonly segments = APPLY_OR_VIEW;
  protected readonly categories = signal<Category>('apply');
  protected readonly addUserPanel = signal(false);
  protected readonly TaskFormGroup = new FormGroup({
    description: untypedControl(Validators.required),
    targetDate: untypedControl(Validators.required),
    openUserList: suggestControl<UserDirectoryRow>(),
  });

  protected readonly users = loadable({
    fetch: () => this.commonService.getUserNames(),
    read: list<UserDirectoryRow>,
  });
  protected readonly filterUsers = suggestions(this.users, 'UserName', { unpicked: 'has to go' });

  protected readonly card = createdTaskCard;
  protected readonly viewData = loadable({
    fetch: () => this.service.getTasksCreatorwiseForMobileApp(this.screen.user().UserID),
    read: rowsUnless(NOT_FOUND, table<CreatedTaskRow>),
    overlay: LOADING_DATA,
    nothing: DATA_NOT_FOUND,
  });

  /** The task that is being edited; without one, a save makes a new task. */
  private readonly stored = loadable({
    fetch: (taskId: Id) => this.service.getTasksWithoutMeetingByIDForMobileApp(taskId),
    // The reply may be a bare sentence instead of tables, so it is compared before storedTaskOf
    // looks for tables in it.
    read: (reply: unknown) => (reply === NOT_FOUND ? 'nothing there' : storedTaskOf(reply)),
    overlay: LOADING_DATA,
    nothing: DATA_NOT_FOUND,
    arrived: (stored) => stored && this.setDetails(stored),
  });
  /** Who is removed stays in it: he is posted as removed, and the others keep their numbers. */
  private readonly assignedUserList = rowList<AssignedUser>(this.stored);
  /**
   * The position is noted before the filter, because removeUser writes back by the place in the
   * full list. Of three people with the second removed, the third keeps position 2; counted after
   * the filter he would get 1, and removing him would overwrite the row of the second.
   */
  protected readonly responsible = computed(() =>
    this.assignedUserList()
      .map((user, position) => ({ user, position }))
      .filter(({ user }) => user.Rowstate !== DELETED_ROW),
  );

  /**
   * True from the moment a new task is sent until the send succeeds or a stored task is opened.
   * While it is true, turnTo leaves the form and the people as they are.
   */
  private isUnsaved = false;

  protected readonly disableSaveButton = computed(() =>
    sameId(this.stored.value()?.task.Status, TaskStatus.completed),
  );

  ngOnInit() {
    void this.users.load();
    this.show(this.category() ?? 'apply');
  }

  /**
   * The list is loaded afresh whenever the 'view' segment is chosen, also when it is shown
   * already.
   */
  protected show(category: Category) {
    this.turnTo(category);
    if (category === 'view') void this.viewData.load();
  }

  /**
   * Either segment starts with an empty form, also the one that is shown already. But a new task that could not be saved
   * stays: the user may only look whether it is there.
   */
  private turnTo(category: Category) {
    this.categories.set(category);
    // Comes before the early return, so that no stored task is left behind a kept form: without
    // one, createTaskModel gives ID 0 and the next save inserts.
    this.stored.reset();
    if (this.isUnsaved) return;
    this.flow.beginAnew();
    this.TaskFormGroup.reset();
    this.assignedUserList.set([]);
  }

  protected edit({ ID }: CreatedTaskRow) {
    void this.stored.load(ID);
  }

  private setDetails({ task, users }: StoredTask) {
    // An opened task replaces a new one that was kept. If the flag stayed true, the next change of
    // segment would drop the stored task but keep its text in the form, and a save would then
    // insert it as a second task.
    this.isUnsaved = false;
    this.flow.beginAnew();
    fillForm(this.TaskFormGroup, {
      description: task.Description,
      targetDate: task.TargetDate,
      openUserList: null,
    });
    // Marks each person as already stored, to tell him from those added or removed afterwards.
    this.assignedUserList.set(users.map((user) => ({ ...user, Rowstate: STORED_ROW })));
    this.categories.set('apply');
    // The computed reads the stored value, so this line needs that value to be set by the time the
    // arrival callback runs.
    if (this.disableSaveButton()) this.screen.longToast('Cannot Update !! Task Already Completed by User');
  }

  /**
   * The field is emptied first, whether or not the name is accepted, since closeUserPanel keeps
   * the panel open for as long as the field holds something. Duplicates are looked for among the
   * visible people only, so someone removed earlier can be added again.
   */
  protected setUserName({ UserID, UserName }: UserDirectoryRow) {
    this.TaskFormGroup.controls.openUserList.reset();
    if (this.responsible().some(({ user }) => sameId(user.UserID, UserID)))
      this.screen.toast('User already exists !!');
    else this.assignedUserList.put({ UserID, UserName, Rowstate: ADDED_ROW });
  }

  /** A name that was typed and not added keeps its field open: it says so there. */
  protected closeUserPanel() {
    this.addUserPanel.set(!!this.TaskFormGroup.controls.openUserList.value);
  }

  /**
   * The position must be the one that responsible() gives. The row is not taken out but written
   * back as DELETED_ROW, which hides him from the visible list and still posts his removal.
   */
  protected async removeUser(user: AssignedUser, position: number) {
    const question = phrase`Are you sure to Remove ${user.UserName} ?`;
    if (await this.screen.get(Questions).confirm('Remove Responsible Person', question)) {
      this.assignedUserList.put({ ...user, Rowstate: DELETED_ROW }, position);
    }
  }

  protected readonly saveTasks = this.flow.action(async () => {
    await this.flow.ask('Assign Tasks', 'Are you sure to assign these Tasks ?');
    // The model is built once and its ID steers the rest of the save: 0 inserts and any other
    // number updates, and the same test picks the closing message.
    const task = this.createTaskModel();
    const outcome = {
      isDone: isAboveZero,
      refused: this.screen.longToast,
      unanswered: task.ID ? SEND_ADDITIONS_AGAIN : NO_ANSWER,
    };
    // Set before the send, because a send that fails never reaches the line that clears it. An
    // update has an ID and so never sets it.
    this.isUnsaved = !task.ID;
    if (task.ID) await this.flow.send('Updating Task Details', () => this.service.updateTask(task), outcome);
    else await this.flow.send('Saving Task Details', () => this.service.insertTask(task), outcome);
    // Has to be cleared before turnTo, which would otherwise keep the saved task in the form,
    // ready to be inserted once more.
    this.isUnsaved = false;
    this.screen.longToast(task.ID ? 'Updated succesfully !!' : 'Saved succesfully !!');
    // Uses turnTo instead of show, since show would start the ordinary load of the list; here it
    // is loaded quietly.
    this.turnTo('view');
    void this.viewData.loadQuietly();
  });

  /**
   * Missing numbers are sent as 0: the task's ID when nothing stored is loaded, and both ID and
   * MeetingTaskID of a person added here. The task goes out as pending whatever its stored status
   * was; completed ones are kept from this by disableSaveButton.
   */
  private createTaskModel(): TaskModel {
    const { description, targetDate } = this.TaskFormGroup.getRawValue();
    const ActionedBy = this.screen.user().UserID;
    return {
      ID: this.stored.value()?.task.ID ?? 0,
      Description: description,
      TargetDate: targetDate,
      ActionedBy,
      Status: TaskStatus.pending,
      TaskUserDetails: this.assignedUserList.posted().map(({ ID, MeetingTaskID, UserID, Rowstate }) => ({
        ID: ID ?? 0,
        MeetingTaskID: MeetingTaskID ?? 0,
        UserID,
        ActionedBy,
        Rowstate,
      })),
    };
  }
}

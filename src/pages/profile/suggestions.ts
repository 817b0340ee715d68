/*
 * Offers a form for a new suggestion and a list of those already sent, switched by the segment
 * signal. The choices for the form load at construction, the sent suggestions whenever 'view' is
 * shown. These replies arrive as JSON text, so each fetch passes through parsed before its reader.
 * Submitting runs through the save flow, then empties the form, shows a toast and moves to a home
 * screen.
 */
import { Component, inject, signal } from '@angular/core';
import { FormGroup, Validators } from '@angular/forms';
import { LOADING_SUGGESTIONS, NO_ANSWER } from '../../constants/texts/common';
import { SUBMITTING_SUGGESTION, SUGGESTION_SUBMISSION_MESSAGE } from '../../constants/texts/profile';
import { loadable } from '../../core/loadable';
import { Id } from '../../core/records';
import { firstList, isNoRefusal, isOne, list } from '../../core/reply';
import { screenScope } from '../../core/screen-scope';
import { DeviceStatusBar } from '../../device/status-bar';
import { SuggesitionsService, SuggestionModel, SuggestionRow } from '../../services/suggesitions-service';
import { CardList } from '../../shared/cards/card-list';
import { RowOf } from '../../shared/cards/row-of';
import { phrase } from '../../shared/cards/format';
import { Cells } from '../../shared/cards/info-cells';
import { requiredControl, textControl } from '../../shared/fields/controls';
import { asOptions } from '../../shared/fields/options';
import { FORM_PARTS } from '../../shared/forms/form-parts';
import { saveFlow } from '../../shared/forms/save-flow';
import { StandingWords } from '../../shared/forms/standing-words';
import { ScreenFrame } from '../../shared/frames/screen-frame';
import { SegmentBar } from '../../shared/frames/segment-bar';

/**
 * Throws on text that is not JSON; called within then(), that rejects the fetch instead of handing
 * bad data to the reader.
 */
const parsed = (body: string): unknown => JSON.parse(body);

/** The suggestion box: the form for a new suggestion, and those that the user has sent. */
@Component({
  selector: 'velmora-suggestionPage',
  imports: [CardList, FORM_PARTS, RowOf, ScreenFrame, SegmentBar, StandingWords],
  templateUrl: './suggestions.html',
  styles: `
    text-field {
      --least-lines: 10;
    }
    p {
      margin: 6px 0 0;
      overflow-wrap: anywhere;
      white-space: pre-line;
    }
  `,
})
export default class SuggestionPage {
  private readonly service = inject(SuggesitionsService);
  private readonly screen = screenScope('SuggestionPage');
  protected readonly flow = saveFlow(this.screen);
  private readonly user = this.screen.user();

  /**
   * The const assertion keeps the values as the literals 'post' and 'view', which the segment
   * signal accepts; plain strings would not fit its type.
   */
  protected readonly segments = [
    { value: 'post', text: 'Post' },
    { value: 'view', text: 'View' },
  ] as const;
  protected readonly segment = signal<'post' | 'view'>('post');
  protected readonly form = new FormGroup({
    category: requiredControl<Id>(),
    department: requiredControl<Id>(),
    text: textControl(Validators.required),
  });
  protected readonly categories = loadable({
    fetch: () => this.service.GetSuggestionCategories().then(parsed),
    read: asOptions(list<{ ID: Id; CategoryName: string }>, 'CategoryName'),
  });
  protected readonly departments = loadable({
    fetch: () =>
      this.service.GetSuggestionDepartments(this.user.CompanyID, this.user.LoginDepartmentID).then(parsed),
    read: asOptions(list<{ ID: Id; ChannelName: string }>, 'ChannelName'),
  });
  protected readonly suggestions = loadable({
    fetch: () => this.service.getAllSuggestions(this.user.UserID).then(parsed),
    read: firstList<SuggestionRow>,
    overlay: LOADING_SUGGESTIONS,
    nothing: 'No Suggestion Found',
    failureToast: false,
  });

  /**
   * The name comes from the signed-in user and not from the row, as the list is fetched by that
   * user's ID. With a ChannelName the category takes 6 and leaves room beside it; without one it
   * takes the full 12 and the last cell is undefined.
   */
  protected readonly card = ({ CategoryName, ChannelName }: SuggestionRow): Cells => [
    {
      width: 12,
      icon: 'person',
      tone: 'strong',
      text: phrase`${this.user.FirstName} ${this.user.LastName} - ${this.user.EmpCode}`,
    },
    { width: ChannelName ? 6 : 12, tone: 'soft', text: CategoryName },
    ChannelName ? { tone: 'soft', text: ChannelName } : undefined,
  ];

  /**
   * The sent suggestions are left out here, since show loads them on demand.
   */
  constructor() {
    void inject(DeviceStatusBar).setBackground('#8686a9');
    void this.categories.load();
    void this.departments.load();
  }

  /**
   * Loads on each switch to 'view', so a suggestion sent in the meantime can turn up.
   */
  protected show(segment: 'post' | 'view') {
    this.segment.set(segment);
    if (segment === 'view') void this.suggestions.load();
  }

  /**
   * The order matters: the model is built from the form during the send, so the reset must come
   * after it. If the send throws, the steps below are skipped and the form keeps its entries.
   */
  protected readonly submitSuggestion = this.flow.action(async () => {
    // The reply counts as done only if it is not an empty string and isNoRefusal accepts it; both
    // tests must pass.
    await this.flow.send(
      SUBMITTING_SUGGESTION,
      () => this.service.AddSuggestions(this.createSuggestionModel()),
      { isDone: (reply) => reply !== '' && isNoRefusal(reply), unanswered: NO_ANSWER },
    );
    // While the home is on its way, a second tap must find nothing to send.
    this.form.reset();
    this.screen.toast(SUGGESTION_SUBMISSION_MESSAGE);
    // The home depends on the user: a HRMSUser value that isOne accepts leads to Tabs2Component,
    // any other to Tabs1Component.
    this.screen.setRoot(isOne(this.user.HRMSUser) ? 'Tabs2Component' : 'Tabs1Component');
  });

  /**
   * getRawValue also includes disabled controls. The signed-in user fills both UserID and
   * ActionedUserID. The key SuggesstionCategoryID is spelled as the model has it and must stay so.
   */
  private createSuggestionModel(): SuggestionModel {
    const { category, department, text } = this.form.getRawValue();
    return {
      SuggesstionCategoryID: category,
      UserID: this.user.UserID,
      DepartmentID: department,
      Remarks: text,
      ActionedUserID: this.user.UserID,
    };
  }
}

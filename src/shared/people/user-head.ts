import { Component, computed, input } from '@angular/core';
import { UserContext } from '../../core/records';
import { ContactLink } from './contact-link';
import { userPicture } from './user-picture';

/** Who is signed in: picture, name and the ways to reach them. */
@Component({
  selector: 'user-head',
  imports: [ContactLink],
  template: `
    @let person = user();
    <img [src]="userImage()" alt="" />
    @if (person.FirstName) {
      <div class="name">{{ person.FirstName }}&nbsp;{{ person.LastName }}-({{ person.EmpCode }})</div>
      <div class="quiet">{{ person.DesignationName }}</div>
    }
    @if (person.Email !== '') {
      <contact-link by="mail" [to]="person.Email" [text]="mailText()" />
    }
    @if (person.Mobile !== undefined && person.Mobile !== null) {
      <contact-link by="call" [to]="person.Mobile" />
    }
  `,
  styleUrl: './user-head.css',
})
export class UserHead {
  readonly user = input.required<UserContext>();

  protected readonly userImage = computed(() => userPicture(this.user()));
  protected readonly mailText = computed(() => this.user().Email?.toLowerCase());
}

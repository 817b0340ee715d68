/*
 * Runs the shared non-conformity list for safety: the provider is needed here because the
 * inherited fields inject SIDE and take their calls from it.
 */
import { Component } from '@angular/core';
import { ProjectList } from '../../../shared/projects/project-list';
import { safetySide } from '../safety-side';
import { onSide } from '../side';
import { NonConformityList } from './non-conformity-list';

@Component({
  selector: 'page-ViewSafetyNonConformity',
  imports: [ProjectList],
  templateUrl: './non-conformity-list.html',
  providers: [onSide(safetySide)],
})
export default class ViewSafetyNonConformity extends NonConformityList {}

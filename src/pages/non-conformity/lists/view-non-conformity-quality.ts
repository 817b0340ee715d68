/*
 * Runs the shared non-conformity list for quality: onSide provides qualitySide as SIDE, which the
 * inherited fields inject while the screen is built.
 */
import { Component } from '@angular/core';
import { ProjectList } from '../../../shared/projects/project-list';
import { qualitySide } from '../quality-side';
import { onSide } from '../side';
import { NonConformityList } from './non-conformity-list';

@Component({
  selector: 'page-ViewNonConformityQuality',
  imports: [ProjectList],
  templateUrl: './non-conformity-list.html',
  providers: [onSide(qualitySide)],
})
export default class ViewNonConformityQuality extends NonConformityList {}

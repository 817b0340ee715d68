/*
 * The non-conformity form for the safety side, with the same template and logic as the quality one
 * but another side provided.
 */
import { Component } from '@angular/core';
import { safetySide } from '../safety-side';
import { onSide } from '../side';
import { NC_PARTS, NonConformityForm } from './non-conformity-form';

@Component({
  selector: 'page-AddNonConformitySafety',
  imports: [NC_PARTS],
  templateUrl: './non-conformity-form.html',
  styleUrl: './non-conformity-form.css',
  providers: [onSide(safetySide)],
})
export default class AddNonConformitySafety extends NonConformityForm {}

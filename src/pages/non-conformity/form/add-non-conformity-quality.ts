/*
 * The non-conformity form for the quality side: all behaviour is inherited, and only the provided
 * side differs from its safety counterpart.
 */
import { Component } from '@angular/core';
import { qualitySide } from '../quality-side';
import { onSide } from '../side';
import { NC_PARTS, NonConformityForm } from './non-conformity-form';

@Component({
  selector: 'page-AddNonConformityQuality',
  imports: [NC_PARTS],
  templateUrl: './non-conformity-form.html',
  styleUrl: './non-conformity-form.css',
  providers: [onSide(qualitySide)],
})
export default class AddNonConformityQuality extends NonConformityForm {}

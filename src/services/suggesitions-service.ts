import { inject, Injectable } from '@angular/core';
import { path } from '../core/path';
import { Id } from '../core/records';
import { ServerClient } from '../core/server-client';

/** A new suggestion; the double s is the server's spelling. */
export interface SuggestionModel {
  SuggesstionCategoryID: Id | null;
  UserID: number;
  DepartmentID: Id | null;
  Remarks: string;
  ActionedUserID: number;
}

export interface SuggestionRow {
  CategoryName: string;
  /** The department. */
  ChannelName?: string | null;
  UserSuggesstion: string;
}

/** The suggestion box. Its replies come unparsed: the one to a new suggestion need not be JSON. */
@Injectable({ providedIn: 'root' })
export class SuggesitionsService {
  private readonly server = inject(ServerClient);

  GetSuggestionCategories() {
    return this.server.get('raw', path`Suggesstion/GetSuggesstionCategoriesList`);
  }

  GetSuggestionDepartments(companyId: number, departmentId: number) {
    return this.server.get(
      'raw',
      path`Common/GetDepartmentByCompanyIDandLocationID/${companyId}/${departmentId}`,
    );
  }

  AddSuggestions(model: SuggestionModel) {
    return this.server.post('raw', path`Suggesstion/InsertUserSuggesstion`, model);
  }

  getAllSuggestions(userId: number) {
    return this.server.get('raw', path`Suggesstion/GetSuggesstionsByUserID/${userId}`);
  }
}

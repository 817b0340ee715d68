import { booleanAttribute, Component, input } from '@angular/core';
import { UserContext } from '../../core/records';
import { rowsIfAny } from '../../core/reply';
import { DocumentDetail, StoredDocumentRow } from '../../services/site-records';
import { fileOf, Photo, PhotoList } from './photo-list';
import { PhotoRows } from './photo-rows';

export type DocumentPhoto = Photo<StoredDocumentRow>;

type NamedPhoto = Photo<Pick<StoredDocumentRow, 'DocumentName'>>;

/** A photo keeps the name that it had on the phone, whatever the server calls its file. */
export const documentName = ({ row, local }: NamedPhoto) => local?.name ?? row?.DocumentName ?? null;

/** What every record posts alike of a named document. */
export const documentFields = (photo: NamedPhoto) => ({
  DocumentName: documentName(photo),
  ...fileOf(photo),
});

/** The photos of an observation or a non-conformity, which the server keeps as named documents. */
export class DocumentList extends PhotoList<StoredDocumentRow> {
  setStored(rows: StoredDocumentRow[] | undefined) {
    this.load(rowsIfAny<StoredDocumentRow>(rows), fileOf);
  }

  /** The rows to post, each naming its owner. A photo for which there is no `ID` is left out. */
  details<Owner>(
    { UserID }: UserContext,
    owner: Owner,
    idOf: (photo: DocumentPhoto) => DocumentDetail['ID'] | undefined,
  ): (DocumentDetail & Owner)[] {
    return this.posted().flatMap((photo) => {
      const ID = idOf(photo);
      if (ID === undefined) return [];
      return [{ ID, ...owner, ...documentFields(photo), RowState: photo.RowState, UserID }];
    });
  }
}

/** The cards of a `DocumentList`. */
@Component({
  selector: 'document-rows',
  imports: [PhotoRows],
  template: `
    <photo-rows
      label="Document Name"
      [of]="of()"
      [nameOf]="nameOf"
      [mayDelete]="isDeletable"
      [enlarges]="enlarges()"
    />
  `,
  styles: ':host { display: contents; }',
})
export class DocumentRows {
  readonly of = input.required<DocumentList>();
  readonly mayDelete = input(true);
  readonly enlarges = input(false, { transform: booleanAttribute });

  protected readonly nameOf = documentName;
  protected readonly isDeletable = () => this.mayDelete();
}

import type { Id } from '@core/http/server-reply';

/** A tag of the catalogue, or one that a patient has. */
export interface PatientTag {
  /** In the catalogue. */
  id?: Id;
  /** Nothing or 0 at the top. */
  parentId?: Id | null;
  tagName: string;
  tagType?: string;

  /** Of a patient's tag: the one in the catalogue, and the tie between the two, which is what gets deleted. */
  tagId?: Id;
  tagUserId?: Id;
  /** The doctor cannot remove it. */
  systemTagFlag?: boolean;
}

/** A tag to filter by. */
export interface TagChoice {
  tagId: Id;
  tagDetails: string;
}

/** A tag in a picker. The page that opens the picker reads its marks back. */
export interface TagNode extends PatientTag {
  children?: TagNode[];
  /** Ticked. */
  checked?: boolean;
  /** Already taken: ticked for good. */
  selected?: boolean;
}

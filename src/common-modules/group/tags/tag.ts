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

/** A tag on a page where tags are picked. The page that opens a picker reads its marks back. */
export interface TagNode extends PatientTag {
  /** Missing where there are none. */
  children?: TagNode[];
  /** Ticked. */
  checked?: boolean;
  /** Already taken: ticked for good. */
  selected?: boolean;
  /** Chosen, or the one whose tags are shown. */
  active?: boolean;
  /** Its tags are unfolded. */
  toggle?: boolean;
}

const isAtTop = ({ parentId }: PatientTag) => !parentId || parentId === '0';

/** The catalogue's tags at the top, each with those below it. */
export function tagTree(catalogue: readonly PatientTag[]): TagNode[] {
  const nodes = catalogue.map((tag): TagNode => ({ ...tag }));
  const byId = new Map(nodes.map((node) => [String(node.id), node]));
  for (const node of nodes) {
    const parent = !isAtTop(node) && byId.get(String(node.parentId));
    if (parent) (parent.children ??= []).push(node);
  }
  return nodes.filter(isAtTop);
}

/** There is no choice among fewer tags of this kind. */
const onlyAmongSeveral = '3';

/** The tags that a doctor can give a patient, from the top. */
export function tagsToSet(catalogue: readonly PatientTag[]): TagNode[] {
  const isChoice = catalogue.filter(({ tagType }) => tagType === onlyAmongSeveral).length > 1;
  return tagTree(catalogue).filter(({ tagType }) => isChoice || tagType !== onlyAmongSeveral);
}

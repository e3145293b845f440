import { FamilyRelationPickerComponent } from './family-relation-picker.component';
import { FamilyTreeComponent } from './family-tree.component';

// The compiler imports the app's own pieces from the file that lists them.
export { FamilyRelationPickerComponent, FamilyTreeComponent };

/** What a form needs to ask for a kinship relation. */
export const FamilyRelationPickerModule = [FamilyRelationPickerComponent, FamilyTreeComponent] as const;

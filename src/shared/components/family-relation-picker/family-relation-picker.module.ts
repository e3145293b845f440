import { FamilyRelationPickerComponent } from '@shared/components/family-relation-picker/family-relation-picker.component';
import { FamilyTreeComponent } from '@shared/components/family-relation-picker/family-tree.component';

/** What a form needs to ask for a kinship relation. A plain list, as `AppSharedModule` is one. */
export const FamilyRelationPickerModule = [FamilyRelationPickerComponent, FamilyTreeComponent] as const;

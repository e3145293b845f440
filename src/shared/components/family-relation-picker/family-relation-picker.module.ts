import { NgModule } from '@angular/core';
import { FamilyRelationPickerComponent } from './family-relation-picker.component';
import { FamilyTreeComponent } from './family-tree.component';

const pieces = [FamilyRelationPickerComponent, FamilyTreeComponent];

@NgModule({ imports: pieces, exports: pieces })
export class FamilyRelationPickerModule {}

import { AppSharedModule } from '@shared/app-shared.module';
import { AccessoryExaminationInputRowComponent } from '@shared/components/accessory-examination-input-row/accessory-examination-input-row.component';
import { ReportIndexInputRowComponent } from '@shared/components/index-input-row/report-index-input-row.component';
import { ReportFormComponent } from '@shared/components/report-form/report-form.component';
import { AnimationIndexListItemComponent } from '../../components/animation-index-list/animation-index-list-item.component';
import { AnimationIndexListComponent } from '../../components/animation-index-list/animation-index-list.component';
import { IndexInputGroupComponent } from '../../components/index-input-group/index-input-group.component';

/**
 * What the template of the report form is made of. Beside the page, not in it: whatever the file of a page exports is
 * loaded with the page, and of this list that would be every piece that any page uses.
 */
export const reportUpdateParts = [
  AppSharedModule,
  AccessoryExaminationInputRowComponent,
  AnimationIndexListComponent,
  AnimationIndexListItemComponent,
  IndexInputGroupComponent,
  ReportFormComponent,
  ReportIndexInputRowComponent,
] as const;

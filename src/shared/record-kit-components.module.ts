import { ChartComponent } from './charts/chart.component';
import { ChartDirective } from './charts/chart.directive';
import { AudioPlayerComponent } from './components/audio-player/audio-player.component';
import { CallPhoneComponent } from './components/call-phone/call-phone.component';
import { FiltersSortBarComponent } from './components/filters-sort-bar/filters-sort-bar.component';
import { HealthCompletionStatusComponent } from './components/health-plan/health-completion-status.component';
import { HealthEvaluationListComponent } from './components/health-plan/health-evaluation-list.component';
import { HealthManagementPlanComponent } from './components/health-plan/health-management-plan.component';
import { HealthProgressBarComponent } from './components/health-plan/health-progress-bar.component';
import { IndexAbnormalIconComponent } from './components/index-abnormal-icon/index-abnormal-icon.component';
import { IndexDescriptionComponent } from './components/index-description/index-description.component';
import { IndexInputRowComponent } from './components/index-input-row/index-input-row.component';
import { IndexRowComponent } from './components/index-row/index-row.component';
import { InformationListComponent } from './components/information-list/information-list.component';
import { LabelListComponent } from './components/label-list/label-list.component';
import { MutableListRowComponent } from './components/mutable-list-row/mutable-list-row.component';
import { PictureViewerPopoverComponent } from './components/picture-viewer-popover/picture-viewer-popover.component';
import { PictureViewerComponent } from './components/picture-viewer/picture-viewer.component';
import { TemplateIndexTreeComponent } from './components/template-index-tree/template-index-tree.component';
import { UserVerificationComponent } from './components/user-verification/user-verification.component';
import { KeywordLinkContentDirective } from './keyword-links/keyword-link-content.directive';
import { AvatarPickerDirective, ImagePickerDirective } from './pictures/image-picker.directive';

// The compiler imports the app's own pieces from the file that lists them.
export {
  AudioPlayerComponent,
  AvatarPickerDirective,
  CallPhoneComponent,
  ChartComponent,
  ChartDirective,
  FiltersSortBarComponent,
  HealthCompletionStatusComponent,
  HealthEvaluationListComponent,
  HealthManagementPlanComponent,
  HealthProgressBarComponent,
  ImagePickerDirective,
  IndexAbnormalIconComponent,
  IndexDescriptionComponent,
  IndexInputRowComponent,
  IndexRowComponent,
  InformationListComponent,
  KeywordLinkContentDirective,
  LabelListComponent,
  MutableListRowComponent,
  PictureViewerComponent,
  PictureViewerPopoverComponent,
  TemplateIndexTreeComponent,
  UserVerificationComponent,
};

/**
 * What pages around the health record show: lab values, charts, pictures, recordings, articles, plans. A plain list, as
 * `AppSharedModule` is one: only what a template uses is loaded with its page.
 */
export const RecordKitComponentsModule = [
  AudioPlayerComponent,
  AvatarPickerDirective,
  CallPhoneComponent,
  ChartComponent,
  ChartDirective,
  FiltersSortBarComponent,
  HealthCompletionStatusComponent,
  HealthEvaluationListComponent,
  HealthManagementPlanComponent,
  HealthProgressBarComponent,
  ImagePickerDirective,
  IndexAbnormalIconComponent,
  IndexDescriptionComponent,
  IndexInputRowComponent,
  IndexRowComponent,
  InformationListComponent,
  KeywordLinkContentDirective,
  LabelListComponent,
  MutableListRowComponent,
  PictureViewerComponent,
  PictureViewerPopoverComponent,
  TemplateIndexTreeComponent,
  UserVerificationComponent,
] as const;

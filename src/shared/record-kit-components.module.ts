import { ChartComponent } from '@shared/charts/chart.component';
import { ChartDirective } from '@shared/charts/chart.directive';
import { AudioPlayerComponent } from '@shared/components/audio-player/audio-player.component';
import { CallPhoneComponent } from '@shared/components/call-phone/call-phone.component';
import { FiltersSortBarComponent } from '@shared/components/filters-sort-bar/filters-sort-bar.component';
import { IndexAbnormalIconComponent } from '@shared/components/index-abnormal-icon/index-abnormal-icon.component';
import { IndexDescriptionComponent } from '@shared/components/index-description/index-description.component';
import { IndexInputRowComponent } from '@shared/components/index-input-row/index-input-row.component';
import { IndexRowComponent } from '@shared/components/index-row/index-row.component';
import { InformationListComponent } from '@shared/components/information-list/information-list.component';
import { LabelListComponent } from '@shared/components/label-list/label-list.component';
import { MutableListRowComponent } from '@shared/components/mutable-list-row/mutable-list-row.component';
import { PictureViewerPopoverComponent } from '@shared/components/picture-viewer-popover/picture-viewer-popover.component';
import { PictureViewerComponent } from '@shared/components/picture-viewer/picture-viewer.component';
import { TemplateIndexTreeComponent } from '@shared/components/template-index-tree/template-index-tree.component';
import { UserVerificationComponent } from '@shared/components/user-verification/user-verification.component';
import { HealthCompletionStatusComponent } from '@shared/health-plan/health-completion-status.component';
import { HealthEvaluationListComponent } from '@shared/health-plan/health-evaluation-list.component';
import { HealthManagementPlanComponent } from '@shared/health-plan/health-management-plan.component';
import { HealthProgressBarComponent } from '@shared/health-plan/health-progress-bar.component';
import { KeywordLinkContentDirective } from '@shared/keyword-links/keyword-link-content.directive';
import { AvatarPickerDirective, ImagePickerDirective } from '@shared/pictures/image-picker.directive';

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

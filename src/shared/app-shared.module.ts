import { JsonPipe, NgTemplateOutlet } from '@angular/common';
import { FormsModule, ReactiveFormsModule } from '@angular/forms';
import { RelativeInUseComponent } from '@core/login/relative-in-use.component';
import { IonAvatar } from '@ionic/angular/ion-avatar';
import { IonBadge } from '@ionic/angular/ion-badge';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonCheckbox } from '@ionic/angular/ion-checkbox';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonInfiniteScroll } from '@ionic/angular/ion-infinite-scroll';
import { IonInput } from '@ionic/angular/ion-input';
import { IonItem } from '@ionic/angular/ion-item';
import { IonItemOption } from '@ionic/angular/ion-item-option';
import { IonItemOptions } from '@ionic/angular/ion-item-options';
import { IonItemSliding } from '@ionic/angular/ion-item-sliding';
import { IonLabel } from '@ionic/angular/ion-label';
import { IonList } from '@ionic/angular/ion-list';
import { IonProgressBar } from '@ionic/angular/ion-progress-bar';
import { IonRadio } from '@ionic/angular/ion-radio';
import { IonRadioGroup } from '@ionic/angular/ion-radio-group';
import { IonRefresher } from '@ionic/angular/ion-refresher';
import { IonRefresherContent } from '@ionic/angular/ion-refresher-content';
import { IonSegment } from '@ionic/angular/ion-segment';
import { IonSegmentButton } from '@ionic/angular/ion-segment-button';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { IonSpinner } from '@ionic/angular/ion-spinner';
import { IonTextarea } from '@ionic/angular/ion-textarea';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToggle } from '@ionic/angular/ion-toggle';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { AppBackButtonComponent } from '@shared/components/app-back-button/app-back-button.component';
import { EmptyStateComponent } from '@shared/components/empty-state/empty-state.component';
import { IconButtonComponent } from '@shared/components/icon-button/icon-button.component';
import { PageFooterComponent } from '@shared/components/page-footer/page-footer.component';
import { PlainFooterComponent } from '@shared/components/page-footer/plain-footer.component';
import { PageHeaderComponent } from '@shared/components/page-header/page-header.component';
import { PlainHeaderComponent } from '@shared/components/page-header/plain-header.component';
import { DateTextPipe } from '@shared/dates/date-text.pipe';
import { DateFieldComponent } from '@shared/forms/date-field.component';
import { DateRowComponent } from '@shared/forms/date-row.component';
import { LockedDirective } from '@shared/forms/locked.directive';
import { NumberFieldDirective } from '@shared/forms/number-field.directive';
import { PasteLimitDirective } from '@shared/forms/paste-limit.directive';
import { SearchFieldComponent } from '@shared/forms/search-field.component';
import { ChosenDirective } from '@shared/lists/chosen.directive';
import { EntryRowComponent } from '@shared/lists/entry-row.component';
import { FactListComponent } from '@shared/lists/fact-list.component';
import { GoneDirective } from '@shared/lists/gone.directive';
import { MoreRowsComponent } from '@shared/lists/more-rows.component';
import { LoadStateComponent } from '@shared/loading/load-state.component';
import { MoneyTextPipe } from '@shared/money/money-text.pipe';
import { PictureFallbackDirective } from '@shared/pictures/picture-fallback.directive';
import { PageTitleDirective } from '@shared/text/page-title.directive';
import { TextToHtmlPipe } from '@shared/text/text-to-html.pipe';

/**
 * What nearly every screen uses, so that a page's `imports` names only what is special about it. A list and no
 * `NgModule`: the compiler takes from it just the pieces that a template uses, where a module would bring them all.
 *
 * The app's own pieces are imported by their full names ("@shared/..."), never by "./...": the compiler repeats that
 * name in the page. Otherwise the page would import this file, and with it everything listed here.
 */
export const AppSharedModule = [
  AppBackButtonComponent,
  ChosenDirective,
  DateFieldComponent,
  DateRowComponent,
  DateTextPipe,
  EmptyStateComponent,
  EntryRowComponent,
  FactListComponent,
  GoneDirective,
  IconButtonComponent,
  LoadStateComponent,
  LockedDirective,
  MoneyTextPipe,
  MoreRowsComponent,
  NumberFieldDirective,
  PageFooterComponent,
  PageHeaderComponent,
  PageTitleDirective,
  PasteLimitDirective,
  PictureFallbackDirective,
  PlainFooterComponent,
  PlainHeaderComponent,
  RelativeInUseComponent,
  SearchFieldComponent,
  TextToHtmlPipe,
  JsonPipe,
  NgTemplateOutlet,
  FormsModule,
  ReactiveFormsModule,
  IonAvatar,
  IonBadge,
  IonButton,
  IonButtons,
  IonCheckbox,
  IonContent,
  IonIcon,
  IonInfiniteScroll,
  IonInput,
  IonItem,
  IonItemOption,
  IonItemOptions,
  IonItemSliding,
  IonLabel,
  IonList,
  IonProgressBar,
  IonRadio,
  IonRadioGroup,
  IonRefresher,
  IonRefresherContent,
  IonSegment,
  IonSegmentButton,
  IonSelect,
  IonSelectOption,
  IonSpinner,
  IonTextarea,
  IonTitle,
  IonToggle,
  IonToolbar,
] as const;

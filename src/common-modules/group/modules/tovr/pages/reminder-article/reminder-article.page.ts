import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { ToastUtils } from '@core/overlays/toast-utils';
import { AppSharedModule } from '@shared/app-shared.module';
import { TovrServer } from '../../tovr.server';

/** Adds articles of the community to a reminder. */
@Component({
  selector: 'reminder-article-page',
  imports: [AppSharedModule],
  templateUrl: './reminder-article.page.html',
})
export class ReminderArticlePage {
  readonly appNavCtrl = inject(AppNavController);
  readonly server = inject(TovrServer);
  readonly toastUtils = inject(ToastUtils);
}

import { Component, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';

/** The rules of the communities, which are the platform’s user agreement. */
@Component({
  selector: 'group-rules-page',
  imports: [AppSharedModule],
  templateUrl: './group-rules.page.html',
  styleUrl: './group-rules.page.css',
})
export class GroupRulesPage {
  readonly appNavCtrl = inject(AppNavController);

  back() {
    return this.appNavCtrl.pop();
  }
}

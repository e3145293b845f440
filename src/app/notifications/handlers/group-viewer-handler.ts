import { Injectable, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { PushExtras } from '../push-extras';

/** A community, seen as a patient. */
@Injectable({ providedIn: 'root' })
export class GroupViewerHandler {
  private readonly appNavCtrl = inject(AppNavController);

  async showGroupViewerDetail({ circleId, expertCircleId }: PushExtras): Promise<void> {
    await this.appNavCtrl.push(`group/group-viewer/${circleId || expertCircleId}/patient`);
  }
}

import { Injectable, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { PushExtras } from '../push-extras';

@Injectable({ providedIn: 'root' })
export class SocialInfoHandler {
  private readonly appNavCtrl = inject(AppNavController);

  async showSocialInfoDetail({ socialCircleId }: PushExtras): Promise<void> {
    await this.appNavCtrl.push('social/social-info', { socialCircleId });
  }
}

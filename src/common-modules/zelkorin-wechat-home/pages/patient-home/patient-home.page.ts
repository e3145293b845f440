/*
 * Shows one fixed set of menus as tiles and leaves opening them to the launcher.
 */
import { Component, inject } from '@angular/core';
import { AppSharedModule } from '@shared/app-shared.module';
import { Launcher } from '@shared/home/launcher';
import { LauncherTilesComponent } from '@shared/home/launcher-tiles.component';
import { wechatMenus } from '../../wechat-menus';

/** The home of the WeChat web build, made for patients. */
@Component({
  selector: 'zelkorin-wechat-patient-home-page',
  imports: [AppSharedModule, LauncherTilesComponent],
  templateUrl: './patient-home.page.html',
  styleUrls: ['../../../../shared/home/home-page.css', './patient-home.page.css'],
})
export class ZelkorinWechatPatientHomePage {
  private readonly launcher = inject(Launcher);
  readonly menus = wechatMenus;

  /**
   * Takes a tile's key, not its address: `qa` leads to question-answer. The launcher looks it up
   * in the same menus that are shown.
   */
  navigateModule(key: string): Promise<void> {
    return this.launcher.launch(key, this.menus);
  }
}

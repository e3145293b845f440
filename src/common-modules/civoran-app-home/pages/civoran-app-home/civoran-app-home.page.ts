import { Component, inject } from '@angular/core';
import { InAppBrowserService } from '@core/device/in-app-browser';
import { settings } from '@core/environment/settings';
import { IonContent } from '@ionic/angular/ion-content';
import { ArticleStripComponent } from '@shared/home/article-strip.component';
import { EditionHomePage } from '@shared/home/edition-home.page';
import { LauncherTilesComponent } from '@shared/home/launcher-tiles.component';
import { CivoranHomeServerApis } from '../../civoran-home.server';
import { civoranEntries, civoranMenus } from '../../civoran-menus';

/** The home of the public-health edition, the app's first page. */
@Component({
  selector: 'civoran-app-home-page',
  // No more than it needs: it is part of the first screen.
  imports: [IonContent, LauncherTilesComponent, ArticleStripComponent],
  templateUrl: './civoran-app-home.page.html',
  styleUrl: '../../../../shared/home/home-page.css',
})
export class CivoranAppHomePage extends EditionHomePage {
  readonly iab = inject(InAppBrowserService);
  readonly server = inject(CivoranHomeServerApis);
  protected readonly allMenus = civoranMenus;

  async navigationModules(key: string): Promise<void> {
    // An outside service, hence no page of the app.
    if (key === 'hospital-navigation') return this.iab.open(settings.hospitalIndexUrl);
    return this.launcher.launch(key, this.allMenus, civoranEntries);
  }
}

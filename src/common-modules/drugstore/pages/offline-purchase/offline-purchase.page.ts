/*
 * Searches for pharmacies around the user on a map and remembers the one whose mark was tapped.
 * Entering the page starts the search through `pharmacies`, which wraps `findPharmacies`. The
 * drugs come from the page's parameters, and without any of them entering starts no search.
 */
import { Component, ElementRef, ViewChild, inject } from '@angular/core';
import { mapAroundUser } from '@core/map/map-around-user';
import type { Place } from '@core/map/map-script';
import { AppNavController } from '@core/navigation/app-nav-controller';
import storefront from '@icons/storefront-outline.svg';
import type { ViewDidEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { DrugLabelComponent } from '../../components/drug-label.component';

/** Where nearby the drugs can be bought. */
@Component({
  selector: 'offline-purchase-page',
  imports: [AppSharedModule, DrugLabelComponent],
  templateUrl: './offline-purchase.page.html',
  styleUrl: './offline-purchase.page.css',
})
export class OfflinePurchasePage implements ViewDidEnter {
  private readonly mapAroundUser = mapAroundUser();
  readonly icon = storefront;
  @ViewChild('map') private readonly mapElement?: ElementRef<HTMLElement>;

  readonly items = inject(AppNavController).getParams<'drugstore/offline-purchase'>()?.items ?? [];
  readonly pharmacies = loaded(() => this.findPharmacies());
  /** Its mark on the map was tapped. */
  marked?: Place;

  /** The map takes its size from the page, which has one now. */
  ionViewDidEnter(): void {
    // Once `isThere` is true, entering again does not start another search.
    if (!this.pharmacies.isThere && this.items.length) void this.pharmacies.refresh();
  }

  private async findPharmacies(): Promise<Place[] | null> {
    // The `!` relies on the view being rendered: before that `mapElement` is undefined, so this
    // must not run from the constructor.
    const around = await this.mapAroundUser(this.mapElement!.nativeElement);
    if (!around) return null;
    const places = await around.map.findNearby({
      keywords: '药店|药房',
      point: around.point,
      pageSize: 3,
      // Runs at a later tap, when the search may be long over, and so leaves the place in a field.
      onTap: (place) => (this.marked = place),
    });
    // An empty result becomes null, as when `mapAroundUser` gives nothing, so both cases look the
    // same from outside.
    return places.length ? places : null;
  }
}

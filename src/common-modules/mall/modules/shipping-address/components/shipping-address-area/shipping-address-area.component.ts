import { Component, Input, type OnInit, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import type { Area } from '@shared/areas/area';
import { AppSharedModule } from '@shared/app-shared.module';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { ShippingAddressServerApis } from '../../shipping-address.server';
import { AreaLevels } from './area-levels';

/** What the dialog closes with. */
export interface ChosenArea {
  /** The district, or whatever has no further areas. */
  value: Area;
  /** With the areas around it: " 江东省 江州市 东湖区". */
  label: string;
}

/** A dialog in which the area of an address is chosen: the province, then the city, then the district. */
@Component({
  selector: 'shipping-address-area-component',
  imports: [AppSharedModule],
  templateUrl: './shipping-address-area.component.html',
  styleUrl: './shipping-address-area.component.css',
})
export class ShippingAddressAreaComponent implements OnInit {
  private readonly server = inject(ShippingAddressServerApis);
  private readonly dialog = inject(IonModalToken);

  /** Where the address lies so far. */
  @Input() areaId?: Id;

  readonly levels = loaded(() => this.server.getArea().pipe(map((areas) => new AreaLevels(areas, this.areaId))));

  ngOnInit(): void {
    void this.levels.refresh();
  }

  choose(levels: AreaLevels, area: Area): void {
    if (levels.choose(area)) return;
    const label = levels.chosen.map(({ name }) => ` ${name}`).join('');
    this.dismissModal({ value: area, label });
  }

  dismissModal(choice?: ChosenArea): void {
    void this.dialog.dismiss(choice);
  }
}

import { Component, Input, type OnInit, inject } from '@angular/core';
import { PopoverController } from '@core/overlays/popover-controller';
import type { Area } from '@shared/areas/area';
import { AppSharedModule } from '@shared/app-shared.module';

const PROVINCE = 1;

/** A popover in which a province, a city and a district are chosen, one after the other. It closes with all three. */
@Component({
  selector: 'areas-select-component',
  imports: [AppSharedModule],
  templateUrl: './areas-select.component.html',
  styleUrl: './areas-select.component.css',
})
export class AreasSelectComponent implements OnInit {
  private readonly popoverController = inject(PopoverController);

  /** The whole country. */
  @Input() citiesData: readonly Area[] = [];
  /** What is chosen so far: "江东省-江州市-东湖区". */
  @Input() areaName = '';

  readonly levels = [
    { name: '省', prompt: '请选择城省' },
    { name: '市', prompt: '请选择城市' },
    { name: '区', prompt: '请选择区/县' },
  ];
  /** From the province inwards. */
  chosen: Area[] = [];
  /** The level that is chosen from now. */
  step = 0;

  ngOnInit(): void {
    for (const name of this.areaName.split('-')) {
      const area = this.areasAt(this.chosen.length).find((found) => found.name === name);
      if (!area) break;
      this.chosen.push(area);
    }
    this.step = Math.min(this.chosen.length, this.levels.length - 1);
    this.stayWhereThereAreSome();
  }

  /** Those of a level, within what is chosen above it. */
  areasAt(level: number): Area[] {
    if (!level) return this.citiesData.filter(({ type }) => Number(type) === PROVINCE);
    const around = this.chosen[level - 1];
    return around ? this.citiesData.filter(({ parentId }) => String(parentId) === String(around.id)) : [];
  }

  choose(area: Area): void {
    this.chosen = [...this.chosen.slice(0, this.step), area];
    if (this.chosen.length === this.levels.length) {
      void this.popoverController.dismiss(this.chosen);
      return;
    }
    this.step++;
    this.stayWhereThereAreSome();
  }

  private stayWhereThereAreSome(): void {
    if (this.step && !this.areasAt(this.step).length) this.step--;
  }
}

import { Component, Input, inject } from '@angular/core';
import { PopoverController } from '@core/overlays/popover-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import type { KnowledgeField } from '../../pelkin-bot.server';
import { sectionIcon } from '../section-icons';

/** The index of a knowledge page's sections, opened as a popover. */
@Component({
  selector: 'popover-info-component',
  imports: [AppSharedModule],
  templateUrl: './popover-info.component.html',
})
export class PopoverInfoComponent {
  private readonly popoverController = inject(PopoverController);

  @Input() items: readonly KnowledgeField[] = [];
  /** The page's `ion-content`. Pages below it may hold the same sections. */
  @Input() contentEle?: HTMLElement;

  readonly sectionIcon = sectionIcon;

  scrollTo({ id }: KnowledgeField): void {
    const section = this.contentEle?.querySelector(`#${CSS.escape(`tag_${id}`)}`);
    section?.scrollIntoView({ behavior: 'smooth', block: 'start', inline: 'nearest' });
    void this.popoverController.dismiss();
  }
}

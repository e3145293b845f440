import { Component, Input, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import type { BotCardEntry } from '../../pelkin-bot.server';

/** Drugs to read about next. */
@Component({
  selector: 'recommend-list-component',
  imports: [AppSharedModule],
  templateUrl: './recommend-list.component.html',
  styleUrl: './recommend-list.component.css',
})
export class RecommendListComponent {
  private readonly appNavCtrl = inject(AppNavController);

  @Input({ required: true }) items!: readonly BotCardEntry[];
  @Input() title?: string;

  /** Recommended entries are drugs, whatever their type says. Their home button leads to the bot. */
  open(info: BotCardEntry): void {
    void this.appNavCtrl.push(`pelkin-bot/drug-info/${info.show_id}`, { info });
  }
}

/*
 * Routes an entry by its type: crises and pathways are pushed from here, and anything else goes to
 * the shared knowledge pages.
 */
import { Injectable, inject } from '@angular/core';
import { settings } from '@core/environment/settings';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { KnowledgePages } from '@shared/keyword-links/knowledge-pages';
import type { BotCardEntry } from './pelkin-bot.server';

/** Opens what an answer of the bot names, each kind on its own page. */
@Injectable({ providedIn: 'root' })
export class EntryPages {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly knowledgePages = inject(KnowledgePages);

  open(info: BotCardEntry): void {
    if (info.type === 'clinical_crisis') {
      void this.appNavCtrl.push(`pelkin-bot/pelkin-crisis-info/${info.show_id}`, { info });
    } else if (info.type === 'clinical_pathway') {
      // A pathway is a file on the server, so its page gets an address built from show_file and a
      // title, where the crisis page gets the entry itself.
      const contentUrl = `${settings.serverBaseAddresses.i}clinical_pathway/allFiles/${info.show_file}`;
      void this.appNavCtrl.push('pelkin-bot/iframe', { title: info.show_name, contentUrl });
    } else {
      this.knowledgePages.open(info);
    }
  }
}

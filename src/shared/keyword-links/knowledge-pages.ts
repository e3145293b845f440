import { Injectable, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { KeywordMatch } from './keyword-link-provider';

/** An entry of the assistant bot's knowledge, as its pages take it. */
export interface KeywordLinkItem {
  show_id: Id;
  /** Its name. */
  show_msg?: string;
  /** "disease", "index", "drug" and the other kinds. */
  type?: string;
}

/** Opens the assistant bot's knowledge about a disease, a lab value or a drug above the current page. */
@Injectable({ providedIn: 'root' })
export class KnowledgePages {
  private readonly appNavCtrl = inject(AppNavController);

  /**
   * From an entry the user can read on to others. The home button leads from all of them back to `backUrl`, the address
   * of the page that opened the first; without one, to the bot.
   *
   *     this.knowledgePages.open({ show_id: id, show_msg: name, type: 'index' }, 'group/supply-index');
   */
  open(info: KeywordLinkItem, backUrl?: string): void {
    const page = info.type === 'drug' ? 'drug-info' : 'pelkin-detail';
    void this.appNavCtrl.push(`pelkin-bot/${page}/${info.show_id}`, { info, backUrl });
  }

  /** Opens what a tapped term of a text stands for. Of several entries the first counts; other kinds have no page. */
  openLink([entry]: readonly KeywordMatch[], backUrl?: string): void {
    if (!entry || !['disease', 'index', 'drug'].includes(entry.type ?? '')) return;
    this.open({ show_id: entry.id, show_msg: entry.name, type: entry.type }, backUrl);
  }
}

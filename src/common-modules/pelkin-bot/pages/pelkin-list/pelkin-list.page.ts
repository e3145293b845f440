import { Component, type OnInit, inject } from '@angular/core';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { pagedList } from '@shared/lists/paged-list';
import { map } from 'rxjs';
import { EntryPages } from '../../entry-pages';
import { PelkinBotServer } from '../../pelkin-bot.server';

const titles: Record<string, string> = {
  drug: '智能查找到下列相关药物',
  disease: '智能查找到下列相关疾病',
  index: '智能查找到下列相关指标',
  clinical_crisis: '智能推荐相关临床危象',
  clinical_pathway: '智能推荐相关临床路径',
  hospital: '智能推荐相关医院',
  symptom: '智能推荐相关症状',
  med_lab_science: '智能推荐相关检验检查',
};

/** All entries of one card of the chat, which shows only the first of them. */
@Component({
  selector: 'pelkin-list-page',
  imports: [AppSharedModule],
  templateUrl: './pelkin-list.page.html',
  styles: `
    /* The longest of the titles still fits a small phone. */
    ion-title {
      padding-inline: 52px;
    }
    ion-label p {
      overflow: hidden;
      text-overflow: ellipsis;
      white-space: nowrap;
    }
    more-rows {
      --ahead: 300px;
    }
  `,
})
export class PelkinListPage implements OnInit {
  private readonly server = inject(PelkinBotServer);
  readonly entryPages = inject(EntryPages);

  /** The card's question and kind. */
  private readonly info = inject(AppNavController).getParams<'pelkin-bot/pelkin-list'>()!.info;

  readonly title = titles[this.info.type] ?? '';
  readonly entries = pagedList(
    ({ pageNum, pageSize }) =>
      this.server
        .getAnswer(this.info.q, this.info.type, pageNum, pageSize)
        .pipe(map((answer) => answer?.list?.[0]?.list)),
    { pageSize: 20 },
  );

  /** Only once: whoever comes back from an entry finds the list where they left it. */
  ngOnInit(): void {
    void this.entries.refresh();
  }
}

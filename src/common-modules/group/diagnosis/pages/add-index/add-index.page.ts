import { Component, Input, type OnInit, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { IonModalToken } from '@ionic/angular/ion-modal-token';
import { AppSharedModule } from '@shared/app-shared.module';
import {
  TemplateIndexTreeComponent,
  type TemplateNode,
} from '@shared/components/template-index-tree/template-index-tree.component';
import { templateTree } from '@shared/components/template-index-tree/template-tree';
import type { ConversationInquiry } from '@shared/conversation/conversation';
import { loaded } from '@shared/loading/loaded';
import { map } from 'rxjs';
import { type AdvisedReport, DAILY_RECORDS } from '../../advised-reports';
import { DiagnosisServer } from '../../diagnosis.server';

/** The lab reports that the doctor wants from the patient. A dialog that closes with `{ showList }`, or with nothing. */
@Component({
  selector: 'add-index-page',
  imports: [AppSharedModule, TemplateIndexTreeComponent],
  templateUrl: './add-index.page.html',
  styleUrl: './add-index.page.css',
})
export class AddIndexPage implements OnInit {
  readonly server = inject(DiagnosisServer);
  /** Missing where the page is opened by its address. */
  private readonly dialog = inject(IonModalToken, { optional: true });

  @Input() user?: ConversationInquiry;
  /** Those that are wanted already. */
  @Input() showIndexList: AdvisedReport[] = [];

  /** Ids as texts. */
  private readonly chosen = new Set<string>();
  filterId: Id[] = [];
  roots: TemplateNode[] = [];
  /** Decides between the tree and what was found; the latter follows every key. */
  searchText = '';
  private lastText = '';

  readonly nodes = loaded(() =>
    this.server
      .getNewReportTree({ userId: this.user!.patientUserId, reportType: 1, type: 0 })
      .pipe(map(({ data }) => this.grown(data?.tree ?? []))),
  );

  ngOnInit(): void {
    for (const { reportId } of this.showIndexList) this.chosen.add(String(reportId));
    if (this.user) void this.nodes.refresh();
  }

  search(text: string): void {
    if (text.trim()) this.lastText = text.toLowerCase();
  }

  get found(): TemplateNode[] {
    const { nodes, lastText } = this;
    const isFound = ({ level, parentId, reportName }: TemplateNode) =>
      Number(level) === 3 && Number(parentId) !== DAILY_RECORDS && reportName?.toLowerCase().includes(lastText);
    return (lastText && nodes.value?.filter(isFound)) || [];
  }

  toggle({ reportId }: TemplateNode): void {
    const id = String(reportId);
    if (!this.chosen.delete(id)) this.chosen.add(id);
    this.mark(this.nodes.value!);
  }

  cancel(): void {
    void this.dialog?.dismiss();
  }

  finish(): void {
    // Without the tree nothing can have been chosen, and nothing may be taken away.
    const nodes = this.nodes.value;
    const showList = nodes?.filter((node) => node.selected && !node.children?.length);
    void this.dialog?.dismiss(showList && { showList });
  }

  private grown(nodes: TemplateNode[]): TemplateNode[] {
    this.roots = templateTree(nodes);
    this.mark(nodes);
    return nodes;
  }

  private mark(nodes: TemplateNode[]): void {
    for (const node of nodes) node.selected = this.chosen.has(String(node.reportId));
    this.filterId = [...this.chosen];
  }
}

import { Component, type OnInit, inject } from '@angular/core';
import { AppEvents } from '@core/events/app-events';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { wayBack } from '@core/navigation/way-back';
import { ModalUtils } from '@core/overlays/modal-utils';
import { ToastUtils } from '@core/overlays/toast-utils';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { EnterSendsDirective } from '@shared/forms/enter-sends.directive';
import { loaded } from '@shared/loading/loaded';
import { firstValueFrom, map } from 'rxjs';
import { askToSave } from '../../ask-to-save';
import { TagsSelectListComponent } from '../../components/tags-select-list/tags-select-list.component';
import { type PatientTag, type TagNode, tagsToSet } from '../../tag';
import { TagServer } from '../../tag.server';

/** As many tags find room in a dialog. */
const mostInDialog = 10;

/** The tags that a doctor gives a patient: of the catalogue, and in their own words. */
@Component({
  selector: 'setting-tag-list-page',
  imports: [AppSharedModule, EnterSendsDirective],
  templateUrl: './setting-tag-list.page.html',
  styleUrl: './setting-tag-list.page.css',
})
export class SettingTagListPage implements OnInit {
  readonly events = inject(AppEvents);
  readonly server = inject(TagServer);
  readonly toastUtils = inject(ToastUtils);
  readonly appNavCtrl = inject(AppNavController);
  private readonly modalUtils = inject(ModalUtils);
  private readonly underLoading = underLoading();
  private readonly askToSave = askToSave();

  readonly patientUserId: Id;
  private readonly formerTags: readonly PatientTag[];
  /** What the patient has and keeps. A copy: the opener shows its own list again if nothing is saved. */
  patientTaglist: PatientTag[];
  /** Chosen from the catalogue. */
  addTagList: TagNode[] = [];
  /** Typed. */
  tagDetails: PatientTag[] = [];
  /** Of what the patient is to lose. */
  tagPatientUserIds: Id[] = [];
  /** In the field. */
  tagDetail = '';

  readonly items = loaded(() =>
    this.server.tagList('set').pipe(
      map(({ data }) => tagsToSet(data?.list ?? [])),
      map((tags) => (tags.length ? tags : null)),
    ),
  );
  /** The second row: the tags below this one. */
  opened?: TagNode;

  private typed = 0;

  constructor() {
    const params = this.appNavCtrl.getParams<'group/setting-tag-list'>()!;
    this.patientUserId = params.patientUserId;
    this.formerTags = params.patientTaglist ?? [];
    this.patientTaglist = [...this.formerTags];
    wayBack(() => this.navBack());
  }

  ngOnInit(): void {
    void this.items.refresh();
  }

  async openTop(tag: TagNode): Promise<void> {
    for (const other of this.items.value ?? []) other.active = other === tag;
    this.opened = undefined;
    await this.open(tag);
  }

  /** Shows the tags below one, or lets the doctor pick among them where at least one of them has none below itself. */
  async open(tag: TagNode): Promise<void> {
    const { children, tagName } = tag;
    if (!children?.some((child) => !child.children)) this.opened = children && tag;
    else if (children.length > mostInDialog) {
      const params = { items: children, title: tagName };
      const { result } = await this.appNavCtrl.push('group/tag-select-list', params);
      this.addTagList.push(...((await result) ?? []));
    } else await this.pick(children);
  }

  saveTag(): void {
    if (!this.tagDetail) return;
    this.tagDetails.push({ id: ++this.typed, tagName: this.tagDetail });
    this.tagDetail = '';
  }

  removeCurrent(tag: PatientTag): void {
    this.patientTaglist = this.patientTaglist.filter((other) => other !== tag);
    this.tagPatientUserIds.push(tag.tagUserId!);
  }

  removeChosen(tag: TagNode): void {
    this.addTagList = this.addTagList.filter(({ id }) => id !== tag.id);
    tag.checked = tag.selected = false;
  }

  removeTyped(tag: PatientTag): void {
    this.tagDetails = this.tagDetails.filter((other) => other !== tag);
  }

  async navBack(): Promise<void> {
    const isChanged = this.addTagList.length || this.tagDetails.length || this.tagPatientUserIds.length;
    if (isChanged) await this.askToSave({ leave: () => this.appNavCtrl.pop(), save: () => void this.saveContent() });
    else this.appNavCtrl.pop();
  }

  async saveContent(): Promise<void> {
    const save = () => this.sendChanges().finally(() => this.events.publish('member:tagList'));
    if (await this.underLoading(save)) this.appNavCtrl.pop();
  }

  private async pick(items: TagNode[]): Promise<void> {
    const picked = await this.modalUtils.openDialog<TagNode[] | false>(TagsSelectListComponent, { items });
    const ticked = items.filter(({ checked, selected }) => checked && !selected);
    for (const tag of ticked) tag[picked ? 'selected' : 'checked'] = !!picked;
    if (picked) this.addTagList.push(...ticked);
  }

  /** All at once. After a failure another try sends only what is left. */
  private async sendChanges(): Promise<true> {
    this.keepChosenAgain();
    const { server, patientUserId, addTagList, tagDetails, tagPatientUserIds } = this;
    const sent: Promise<unknown>[] = [];
    if (addTagList.length) {
      const added = server.addPatientTag(patientUserId, addTagList.map(({ id }) => id).join());
      sent.push(firstValueFrom(added).then(() => this.keep(addTagList.splice(0))));
    }
    if (tagDetails.length) {
      const added = server.addCustomizedPatientTag(patientUserId, tagDetails.map(({ tagName }) => tagName).join());
      sent.push(firstValueFrom(added).then(() => this.keep(tagDetails.splice(0))));
    }
    if (tagPatientUserIds.length) {
      const removed = server.delTag(tagPatientUserIds.join());
      sent.push(firstValueFrom(removed).then((refusal) => this.forgetRemoved(refusal)));
    }
    await Promise.allSettled(sent);
    await Promise.all(sent);
    return true;
  }

  /** The server adds no tag that the patient has. One that was removed and chosen again would be gone with its old tie. */
  private keepChosenAgain(): void {
    const isChosen = ({ tagId }: PatientTag) => this.addTagList.some(({ id }) => String(id) === String(tagId));
    const kept = this.formerTags.filter(isChosen).map(({ tagUserId }) => tagUserId);
    this.tagPatientUserIds = this.tagPatientUserIds.filter((id) => !kept.includes(id));
  }

  /** Another try would be refused as well. */
  private forgetRemoved(refusal?: string): void {
    this.tagPatientUserIds.length = 0;
    if (refusal) void this.toastUtils.showToast(refusal);
  }

  /** What has just been saved cannot be removed before it has been loaded again. */
  private keep(saved: PatientTag[]): void {
    this.patientTaglist.push(...saved.map(({ tagName }) => ({ tagName, systemTagFlag: true })));
  }
}

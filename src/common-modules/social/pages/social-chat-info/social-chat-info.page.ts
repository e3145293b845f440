import { SlicePipe } from '@angular/common';
import { Component, ViewChild, inject } from '@angular/core';
import { whenTold } from '@core/events/when-told';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import type { LastSent } from '@core/overlays/order-in-doubt';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { drawnRows } from '@shared/lists/drawn-rows';
import { NewestAtBottomDirective } from '@shared/lists/newest-at-bottom.directive';
import { loaded } from '@shared/loading/loaded';
import { from, tap } from 'rxjs';
import { ChatInputComponent } from '../../components/chat-input.component';
import { LetterType, type PersonalLetter } from '../../letter';
import { SocialServer } from '../../social.server';

/** The letters between the user and one other person. */
@Component({
  selector: 'social-chat-info-page',
  imports: [AppSharedModule, ChatInputComponent, NewestAtBottomDirective, SlicePipe],
  templateUrl: './social-chat-info.page.html',
  styleUrl: './social-chat-info.page.css',
})
export class SocialChatInfoPage implements ViewWillEnter {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly server = inject(SocialServer);
  private readonly lastSent: LastSent = { isOpen: false, follow: from };
  private readonly underLoading = underLoading(this.lastSent);

  /** The other person. */
  private readonly id: Id;
  readonly name: string;

  readonly items = loaded(() => this.server.list(this.id).pipe(tap(({ length }) => this.drawn.of(length))));
  /** From the newest on. */
  readonly drawn = drawnRows();
  /** In the field. */
  inputContent = '';
  isSending = false;

  @ViewChild(NewestAtBottomDirective) private readonly thread?: NewestAtBottomDirective;

  constructor() {
    const { id, name = '' } = this.appNavCtrl.getParams<{ id: Id; name?: string }>()!;
    this.id = id;
    this.name = name;
    whenTold('personalLetter:new', () => this.items.refresh());
  }

  ionViewWillEnter(): void {
    void this.items.refresh();
  }

  isToCircle({ letterType }: PersonalLetter): boolean {
    return Number(letterType) === LetterType.Circle;
  }

  isMine({ sender }: PersonalLetter): boolean {
    return String(sender) !== String(this.id);
  }

  showNewest(): void {
    this.thread?.showNewest();
  }

  async send(text: string): Promise<void> {
    const letter = { receiver: this.id, content: text.trim() };
    const known = new Set(this.items.value?.map(({ id }) => id));
    this.isSending = true;
    const sent = await this.underLoading(() => this.server.create(letter), { overlay: false, failure: '发送失败' });
    if (sent) this.takeAway(text);
    this.isSending = !sent;
    const isUpToDate = await this.items.refresh();
    this.isSending = false;
    if (sent) this.showNewest();
    if (sent || !isUpToDate) return;
    // What has come of a letter without an answer can be seen now.
    this.lastSent.isOpen = false;
    const isThere = this.items.value?.some(
      (other) => !known.has(other.id) && this.isMine(other) && other.content === letter.content,
    );
    if (isThere) this.takeAway(text);
  }

  openCircle({ circleId: socialCircleId }: PersonalLetter) {
    return this.appNavCtrl.push('social/social-info', { socialCircleId });
  }

  /** Out of the field, in which the user may have written on. */
  private takeAway(text: string): void {
    if (this.inputContent.startsWith(text)) this.inputContent = this.inputContent.slice(text.length);
  }
}

/*
 * Shows the letters exchanged with one person and sends new ones. The list loads on each entry and
 * whenever 'personalLetter:new' is told, and each load passes its length on to the rows to be
 * drawn. Sending compares the list before and after, so that a letter whose request failed can
 * still be recognised as stored.
 */
import { SlicePipe } from '@angular/common';
import { Component, ViewChild, inject } from '@angular/core';
import { whenTold } from '@core/events/when-told';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import type { ViewWillEnter } from '@ionic/angular';
import { AppSharedModule } from '@shared/app-shared.module';
import { drawnRows } from '@shared/lists/drawn-rows';
import { NewestAtBottomDirective } from '@shared/lists/newest-at-bottom.directive';
import { loaded } from '@shared/loading/loaded';
import { tap } from 'rxjs';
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
  private readonly underLoading = underLoading();

  /** The other person. */
  private readonly id: Id;
  readonly name: string;

  /**
   * The callback uses drawn, which is set only after this field, so it must not run before the
   * fields are complete.
   */
  readonly items = loaded(() => this.server.list(this.id).pipe(tap(({ length }) => this.drawn.of(length))));
  /** From the newest on. */
  readonly drawn = drawnRows();
  /** In the field. */
  inputContent = '';
  isSending = false;

  @ViewChild(NewestAtBottomDirective) private readonly thread?: NewestAtBottomDirective;

  constructor() {
    const { id, name = '' } = this.appNavCtrl.getParams<'social/social-chat-info'>()!;
    this.id = id;
    this.name = name;
    whenTold('personalLetter:new', () => this.items.refresh());
  }

  ionViewWillEnter(): void {
    void this.items.refresh();
  }

  isToCircle({ letterType }: PersonalLetter): boolean {
    // Converted first, so that '2' counts as a circle just as 2 does.
    return Number(letterType) === LetterType.Circle;
  }

  isMine({ sender }: PersonalLetter): boolean {
    // With two people in the thread, whatever the friend has not sent is the user's. Compared as
    // text, because 7 and '7' would otherwise differ and the friend's letters would show as the
    // user's.
    return String(sender) !== String(this.id);
  }

  showNewest(): void {
    this.thread?.showNewest();
  }

  async send(text: string): Promise<void> {
    // The server gets the trimmed text; the untrimmed one is kept for finding it again in the
    // field.
    const letter = { receiver: this.id, content: text.trim() };
    // Missing while the letters have not come: an older one may say the same.
    const known = this.items.value && new Set(this.items.value.map(({ id }) => id));
    // Were ids 1 and 2 known before and 3 has the same text from the user, then 3 is the letter
    // just sent. The same text under id 1 does not count.
    const isNew = (other: PersonalLetter) =>
      known && !known.has(other.id) && this.isMine(other) && other.content === letter.content;
    // Returns whether the list could be reloaded, not whether the letter was found in it. Only a
    // list that is up to date may empty the field.
    const look = async () => {
      const isUpToDate = await this.items.refresh();
      if (isUpToDate && this.items.value!.some(isNew)) this.takeAway(text);
      return isUpToDate;
    };
    this.isSending = true;
    const sent = await this.underLoading(() => this.server.create(letter), {
      overlay: false,
      isMinor: true,
      failure: '发送失败',
      look,
    });
    this.isSending = false;
    // The field is left alone here: where the letter did arrive, look() has already taken it out.
    if (!sent) return;
    this.takeAway(text);
    // Awaited before scrolling, so that the new letter can be in the list by then.
    await this.items.refresh();
    this.showNewest();
  }

  openCircle({ circleId: socialCircleId }: PersonalLetter) {
    return this.appNavCtrl.push('social/social-info', { socialCircleId });
  }

  /** Out of the field, in which the user may have written on. */
  private takeAway(text: string): void {
    // After sending '好的' with '好的，明天见' in the field, '，明天见' remains. If the beginning has been
    // changed meanwhile, nothing is removed.
    if (this.inputContent.startsWith(text)) this.inputContent = this.inputContent.slice(text.length);
  }
}

import { Directive, ViewChild, inject } from '@angular/core';
import type { ViewWillEnter } from '@ionic/angular';
import { IonContent } from '@ionic/angular/ion-content';
import type { PagedList } from '@shared/lists/paged-list';
import type { FollowUserItem } from '../../person';
import { SocialServer } from '../../social.server';

/** Somebody may begin to follow the user while the list is read. */
export const byPerson = { idOf: ({ userId }: FollowUserItem) => userId };

/** What the page of those whom the user follows, and the page of those who follow the user, have in common. */
@Directive()
export abstract class FollowLists implements ViewWillEnter {
  protected readonly server = inject(SocialServer);

  abstract readonly heading: string;
  abstract readonly empty: string;
  abstract readonly lists: Record<'doctor' | 'patient', PagedList<FollowUserItem>>;
  /** Whose list shows. */
  roleType: 'doctor' | 'patient' = 'doctor';

  @ViewChild(IonContent) private readonly content!: IonContent;

  ionViewWillEnter(): void {
    void this.lists[this.roleType].refresh();
  }

  /** Another list, or the same one with another person in it. */
  showFromTop(): void {
    void this.content.scrollToTop();
    void this.lists[this.roleType].refresh();
  }
}

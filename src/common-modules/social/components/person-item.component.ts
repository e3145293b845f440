import { Component, EventEmitter, Input, Output, inject } from '@angular/core';
import type { Id } from '@core/http/server-reply';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { AppSharedModule } from '@shared/app-shared.module';
import { openPerson } from '../open-person';
import { SocialUser } from '../social-user';

/**
 * Somebody in a list, to follow and to write to; a tap opens the person's page. What else the page shows of the person
 * stands inside, and its further buttons in `slot="actions"`.
 */
@Component({
  selector: 'person-item',
  imports: [AppSharedModule],
  template: `
    <ion-item button detail="false" (click)="openPerson(userId)">
      <ion-avatar slot="start"><img [src]="faceUrl" [fallback]="fallback" alt="" /></ion-avatar>
      <ion-label>
        <h3>
          @if (position) {
            <span class="badge">{{ position }}</span>
          }
          {{ name }}
        </h3>
        <ng-content />
        @if (!socialUser.is(userId)) {
          <div (click)="$event.stopPropagation()">
            <ion-button fill="outline" [color]="follows ? 'medium' : undefined" (click)="follow.emit()">
              {{ follows ? followsText : '关注' }}
            </ion-button>
            <ion-button fill="outline" (click)="write()">私信</ion-button>
            <ng-content select="[slot=actions]" />
          </div>
        }
      </ion-label>
    </ion-item>
  `,
  styles: `
    ion-avatar {
      align-self: flex-start;
    }
    div {
      display: flex;
      flex-wrap: wrap;
      /* Their touch areas reach beyond them. */
      gap: 8px 6px;
      /* Beside the buttons, a tap opens the person. */
      width: fit-content;
      margin: 8px 0 4px;
    }
    ion-button {
      min-width: 60px;
      margin: 0;
    }
  `,
})
export class PersonItemComponent {
  private readonly appNavCtrl = inject(AppNavController);
  readonly socialUser = inject(SocialUser);
  readonly openPerson = openPerson();

  @Input({ required: true }) userId!: Id;
  @Input({ required: true }) name!: string;
  @Input() faceUrl?: string;
  @Input() fallback = 'assets/imgs/userFace.png';
  /** A doctor's title. */
  @Input() position?: string;
  /** The user follows the person. */
  @Input() follows = false;
  /** On the button that ends it. */
  @Input() followsText = '已关注';
  /** The button was tapped. */
  @Output() readonly follow = new EventEmitter<void>();

  write() {
    return this.appNavCtrl.push('social/social-chat-info', { id: this.userId, name: this.name });
  }
}

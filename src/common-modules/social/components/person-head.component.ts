/*
 * Shows the picture, name and, except for patients, the title, department and hospital of a
 * person. Everything comes from the two inputs, and `kind` alone picks the variant. With 'patient'
 * there is the user picture as fallback and no workplace; with 'doctor' there are the workplace
 * and a badge; without a kind, the workplace and the doctor's fallback picture, but no badge.
 */
import { Component, Input } from '@angular/core';
import { PictureFallbackDirective } from '@shared/pictures/picture-fallback.directive';
import type { SocialUserDetail } from '../person';

/** Who somebody is, at the top of the person's page. */
@Component({
  selector: 'person-head',
  imports: [PictureFallbackDirective],
  template: `
    <img
      [src]="person.userFaceUrl"
      [fallback]="kind === 'patient' ? 'assets/imgs/userFace.png' : 'assets/imgs/doctorFace.png'"
      alt=""
    />
    <div>
      <h2>
        {{ person.username }}
        @if (kind === 'doctor') {
          <span class="badge">医生</span>
        }
      </h2>
      @if (kind !== 'patient') {
        <p class="muted">{{ person.position }} {{ person.department }}</p>
        <p class="muted">{{ person.hospital }}</p>
      }
    </div>
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--gap);
      align-items: center;
    }
    div {
      min-width: 0;
    }
    img {
      flex: none;
      width: 64px;
      height: 64px;
      border-radius: 50%;
      object-fit: cover;
    }
    h2 {
      margin: 0;
      font-size: var(--text-large);
      font-weight: 600;
      overflow-wrap: anywhere;
    }
    p {
      margin: 0;
    }
  `,
})
export class PersonHeadComponent {
  /**
   * The template reads its fields without a check, so the parent must not render this component
   * before the record is there.
   */
  @Input({ required: true }) person!: SocialUserDetail;
  /** As whom the person is shown: a `UserRoleType`. */
  @Input() kind?: string;
}

/*
 * Shows a grid of doctors under a heading that doubles as the button for other suggestions. It
 * neither loads nor navigates: both kinds of tap leave through one output, and the parent answers
 * by opening a doctor or by passing new `items`. With an empty list nothing is rendered, not even
 * the heading.
 */
import { Component, EventEmitter, Input, Output } from '@angular/core';
import refresh from '@icons/refresh.svg';
import { AppSharedModule } from '@shared/app-shared.module';
import type { PopularDoctor } from '../person';

/**
 * A union told apart by `handleName`: once a listener has checked for 'ItemSelected', TypeScript
 * knows that `params` is a doctor. The other case declares `params` as optional and undefined, so
 * that it can be read before the check as well.
 */
export type PopularDoctorTap =
  | { handleName: 'ItemSelected'; params: PopularDoctor }
  /** "换一批" */
  | { handleName: 'SocialSelected'; params?: undefined };

/** Doctors to discover. The page shows others, and opens them. */
@Component({
  selector: 'popular-doctor-component',
  imports: [AppSharedModule],
  template: `
    @if (items.length) {
      <h2 class="section-title">
        <button type="button" (click)="childEvent.emit({ handleName: 'SocialSelected' })">
          热门医生 <span><ion-icon [icon]="refresh" aria-hidden="true" /> 换一批</span>
        </button>
      </h2>
      <div class="doctors">
        @for (doctor of items; track doctor.userId) {
          <button type="button" (click)="childEvent.emit({ handleName: 'ItemSelected', params: doctor })">
            <img class="ground" src="assets/imgs/social/find-bg.png" alt="" />
            <img [src]="doctor.userFaceUrl" fallback="assets/imgs/doctorFace.png" alt="" />
            <strong>{{ doctor.userName }}</strong>
            <span>{{ doctor.department }} {{ doctor.position }}</span>
            <span class="muted">{{ doctor.hospital }}</span>
          </button>
        }
      </div>
    }
  `,
  styles: `
    .doctors {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(8rem, 1fr));
      gap: 12px;
      margin: 0 var(--gap);
    }
    .doctors > button {
      position: relative;
      display: flex;
      flex-direction: column;
      align-items: center;
      padding: var(--gap) 10px;
      border-radius: var(--radius);
      background: var(--surface);
      font-size: var(--text-small);
      line-height: 1.45;
      text-wrap: balance;
      overflow-wrap: anywhere;
    }
    .ground {
      position: absolute;
      inset: 0 0 auto;
      width: 100%;
      height: 64px;
      border-radius: var(--radius) var(--radius) 0 0;
    }
    img:not(.ground) {
      position: relative;
      width: 64px;
      height: 64px;
      margin-bottom: var(--gap-small);
      border: 3px solid var(--surface);
      border-radius: 50%;
      object-fit: cover;
    }
    strong {
      font-size: 1rem;
    }
  `,
})
export class PopularDoctorComponent {
  /**
   * Starts empty, so the section stays hidden until the parent has doctors to show. They are
   * tracked by `userId`, which must therefore be unique within the list.
   */
  @Input() items: readonly PopularDoctor[] = [];
  @Output() readonly childEvent = new EventEmitter<PopularDoctorTap>();

  /**
   * Templates reach only members of the class, so the imported icon has to be kept in a field.
   */
  readonly refresh = refresh;
}

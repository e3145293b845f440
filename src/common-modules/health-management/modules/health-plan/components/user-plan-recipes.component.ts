/*
 * Draws a heading and, below it, a picture with three lines of text for each dish, in the order
 * given; it loads and changes nothing itself.
 */
import { Component, Input } from '@angular/core';
import type { PlanRecipe } from '@shared/health-plan/health-plan';
import { PictureFallbackDirective } from '@shared/pictures/picture-fallback.directive';

/** The dishes of one meal. */
@Component({
  selector: 'user-plan-recipes-component',
  imports: [PictureFallbackDirective],
  template: `
    @if (items?.length) {
      <h3>{{ meal }}</h3>
    }
    @for (recipe of items; track $index) {
      <img [src]="recipe.imageUrl" fallback="assets/imgs/health-management/plan-1.png" alt="" />
      <p>简介：{{ recipe.appraise }}</p>
      <p>用料：{{ recipe.foodNames }}</p>
      <p>做法：{{ recipe.content }}</p>
    }
  `,
  styles: `
    :host {
      display: block;
    }
    img {
      display: block;
      width: 100%;
      aspect-ratio: 2;
      margin-bottom: 8px;
      border-radius: var(--radius-small);
      object-fit: cover;
    }
    h3 {
      margin: var(--gap) 0 8px;
      font-size: 1rem;
      font-weight: 600;
    }
    p {
      margin: 4px 0;
    }
  `,
})
export class UserPlanRecipesComponent {
  @Input() meal = '';
  /**
   * Null, undefined and an empty list draw nothing, not even the heading. Rows are tracked by
   * position, so a dish that occurs twice is drawn twice.
   */
  @Input() items?: readonly PlanRecipe[] | null;
}

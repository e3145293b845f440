/*
 * Collects a name, a picture and tags for a new circle and sends them to the server. The tags are
 * loaded first, and the locked one is ticked as part of that load. On create() the name is
 * checked, the ticks are turned into ids, and the success page opens once the request has gone
 * through.
 */
import { Component, type OnInit, inject } from '@angular/core';
import { BuildPlatform, ENVIRONMENT } from '@core/environment/environment';
import { AppNavController } from '@core/navigation/app-nav-controller';
import { underLoading } from '@core/overlays/under-loading';
import { AppSharedModule } from '@shared/app-shared.module';
import { FormChecks } from '@shared/forms/form-checks';
import { loaded } from '@shared/loading/loaded';
import { ImagePickerDirective } from '@shared/pictures/image-picker.directive';
import { tap } from 'rxjs';
import type { CircleTag } from '../../circle';
import { SocialServer } from '../../social.server';

/** Every circle that a doctor opens is of this kind. */
const OWN = '自建';

/** Applies for a new circle. */
@Component({
  selector: 'social-create-circle-page',
  imports: [AppSharedModule, ImagePickerDirective],
  templateUrl: './social-create-circle.page.html',
  styleUrl: './social-create-circle.page.css',
})
export class SocialCreateCirclePage implements OnInit {
  private readonly appNavCtrl = inject(AppNavController);
  private readonly formChecks = inject(FormChecks);
  private readonly server = inject(SocialServer);
  private readonly underLoading = underLoading();

  readonly isWechat = inject(ENVIRONMENT).platform.buildTarget === BuildPlatform.Wechat;
  readonly socialCircle = { name: '', imgUrl: '' };
  /**
   * Ticking happens in the stream, so the locked tag is in the set by the time the loaded tags are
   * handed on.
   */
  readonly tags = loaded(() =>
    this.server.tagDict().pipe(tap((tags) => tags.filter(isLocked).forEach((tag) => this.ticked.add(tag)))),
  );
  /**
   * Holds the tag objects themselves, so a tag counts as ticked by identity and not by an equal
   * id.
   */
  readonly ticked = new Set<CircleTag>();
  readonly isLocked = isLocked;

  ngOnInit(): void {
    void this.tags.refresh();
  }

  toggle(tag: CircleTag): void {
    // Set.delete answers false for a tag that wasn't there, and that tag is then added: one tap
    // ticks, the next unticks. A locked tag is left alone.
    if (!isLocked(tag) && !this.ticked.delete(tag)) this.ticked.add(tag);
  }

  async create(): Promise<void> {
    const { name, imgUrl } = this.socialCircle;
    if (!this.formChecks.pass([[name, '请输入交流圈的名字']])) return;
    // Ids go out in the order of the loaded tags, whatever the order of ticking.
    const tagIds = (this.tags.value ?? []).filter((tag) => this.ticked.has(tag)).map(({ id }) => id);
    const apply = () => this.server.editCircle({ name, imgUrl }, tagIds);
    if (await this.underLoading(apply, { failure: '提交失败' })) {
      await this.appNavCtrl.push('social/social-create-circle-success');
    }
  }
}

function isLocked({ name }: CircleTag): boolean {
  return name === OWN;
}

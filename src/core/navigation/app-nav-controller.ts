import { Location } from '@angular/common';
import { Injectable, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';

/** Opens and closes pages by address, with parameters and results. */
@Injectable({ providedIn: 'root' })
export class AppNavController {
  private readonly location = inject(Location);
  private readonly navController = inject(NavController);
  private readonly entries: { url: string; params?: unknown; done?: (value: unknown) => void }[] = [{ url: '' }];

  async push(url: string, params?: unknown): Promise<{ result: Promise<unknown> }> {
    const result = new Promise((done) => this.entries.push({ url: `/${url}`, params, done }));
    await this.navController.navigateForward(`/${url}`);
    return { result };
  }

  startModule(url: string, params?: unknown) {
    return this.push(url, params);
  }

  async replace(url: string, params?: unknown): Promise<{ result: Promise<unknown> }> {
    this.entries.pop();
    const result = new Promise((done) => this.entries.push({ url: `/${url}`, params, done }));
    await this.navController.navigateRoot(`/${url}`, { animated: false });
    return { result };
  }

  pop(value?: unknown): void {
    void this.navController.pop();
    this.entries.pop()?.done?.(value);
  }

  getParams<T>(): T | undefined {
    return this.entries.at(-1)?.params as T | undefined;
  }

  getCurrentUrlSegments(): string {
    return this.location.path().split('?')[0];
  }
}

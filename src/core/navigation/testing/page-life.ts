import { Component } from '@angular/core';
import { type ComponentFixture, TestBed } from '@angular/core/testing';

type Page = Pick<ComponentFixture<unknown>, 'componentInstance' | 'nativeElement'>;

/** Brings a page to the screen: its life-cycle methods run, as the screen framework has them run, and have ended. */
export async function enterPage(page: Page): Promise<void> {
  await tell(page, 'ionViewWillEnter');
  await tell(page, 'ionViewDidEnter');
}

/** Has another page take this one's place, or closes the dialog. */
export async function leavePage(page: Page): Promise<void> {
  await tell(page, 'ionViewWillLeave');
  await tell(page, 'ionViewDidLeave');
}

/** A page that has nothing but what is set up in it: `pageWith(() => untilClosed())`. */
export function pageWith<T>(setUp: () => T): ComponentFixture<{ has: T }> {
  @Component({ template: '' })
  class AnyPage {
    readonly has = setUp();
  }
  return TestBed.createComponent(AnyPage);
}

async function tell({ componentInstance, nativeElement }: Page, event: string) {
  (nativeElement as Element).dispatchEvent(new CustomEvent(event));
  await (componentInstance as Record<string, (() => unknown) | undefined>)[event]?.();
}

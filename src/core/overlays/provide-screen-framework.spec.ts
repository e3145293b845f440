import { NgZone } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { AlertController } from '@ionic/angular/alert-controller';
import { provideScreenFramework } from './provide-screen-framework';

it('lets the pages see what the buttons of an alert do', async () => {
  TestBed.configureTestingModule({ providers: [provideScreenFramework({})] });
  const isSeen = new Promise<boolean>((resolve) => {
    const handler = () => resolve(NgZone.isInAngularZone());
    void TestBed.inject(AlertController)
      .create({ buttons: [{ text: '确定', handler }] })
      .then((alert) => alert.querySelector('button')!.click());
  });
  expect(await isSeen).toBe(true);
});

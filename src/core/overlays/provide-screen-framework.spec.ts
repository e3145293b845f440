/*
 * Checks that work passed to the framework's `_zoneGate` runs inside Angular's zone.
 */
import { NgZone } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import type { Config } from '@ionic/core';
import { provideScreenFramework } from './provide-screen-framework';

it('has the framework run the buttons of alerts where the pages see what they do', () => {
  TestBed.configureTestingModule({ providers: [provideScreenFramework({})] });
  // The first injection builds the test module and so runs the app initializer.
  TestBed.inject(NgZone);
  const { config } = (window as unknown as { Ionic: { config: Config } }).Ionic;
  expect(config.get('_zoneGate')(() => NgZone.isInAngularZone())).toBe(true);
});

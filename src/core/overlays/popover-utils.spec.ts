/*
 * Checks that `openPopover` passes on the value a popover closes with, and that neither a failed
 * nor a finished opening blocks the next one.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { PopoverController } from './popover-controller';
import { PopoverUtils } from './popover-utils';

@Component({ template: '' })
class MenuComponent {}

it('opens one popover for two quick taps, and another once it covers the page', async () => {
  const popover = { present: async () => undefined, onDidDismiss: async () => ({ data: 4 }) };
  const create = vi.fn().mockRejectedValueOnce(new Error()).mockResolvedValue(popover);
  TestBed.configureTestingModule({ providers: [{ provide: PopoverController, useValue: { create } }] });
  const popoverUtils = TestBed.inject(PopoverUtils);

  // The failure reaches the caller, and the component is free again: otherwise the first of the
  // two taps below would give undefined instead of 4.
  await expect(popoverUtils.openPopover(MenuComponent)).rejects.toThrow();
  const taps = [popoverUtils.openPopover(MenuComponent), popoverUtils.openPopover(MenuComponent)];
  expect(await Promise.all(taps)).toEqual([4, undefined]);
  expect(await popoverUtils.openPopover(MenuComponent)).toBe(4);
});

/*
 * Puts the picture list into a page with a two-way binding and a limit of 3, then adds through the
 * picker's output and removes through the marks on the pictures. After each step `see` renders and
 * gives the page's list, the number of images and whether the picker is still offered.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { ModalController } from '@core/overlays/modal-controller';
import { ImagePickerDirective, type UploadedPictures } from './image-picker.directive';
import { PicturesToSendComponent } from './pictures-to-send.component';

@Component({
  imports: [PicturesToSendComponent],
  template: '<pictures-to-send [limit]="3" [(pictures)]="pictures" />',
})
class HostComponent {
  pictures?: string[] = ['a', 'b'];
}

it('adds and removes pictures up to the limit, each time in another list', () => {
  TestBed.configureTestingModule({ providers: [{ provide: ModalController, useValue: {} }] });
  const fixture = TestBed.createComponent(HostComponent);
  const host = fixture.componentInstance;
  const stored = host.pictures!;
  const element: HTMLElement = fixture.nativeElement;
  const see = () => {
    fixture.detectChanges();
    return [host.pictures, element.querySelectorAll('img').length, !!element.querySelector('[appImagePicker]')];
  };
  const upload = (...addresses: UploadedPictures) =>
    fixture.debugElement
      .query(By.directive(ImagePickerDirective))
      .injector.get(ImagePickerDirective)
      .uploadFinish.emit(addresses);

  expect(see()).toEqual([['a', 'b'], 2, true]);
  // Two and two make four, but the list is cut at 3: "d" is dropped and the picker goes.
  upload('c', 'd');
  expect(see()).toEqual([['a', 'b', 'c'], 3, false]);
  element.querySelectorAll<HTMLElement>('.remove')[1].click();
  expect(see()).toEqual([['a', 'c'], 2, true]);
  host.pictures = undefined;
  fixture.changeDetectorRef.markForCheck();
  expect(see()).toEqual([undefined, 0, true]);
  // The component works on a copy, so the array that the page first passed still has its two
  // entries.
  expect(stored).toEqual(['a', 'b']);
});

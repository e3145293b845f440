/*
 * Renders the viewer with three pictures, turns on the remove buttons and clicks the second one.
 * The click must shorten the very array that was passed in and must not bubble into opening the
 * picture.
 */
import { TestBed } from '@angular/core/testing';
import { ModalController } from '@core/overlays/modal-controller';
import { PictureViewerComponent } from './picture-viewer.component';

it("takes a removed picture out of the page's own list, without opening it", () => {
  TestBed.configureTestingModule({ providers: [{ provide: ModalController, useValue: {} }] });
  const fixture = TestBed.createComponent(PictureViewerComponent);
  const viewer = fixture.componentInstance;
  const srcList = (viewer.srcList = ['a', 'b', 'c']);
  const open = vi.spyOn(viewer, 'openViewer');
  const told: [number, number][] = [];
  // Records the list's length at the moment of the event: 3 proves that listeners are told before
  // the splice, while position 1 still points at 'b'.
  viewer.itemRemoveHandler.subscribe((position) => told.push([position, srcList.length]));
  fixture.detectChanges();
  expect(fixture.nativeElement.querySelector('.remove')).toBeNull();
  viewer.showRemoveButton = true;
  fixture.changeDetectorRef.markForCheck();
  fixture.detectChanges();
  fixture.nativeElement.querySelectorAll('.remove')[1].click();
  fixture.detectChanges();
  expect([told, srcList, fixture.nativeElement.querySelectorAll('img').length]).toEqual([[[1, 3]], ['a', 'c'], 2]);
  expect(open).not.toHaveBeenCalled();
});

import { type AfterViewInit, Component, ElementRef, NgZone, ViewChild, inject } from '@angular/core';

/** Points of the surface for each unit, so that a stroke is as sharp as the text around it on any phone. */
const SHARPNESS = 2;
const STROKE_WIDTH = 2;

/** A pad to sign on with a finger. It fills the box that the page gives it. */
@Component({
  selector: 'handwriting-canvas-component',
  template: `<canvas #surface role="img" aria-label="签名区域"></canvas>`,
  styles: `
    :host,
    canvas {
      display: block;
      box-sizing: border-box;
      width: 100%;
      height: 100%;
    }
    canvas {
      border: 1px solid var(--line);
      touch-action: none;
    }
  `,
})
export class HandwritingCanvasComponent implements AfterViewInit {
  readonly canvasWidth = 600;
  readonly canvasHeight = 300;

  @ViewChild('surface', { static: true }) private readonly surface!: ElementRef<HTMLCanvasElement>;
  private readonly zone = inject(NgZone);
  private lastTouchPos = { x: 0, y: 0 };

  private get context(): CanvasRenderingContext2D | null {
    return this.surface.nativeElement.getContext('2d');
  }

  ngAfterViewInit(): void {
    const canvas = this.surface.nativeElement;
    canvas.width = this.canvasWidth * SHARPNESS;
    canvas.height = this.canvasHeight * SHARPNESS;
    this.context?.scale(SHARPNESS, SHARPNESS);
    // Nothing else on the screen follows a stroke, and neither the page nor a swipe back may take the finger.
    const follow = (name: 'touchstart' | 'touchmove', act: (touch: Touch) => void) =>
      canvas.addEventListener(
        name,
        (event) => {
          event.preventDefault();
          event.stopPropagation();
          act(event.touches[0]!);
        },
        { passive: false },
      );
    this.zone.runOutsideAngular(() => {
      follow('touchstart', (touch) => (this.lastTouchPos = this.positionOf(touch)));
      follow('touchmove', (touch) => this.drawTo(this.positionOf(touch)));
    });
  }

  resetCanvas(): void {
    this.context?.clearRect(0, 0, this.canvasWidth, this.canvasHeight);
  }

  private drawTo(position: { x: number; y: number }): void {
    const { context } = this;
    if (!context) return;
    context.lineWidth = STROKE_WIDTH;
    context.lineCap = 'round';
    context.beginPath();
    context.moveTo(this.lastTouchPos.x, this.lastTouchPos.y);
    context.lineTo(position.x, position.y);
    context.stroke();
    this.lastTouchPos = position;
  }

  /** The pad may be shown in any size and shape. */
  private positionOf({ clientX, clientY }: Touch) {
    const { left, top, width, height } = this.surface.nativeElement.getBoundingClientRect();
    return {
      x: ((clientX - left) * this.canvasWidth) / width,
      y: ((clientY - top) * this.canvasHeight) / height,
    };
  }
}

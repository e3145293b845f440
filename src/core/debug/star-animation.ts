/**
 * Draws a few stars that move, grow and turn on a canvas laid over the page. A timer draws one
 * frame after another, and each star's place, size and angle is worked out from the frame number
 * alone, so the counter is the only state that changes. Timer and canvas belong to one call and
 * end together.
 */
interface StarColours {
  stroke: string;
  fill: string;
}

const cvsWidth = 500;
const cvsHeight = 300;
const lastFrame = 150;
const frameTime = 20;

/** Where each star starts, how far it moves in a frame, and how far it grows, a pixel a frame. */
const starDefs = [
  { x: 100, y: 25, dx: 4.2, dy: 3.6, radius: 15 },
  { x: 50, y: 50, dx: -3.8, dy: 2.9, radius: 10 },
  { x: 150, y: 75, dx: 3.6, dy: 4.4, radius: 15 },
  { x: 250, y: 100, dx: 2.3, dy: 2.8, radius: 15 },
  { x: 150, y: 50, dx: -0.6, dy: 2.9, radius: 10 },
];

/** Five stars fly over the page for three seconds and take their canvas with them. */
export function animateStars({ stroke, fill }: StarColours): void {
  const canvas = document.createElement('canvas');
  canvas.width = cvsWidth;
  canvas.height = cvsHeight;
  canvas.style.cssText = 'position: absolute; top: 0; left: 0; z-index: 99999; pointer-events: none;';
  document.body.appendChild(canvas);
  const context = canvas.getContext('2d');
  if (!context) return canvas.remove();
  context.lineWidth = 2;
  context.strokeStyle = stroke;
  context.fillStyle = fill;

  let frame = 0;
  const timer = setInterval(() => {
    drawFrame(context, frame);
    // Frames 0 to 150 are drawn, 151 in all, which at 20 ms each takes about 3 seconds.
    if (++frame <= lastFrame) return;
    clearInterval(timer);
    canvas.remove();
  }, frameTime);
}

function drawFrame(context: CanvasRenderingContext2D, frame: number): void {
  context.clearRect(0, 0, cvsWidth, cvsHeight);
  const rotation = 0.2 * Math.PI + 0.05 * Math.PI * frame;
  for (const { x, y, dx, dy, radius } of starDefs) {
    // The frame number serves as the size until the star is full grown: radius 15 gives 7 at frame
    // 7, and 15 from frame 15 on.
    drawStar(context, x + dx * frame, y + dy * frame, Math.min(frame, radius), rotation);
  }
}

function drawStar(context: CanvasRenderingContext2D, x: number, y: number, radius: number, rotation: number): void {
  // Turns are in units of pi, so tips 0.4 apart stand 72 degrees apart, with an inner corner
  // halfway between. Tip 5 lands on the starting point.
  const point = (turn: number, distance: number): [number, number] => {
    const angle = rotation + turn * Math.PI;
    return [x + distance * Math.sin(angle), y + distance * Math.cos(angle)];
  };
  context.beginPath();
  context.moveTo(...point(0, radius));
  for (let tip = 1; tip <= 5; tip++) {
    context.lineTo(...point(0.4 * tip - 0.2, radius / 2.1));
    context.lineTo(...point(0.4 * tip, radius));
  }
  context.closePath();
  context.stroke();
  context.fill();
}

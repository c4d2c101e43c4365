/*
 * Builds a canvas game as one HTML document. The picture, markup and script are strings made once
 * when the module loads, and each call wraps them in the shared page. In the browser, every frame
 * measures the window, moves player and ball, and draws them. A tap or the space bar turns
 * 'waiting' into 'playing', and a lost ball leads back to 'waiting' or, after the last one, to
 * 'over', when the score is posted to the app.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { html } from './page';

/**
 * Encoding is needed because a bare # in the SVG, as in colours, would end the data URL. The file
 * is read synchronously on import, so a missing picture fails at startup, not on the first
 * request.
 */
const player = `data:image/svg+xml,${encodeURIComponent(readFileSync(join(__dirname, 'player.svg'), 'utf8'))}`;

/**
 * The script finds the canvas by its tag and the texts by their ids, so these must stay in step
 * with it. `lives` starts empty because the first frame fills it. `word` lies over the canvas and
 * ignores the pointer, so taps on it still reach the canvas and serve the ball.
 */
const body = `
<style>
  body { padding: 0; overflow: hidden; background: linear-gradient(#3b1fa0, #1d1763 45%, #0e1527 78%) fixed; }
  canvas { display: block; touch-action: none; user-select: none; }
  #score { position: fixed; inset: 72px 0 auto; text-align: center; font: 700 72px/1 Zorvani; opacity: .9; }
  #lives { position: fixed; inset: 32px 0 auto; text-align: center; font-size: 22px; letter-spacing: 4px; color: #f96e6e; }
  #word { position: fixed; inset: 38% 24px auto; text-align: center; font: 700 24px/1.4 Zorvani; pointer-events: none; }
</style>
<canvas></canvas>
<div id="lives"></div>
<div id="score">0</div>
<div id="word">Tap to kick off</div>`;

/**
 * `gameLife` is a `var` to be a property of `window`, where outside scripts can set it. Resizing a
 * canvas resets its transform, so `measure` sets the scale again. Only falling balls can be hit,
 * and a hit turns the ball upwards, so it counts once. Its speed comes from the height to reach:
 * in a window 800 pixels high the head is at 530, and the ball rises about 308 to 440 pixels,
 * starting with at most 938 per second. A frame counts for at most 0.05 seconds, and the speed-up
 * ends at 64 points.
 */
const script = `
var gameLife = 1;
const canvas = document.querySelector('canvas');
const pen = canvas.getContext('2d');
const show = (id, text) => { document.getElementById(id).textContent = text; };
const picture = new Image();
picture.src = ${JSON.stringify(player)};

let width = 0, height = 0, x, wanted;
/** Runs in each frame: a hidden page has no size, and may get no event when it is shown. */
function measure() {
  if (innerWidth === width && innerHeight === height) return;
  const fine = devicePixelRatio;
  [width, height] = [innerWidth, innerHeight];
  Object.assign(canvas, { width: width * fine, height: height * fine });
  Object.assign(canvas.style, { width: width + 'px', height: height + 'px' });
  pen.setTransform(fine, 0, 0, fine, 0, 0);
  x = wanted = width / 2;
}

// Lengths in pixels, times in seconds. The app shows text over the lowest 130 pixels.
const size = 1.2, head = 20, radius = 15, gravity = 1000;
const headY = () => height - 270;
let step = 'waiting', score = 0, lost = 0, ball, tilt = 0, way = 0;

function serve() {
  ball = { x: width * (0.3 + 0.4 * Math.random()), y: 60, dx: 0, dy: 0 };
  step = 'playing';
  show('word', '');
}
function move(seconds) {
  const pushed = x + (tilt * 26 + way * 520) * seconds;
  if (tilt || way) wanted = pushed;
  else x += Math.sign(wanted - x) * Math.min(Math.abs(wanted - x), 1600 * seconds);
  if (tilt || way) x = pushed;
  x = Math.min(width - 30, Math.max(30, x));
  if (step !== 'playing') return;

  ball.dy += gravity * seconds;
  ball.x += ball.dx * seconds;
  ball.y += ball.dy * seconds;
  if (ball.x < radius || ball.x > width - radius) {
    ball.x = Math.min(width - radius, Math.max(radius, ball.x));
    ball.dx = -ball.dx;
  }
  const aside = ball.x - x, above = headY() - ball.y;
  // A bit larger than the head, so that close balls count as hits.
  if (ball.dy > 0 && Math.abs(aside) < head + radius + 8 && above < head + radius && above > -head) {
    score += 1;
    show('score', score);
    ball.dy = -Math.sqrt(2 * gravity * (headY() - 90) * (0.7 + 0.3 * Math.random()));
    ball.dx = aside * 5 + (Math.random() - 0.5) * Math.min(60 + score * 8, 400);
  }
  if (ball.y > height + radius) lose();
}
function lose() {
  lost += 1;
  step = 'waiting';
  if (lost < gameLife) return show('word', 'Tap for the next ball');
  step = 'over';
  show('word', 'Full time!');
  (window.ReactNativeWebView ?? parent).postMessage(String(score), '*');
}
function draw() {
  pen.clearRect(0, 0, width, height);
  pen.drawImage(picture, x - 58 * size, headY() - 40 * size, 118 * size, 148 * size);
  if (step !== 'playing') return;
  pen.save();
  pen.translate(ball.x, ball.y);
  pen.rotate(ball.x / radius);
  pen.fillStyle = '#fff';
  pen.beginPath();
  pen.arc(0, 0, radius, 0, 7);
  pen.fill();
  pen.fillStyle = '#1e243c';
  for (let at = 0; at < 6; at += 1) {
    pen.beginPath();
    pen.arc(at && 11 * Math.cos(at * 1.257), at && 11 * Math.sin(at * 1.257), at ? 3 : 5, 0, 7);
    pen.fill();
  }
  pen.restore();
}
let last = performance.now();
requestAnimationFrame(function frame(now) {
  measure();
  // The game gets faster with the score, and pauses while the page is hidden.
  move(Math.min((now - last) / 1000, 0.05) * Math.min(1 + score / 80, 1.8));
  last = now;
  draw();
  show('lives', '♥'.repeat(Math.max(gameLife - lost, 0)));
  requestAnimationFrame(frame);
});

const follow = ({ clientX }) => { [wanted, tilt] = [clientX, 0]; };
canvas.addEventListener('pointermove', follow);
canvas.addEventListener('pointerdown', (event) => {
  follow(event);
  if (step === 'waiting') serve();
});
addEventListener('deviceorientation', ({ gamma }) => { tilt = Math.abs(gamma) > 2 ? gamma : 0; });
const ways = { ArrowLeft: -1, ArrowRight: 1 };
addEventListener('keydown', ({ key }) => {
  way = ways[key] ?? way;
  if (key === ' ' && step === 'waiting') serve();
});
addEventListener('keyup', ({ key }) => { if (ways[key]) way = 0; });
`;

/**
 * The daily game: users head the ball by tilting the phone, by touch or with the arrow keys. The
 * app sets `gameLife`, the number of balls, and receives the score after the last one.
 */
export const headBall = (): string => html('Head Ball', body, script);

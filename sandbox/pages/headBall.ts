import { page } from './page';

/**
 * The daily game: keep the ball in the air, by tilting the phone, by touch or with the arrow keys.
 * The app sets `gameLife`, the number of balls, and is sent the score when the last one is lost.
 */
export const headBall = (): string =>
  page(
    'Head Ball',
    '<p id="score">0</p><canvas id="field" width="320" height="440"></canvas>',
    `
  var gameLife = 1;
  const pen = document.getElementById('field').getContext('2d');
  const { width, height } = pen.canvas;
  let player = width / 2, score = 0, lost = 0, ball;
  const serve = () => { ball = { x: 60 + Math.random() * 200, y: 40, dx: 3 * Math.random() - 1.5, dy: 0 }; };
  const place = (x) => { player = Math.min(width - 30, Math.max(30, x)); };
  pen.canvas.style.touchAction = 'none';
  pen.canvas.addEventListener('pointermove', (event) => place(event.offsetX));
  addEventListener('deviceorientation', (event) => event.gamma && place(player + event.gamma / 4));
  addEventListener('keydown', ({ key }) => {
    if (key === 'ArrowLeft') place(player - 24);
    if (key === 'ArrowRight') place(player + 24);
  });
  function disc(x, y, size, colour) {
    pen.fillStyle = colour;
    pen.beginPath();
    pen.arc(x, y, size, 0, 7);
    pen.fill();
  }
  function draw() {
    ball.dy += 0.18;
    ball.x += ball.dx;
    ball.y += ball.dy;
    if (ball.x < 12 || ball.x > width - 12) ball.dx = -ball.dx;
    if (ball.dy > 0 && Math.hypot(ball.x - player, ball.y - (height - 40)) < 42) {
      ball.dy = -8.5;
      ball.dx = (ball.x - player) / 9;
      document.getElementById('score').textContent = ++score;
    }
    pen.clearRect(0, 0, width, height);
    disc(player, height - 40, 30, '#f08c28');
    disc(ball.x, ball.y, 12, '#eef0f7');
    if (ball.y > height + 20 && ++lost >= gameLife) return end();
    if (ball.y > height + 20) serve();
    requestAnimationFrame(draw);
  }
  function end() {
    (window.ReactNativeWebView ?? window.parent).postMessage(String(score), '*');
  }
  serve();
  requestAnimationFrame(draw);
`,
  );

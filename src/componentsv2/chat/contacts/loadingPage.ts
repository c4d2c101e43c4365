/** Animated HTML page: address cards pass under a magnifying glass. */
export const loadingPage = `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1">
<style>
  html, body { margin: 0; height: 100%; background: transparent; color-scheme: normal; overflow: hidden; }
  svg { display: block; width: 100%; height: 100%; }
  .cards { animation: pass 3s ease-in-out infinite; }
  .lens { animation: look 3s ease-in-out infinite; }
  @keyframes pass { 0%, 20% { transform: translateY(0) } 35%, 53% { transform: translateY(-56px) }
    68%, 86% { transform: translateY(-112px) } 100% { transform: translateY(-168px) } }
  @keyframes look { 0%, 100% { transform: translate(0, 0) } 50% { transform: translate(-10px, 6px) } }
  @media (prefers-reduced-motion: reduce) { .cards, .lens { animation: none } }
</style>
<svg width="300" height="300" viewBox="0 0 300 300">
  <defs>
    <clipPath id="phone"><rect x="90" y="62" width="120" height="176" rx="14"/></clipPath>
    <g id="card">
      <rect x="98" width="104" height="46" rx="9" fill="#212940"/>
      <circle cx="121" cy="23" r="12" fill="#8aa8ff"/>
      <path d="M144 17h44M144 30h28" stroke="#8aa8ff" stroke-width="6" stroke-linecap="round"/>
    </g>
  </defs>
  <rect x="90" y="62" width="120" height="176" rx="14" fill="#0a1020"/>
  <g clip-path="url(#phone)"><g class="cards">
    <use href="#card" y="72"/><use href="#card" y="128"/><use href="#card" y="184"/>
    <use href="#card" y="240"/><use href="#card" y="296"/><use href="#card" y="352"/>
  </g></g>
  <rect x="90" y="62" width="120" height="176" rx="14" fill="none" stroke="#dce6ff" stroke-width="5"/>
  <g class="lens">
    <path d="M216 178l24 26" stroke="#fed301" stroke-width="11" stroke-linecap="round"/>
    <circle cx="194" cy="152" r="32" fill="#5956d6" fill-opacity=".45" stroke="#fed301" stroke-width="7"/>
  </g>
</svg>`;

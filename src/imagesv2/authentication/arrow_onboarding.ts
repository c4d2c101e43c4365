/**
 * A white arrow to the right as SVG markup, drawn with rounded strokes.
 */
export const arrow_onboarding =
  '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 26.545 24.624" fill="none"><path d="M2 12.312h22M14.2 2.5l10 9.812-10 9.812" stroke="#fff" stroke-width="3.4" stroke-linecap="round" stroke-linejoin="round"/></svg>';

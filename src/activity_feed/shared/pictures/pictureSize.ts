const HEADER = 55;

/** A photo of the TV's camera, as large as the window allows. */
export function pictureSize(window: { width: number; height: number }, maxWidth: number) {
  const height = Math.max(0, window.height - HEADER);
  const width = Math.min(window.width, (height * 1280) / 720, maxWidth);
  return { width, height: (width * 720) / 1280 };
}

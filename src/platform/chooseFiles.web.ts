interface Wish {
  accept: string;
  multiple?: boolean;
  /** The camera on that side, where a device has a camera app. */
  capture?: 'user' | 'environment';
}

/** The browser's own file dialog. It opens only while a press is handled. */
export function chooseFiles({ accept, multiple = false, capture }: Wish) {
  const input = document.createElement('input');
  Object.assign(input, { type: 'file', accept, multiple });
  if (capture) input.capture = capture;
  return new Promise<File[]>((resolve) => {
    input.onchange = () => resolve([...(input.files ?? [])]);
    input.oncancel = () => resolve([]);
    input.click();
  });
}

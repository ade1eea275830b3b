export interface PointerCapture {
  /** Takes the pointer for an element until Escape is pressed. Phones have none to take. */
  capture(element: unknown): void;
  /** Calls back when it was taken or let go; gives back how to stop. */
  onChange(listener: (captured: boolean) => void): () => void;
}

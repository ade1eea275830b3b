interface Sound {
  /** From its start. `ended` is called when it was heard to its end, never when it was stopped. */
  play(ended?: () => void): void;
  stop(): void;
}

/** A sound that ships with the app. One that can't be played stays silent. */
export type LoadSound = (source: number, options?: { loops?: boolean; volume?: number }) => Sound;

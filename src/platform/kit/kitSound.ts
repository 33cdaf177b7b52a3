/** How buttons and transitions make sounds. The client puts its own functions here. */
export const kitSound = {
  play: (_url: string): void => {},
  /** Runs when a button without a sound of its own is tapped. */
  tapped: (): void => {},
};

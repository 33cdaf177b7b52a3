/** How buttons and transitions make themselves heard; whoever plays sounds sets it. */
export const kitSound = {
  play: (_url: string): void => {},
  /** A button without a sound of its own. */
  tapped: (): void => {},
};

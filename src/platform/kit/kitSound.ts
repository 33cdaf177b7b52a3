/** How buttons and transitions make themselves heard; whoever plays sounds sets it. */
export const kitSound = {
  play: (_url: string): void => {},
};

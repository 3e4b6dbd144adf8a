/** The screens, each started once over the frame. */
const SCREENS: readonly (() => void)[] = [];

export function startScreens(): void {
  for (const start of SCREENS) start();
}

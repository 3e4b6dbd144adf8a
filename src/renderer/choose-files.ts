/** The system's file chooser. */

interface Choosing {
  /** Of which types, as an input has it. */
  accept?: string;
  several?: boolean;
  /** One from the rear camera, where there is one. */
  camera?: boolean;
}

/** Stays in the page until it has answered: some browsers forget one that doesn't, and a video takes its time. */
let chooser: HTMLInputElement | undefined;

/** `chosen` is told of no file when the chooser is closed without a choice. */
export function chooseFiles(
  { accept = '', several, camera }: Choosing,
  chosen: (files: File[]) => void,
): void {
  chooser?.remove();
  const input = document.createElement('input');
  chooser = input;
  Object.assign(input, { type: 'file', hidden: true, multiple: several === true, accept });
  if (camera) input.setAttribute('capture', 'environment');
  for (const end of ['change', 'cancel'])
    input.addEventListener(end, () => {
      input.remove();
      chosen([...(input.files ?? [])]);
    });
  document.body.append(input);
  input.click();
}

/** One cloud for each data folder: two would write over each other's journal. */
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** Notes in the folder on which port its cloud answers; fails while another one answers on the port noted there. */
export async function claimFolder(data: string, port: number): Promise<void> {
  const note = join(data, 'port');
  let other = 0;
  try {
    other = Number(readFileSync(note, 'utf8'));
  } catch {
    // The first start in this folder.
  }
  if (other && other !== port && (await answers(other)))
    throw new Error(`${data} is in use by the cloud on port ${other}`);
  writeFileSync(note, String(port));
}

async function answers(port: number): Promise<boolean> {
  try {
    const response = await fetch(`http://127.0.0.1:${port}/v1/where`, { signal: AbortSignal.timeout(2000) });
    return typeof ((await response.json()) as { now?: unknown }).now === 'number';
  } catch {
    return false;
  }
}

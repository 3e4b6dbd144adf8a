import type { CloudFailure, CloudFault } from '../contract/cloud.ts';

export class CloudError extends Error implements CloudFailure {
  override readonly name = 'CloudError';
  // Declared only: a failure without an answer has no `status` at all.
  declare readonly status?: number;
  declare readonly expired?: true;

  constructor(
    readonly reason: CloudFault,
    message: string,
    more: { status?: number; expired?: true; cause?: unknown } = {},
  ) {
    super(message, { cause: more.cause });
    if (more.status !== undefined) this.status = more.status;
    if (more.expired) this.expired = true;
  }
}

/** How many records fill a batch, and beyond how many waiting ones the next is dropped. */
export class AnalyticsFlavor {
  constructor(
    public maxBatchSize = 15,
    public maxQueueSize = 100,
  ) {}
}

import { CommsChannelTaxonomy } from '../CommsChannelTaxonomy';

/** Counts how a film on a news page is watched. The film is seen for the first time once, each showing of it has its quarters. */
export class FilmViewing {
  /** In seconds. */
  duration = 0;
  /** The player has the first picture: before, its reports say nothing. */
  private isDisplayReady = false;
  private playCount = 0;
  private currentTime = 0;
  private isStarted = false;
  private isFirstPlayCounted = false;
  private readonly quarters = new Set<number>();

  constructor(
    private readonly featureId: string,
    private readonly moduleId: string,
    private readonly isAutoplay: boolean,
  ) {}

  begin(): void {
    this.isDisplayReady = true;
  }

  progress(time: number): void {
    if (time < 0) return;
    if (!this.isStarted) CommsChannelTaxonomy.commsVideoStartedViewing(this.featureId, this.moduleId);
    this.isStarted = true;
    this.currentTime = time;
    if (time > 0 && !this.isAutoplay && !this.isFirstPlayCounted) this.countPlay();
    // One report marks one quarter at most.
    const quarter = [1, 2, 3].find(number => !this.quarters.has(number));
    if (quarter !== undefined && this.duration > 0 && time > (this.duration / 4) * quarter) this.markQuarter(quarter);
  }

  /** The player's own buttons report only so. A missing rate says nothing. */
  changeRate(rate = -1): void {
    if (this.currentTime <= 0 || rate < 0 || !this.isDisplayReady) return;
    if (rate === 1) this.countPlay();
    else if (rate === 0) CommsChannelTaxonomy.commsVideoPausePressed(this.featureId, this.moduleId, this.playCount);
  }

  end(): void {
    if (!this.quarters.has(4)) this.markQuarter(4);
  }

  replay(): void {
    this.currentTime = 0;
    this.quarters.clear();
    this.countPlay();
  }

  private countPlay(): void {
    this.isFirstPlayCounted = true;
    this.playCount += 1;
    CommsChannelTaxonomy.commsVideoPlayPressed(this.featureId, this.moduleId, this.playCount);
  }

  private markQuarter(quarter: number): void {
    this.quarters.add(quarter);
    CommsChannelTaxonomy.commsVideoProgress(this.featureId, this.moduleId, this.playCount, quarter);
  }
}

/*
 * Brings level tunings from the server into the local cache, and reports games back. StartUpGetAll
 * fills the cache; from then on a level with a cached tuning gets a start event from the analytics
 * and a report from the results reporter when its game ends. The answer to a report carries
 * tunings as well, which go into the same cache. All three classes do nothing while the feature is
 * off, and the cache is the only state they share.
 */
using System.Globalization;

public sealed class LevelAutoTunerService(ILevelAutoTunerFeatureConfig featureConfig, ILevelAutoTunerNetwork network,
    ILevelAutoTunerLocalCache localCache) : ILevelAutoTunerService
{
    public void StartUpGetAll()
    {
        // The answer comes through a callback, so the cache may still be empty when this method
        // returns; levels count as untuned until then. A null answer is treated as an empty one
        // and leaves the cache as it was.
        if (featureConfig.IsLevelAutoTunerFeatureActive())
            network.GetAll(models => Array.ForEach(models ?? [], localCache.CacheLevelConfig));
    }
}

public sealed class LevelAutoTunerAnalytics(ILevelAutoTunerFeatureConfig featureConfig, ILevelAutoTunerLocalCache localCache) : ILevelAutoTunerAnalytics
{
    public void SendLevelStartEventIfFeatureActive(int trackId, int levelId)
    {
        // A level without a cached tuning sends no event. The invariant culture keeps the numbers
        // alike on every device: 1.5 is sent as 1.5 and not as 1,5 where a comma is the local
        // decimal sign.
        if (featureConfig.IsLevelAutoTunerFeatureActive() && localCache.FindCachedLevelConfig(trackId, levelId) is { } tuning)
            LevelAnalyticHelper.SendEventForParams(new LevelTuningEventParams(tuning.layoutVersion, tuning.tuningSet,
                tuning.numStockCards.ToString(CultureInfo.InvariantCulture), tuning.cardBonusMod.ToString(CultureInfo.InvariantCulture), trackId, levelId));
    }
}

/// <summary>Reports each game on a tuned level, and asks at once for the tunings that are needed next.</summary>
public sealed class LevelAutoTunerGameResultsReporter(ILevelAutoTunerFeatureConfig featureConfig, ILevelAutoTunerLocalCache localCache,
    ILevelAutoTunerNetwork network) : ILevelAutoTunerGameResultsReporter
{
    public const int LEVEL_AUTO_TUNER_NUM_LEVELS_AFTER_TO_REQUEST = 5;

    public void PostLevelAutoTunerGameResults(TrackAndLevel trackAndLevel, int completionBonus, int stockBonus, int streakBonus, int timeBonus,
        int perkCompletionBonus, int perkStreakBonus, bool wonGame)
    {
        // Without a cached tuning there is nothing to report on, and the game's results are
        // dropped here before the shared report is touched.
        if (!featureConfig.IsLevelAutoTunerFeatureActive()
            || localCache.FindCachedLevelConfig(trackAndLevel.trackId, trackAndLevel.level) is not { } tuning)
            return;
        // This is the shared report of the running game, not a fresh one. The lines below
        // overwrite the tuning, the result and four of the sources; the sinks and the remaining
        // sources keep what the report already holds.
        var report = localCache.GetLevelAutoTunerGameResultsModel();
        (report.layoutVersion, report.tuningSet, report.stockCardCountAdjust) = (tuning.layoutVersion, tuning.tuningSet, tuning.numStockCards);
        (report.expiresAt, report.cardBonusMod) = (tuning.expiresAt, tuning.cardBonusMod);
        (report.track, report.gameLevel, report.win) = (trackAndLevel.trackId, trackAndLevel.level, wonGame);
        // The perk's share is added to the bonus it belongs to, so 500 coins and a perk of 50 are
        // reported as 550.
        report.sources.completionBonus = completionBonus + perkCompletionBonus;
        report.sources.streakBonus = streakBonus + perkStreakBonus;
        report.sources.speedBonus = timeBonus;
        report.sources.stockBonus = stockBonus;
        // Distinct compares the tuples by value, so a level that is both near the played one and
        // the place of a tribute is asked for once. Each request carries the tuning set of the
        // played level, including those for other tracks.
        report.requestedLevelCfgs = [.. LevelsToAskFor(trackAndLevel).Distinct().Select(place => new LevelAutoTunerRequestedLevelCfg
        {
            tuningSet = tuning.tuningSet,
            track = place.Track,
            gameLevel = place.Level,
        })];
        Post(report);
    }

    private void Post(LevelAutoTunerGameResultsModel report)
    {
        try
        {
            // An exception from sending is logged below and goes no further, so a failed report
            // does not interrupt the caller.
            network.Post(report, models =>
            {
                if (models == null)
                    Log.Warning("LevelAutoTunerNetwork::Post response: levelAutoTunerLevelModels is ");
                // The tunings in the answer replace cached ones with the same track and level and
                // leave the others alone.
                Array.ForEach(models ?? [], localCache.CacheLevelConfig);
            });
            // The next game counts into a report of its own, even while this one is on its way.
            localCache.ResetLevelAutoTunerGameResultsModel();
        }
        catch (Exception e)
        {
            HOKU.Error("Exception when attempting to LevelAutoTunerNetwork::Post", HOKU.Topic.SOLITAIRE_GAME, e);
        }
    }

    /// <summary>The played level and those after it, the places of tributes, and the levels of the running event.</summary>
    private static IEnumerable<(int Track, int Level)> LevelsToAskFor(TrackAndLevel played)
    {
        // The count includes the played level: after level 12 these are levels 12 to 16 of the
        // same track.
        for (var i = 0; i < LEVEL_AUTO_TUNER_NUM_LEVELS_AFTER_TO_REQUEST; i++)
            yield return (played.trackId, played.level + i);
        foreach (var tribute in ClubPerkTributeManager.GetTributeLocationInfo() ?? [])
            if (tribute.available)
                yield return (tribute.trackId, tribute.levelNum);
        foreach (var level in Services.Of<IEventLevelService>().GetAllCurrentEventLevelsForActiveSpecialEvent() ?? [])
            yield return (level.TrackId, level.LevelId);
    }
}

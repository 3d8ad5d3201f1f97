public static class PredictableFeatureUtils
{
    private const int MainTrack = 0;
    private const int OnboardingTrack = 7;

    /// <summary>Whether the window is open or opens within the leeway.</summary>
    public static bool CheckTime(DateTime startUTC, DateTime endUTC, TimeSpan leeway)
    {
        var now = CurrentTime.Now();
        return TimeUtils.CompareTimes(now + leeway, startUTC) > 0 && TimeUtils.CompareTimes(now, endUTC) < 0;
    }

    public static bool CheckTime(DateTime startUTC, DateTime endUTC, IPredictableFeatureLeeway? leeway) =>
        CheckTime(startUTC, endUTC, leeway?.Time ?? TimeSpan.Zero);

    /// <summary>Whether the player has reached the level on its track, or is within the leeway of it.</summary>
    public static bool CheckLevel(int featureLevel, int levelsLeeway, int trackId)
    {
        var player = PlayerData.GetPlayerData();
        var reached = player.GetHighestLevelReachedOnTrack(trackId, true);
        if (reached > 0)
            return reached + levelsLeeway >= featureLevel;
        if (levelsLeeway < featureLevel || trackId is MainTrack or OnboardingTrack || !PlayfieldDataDB.IsMapTrack(trackId))
            return false;
        // The leeway reaches back into the track before.
        var previousTrack = PlayfieldDataDB.GetPreviousMapTrackId(trackId);
        var reachedBefore = player.GetHighestLevelReachedOnTrack(previousTrack, true);
        return reachedBefore > 0 && IslandManager.Inst.Exists()
            && IslandManager.Inst.GetIslandInfoThroughLevelNum(previousTrack, reachedBefore + levelsLeeway - featureLevel + 1, true) == null;
    }

    public static bool CheckLevel(int featureLevel, IPredictableFeatureLeeway? leeway, int trackId) =>
        CheckLevel(featureLevel, leeway?.Levels ?? 0, trackId);
}

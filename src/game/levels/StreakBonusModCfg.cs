/// <summary>The factor on streak bonuses, by island.</summary>
public class StreakBonusModCfg : ValidatedScriptableObject
{
    public StreakBonusModIslandData[] islandStreakBonusMods = [];

    /// <summary>At 0 no level would pay for streaks or for a left stock.</summary>
    public float defaultGlobalStreakBonusMod = 1;

    public static StreakBonusModCfg? Inst => LorvaneGlobals.Inst?.streakBonusModCfg;

    public float GetStreakBonusMod(int trackId, int levelId) =>
        IslandManager.Inst.OrNull()?.GetIslandInfoThroughLevelNum(trackId, levelId, true) is { } island
        && GetModData(trackId, island.islandID) is { } data
            ? data.streakBonusMod
            : defaultGlobalStreakBonusMod;

    /// <summary>The first row of the island itself, or else the last one for the whole track.</summary>
    public StreakBonusModIslandData? GetModData(int trackId, int islandId) =>
        Array.Find(islandStreakBonusMods, row => row.trackId == trackId && row.islandId == islandId)
        ?? Array.FindLast(islandStreakBonusMods, row => row.trackId == trackId && row.islandId == 0);
}

[Serializable]
public class StreakBonusModIslandData
{
    public int trackId;

    /// <summary>0 stands for every island of the track.</summary>
    public int islandId;
    public float streakBonusMod;
}

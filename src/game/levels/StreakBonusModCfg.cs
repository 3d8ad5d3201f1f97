/// <summary>The factor on streak bonuses, by island.</summary>
[NotBuilt]
public class StreakBonusModCfg : ValidatedScriptableObject
{
    public StreakBonusModIslandData[] islandStreakBonusMods = [];
    public float defaultGlobalStreakBonusMod;

    public static StreakBonusModCfg? Inst => LorvaneGlobals.Inst?.streakBonusModCfg;

    public float GetStreakBonusMod(int trackId, int levelId) => defaultGlobalStreakBonusMod;
}

[Serializable]
public class StreakBonusModIslandData
{
    public int trackId;

    /// <summary>0 stands for every island of the track.</summary>
    public int islandId;
    public float streakBonusMod;
}

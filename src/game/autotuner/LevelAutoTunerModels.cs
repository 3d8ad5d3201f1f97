/// <summary>The tuning of one level while it is in force.</summary>
public record LevelAutoTunerLevelConfig(int layoutVersion, string tuningSet, int numStockCards, float cardBonusMod, long expiresAt);

/// <summary>The tuning of one level as the server sends it. The field names are those of the wire.</summary>
public class LevelAutoTunerLevelModel
{
    public int layoutVersion;
    public string tuningSet = "";
    public int track;
    public int gameLevel;

    /// <summary>Despite its name the whole number of stock cards.</summary>
    public int stockCardCountAdjust;
    public float cardBonusMod;
    public long expiresAt;
}

/// <summary>The report on one game.</summary>
public class LevelAutoTunerGameResultsModel
{
    public int layoutVersion;
    public string tuningSet = "";
    public int track;
    public int gameLevel;
    public int stockCardCountAdjust;
    public long expiresAt;
    public bool win;
    public float cardBonusMod;
    public LevelAutoTunerGameResultSources sources = new();
    public LevelAutoTunerGameResultSinks sinks = new();
    public LevelAutoTunerRequestedLevelCfg[] requestedLevelCfgs = [];
}

/// <summary>The coins that a game paid out.</summary>
public class LevelAutoTunerGameResultSources
{
    public int completionBonus;
    public int streakBonus;
    public int speedBonus;
    public int stockBonus;
    public int totemBonus;
    public int totemWild;
    public int voodooButterflyBonus;
}

/// <summary>What the player spent on a game.</summary>
public class LevelAutoTunerGameResultSinks
{
    public int entryCost;
    public int moreCardsCost;
    public int moreCardsInventoryUsed;
    public int undoCost;
    public int undoInventoryUsed;
    public int boostersUsed;
    public int wildsUsed;
    public int volcanosUsed;
    public int entryTicketUsed;
}

public class LevelAutoTunerRequestedLevelCfg
{
    public string tuningSet = "";
    public int track;
    public int gameLevel;
}

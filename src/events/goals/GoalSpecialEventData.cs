/// <summary>
/// Describes the goal of a special event: its id, the kind of progress that counts, and an optional
/// scavenger hunt with a target and bounds for the objects in a level. Callers read it through
/// IGoalSpecialEventData, whose getters return the public fields unchanged. The static
/// ReportProgress and GameEnded have empty bodies, so calling them changes no goal.
/// </summary>
public interface IGoalDataExclusive
{
    bool CanGoalBeCompletedInEndOfWorld { get; }
}

/// <summary>The goal of a special event.</summary>
public interface IGoalSpecialEventData : IGoalDataExclusive
{
    string GetId();

    GoalSpecialEventData.ProgressType GetProgressType();

    bool HasScavengerHuntTarget();

    string GetScavengerHuntTarget();

    int GetMinScavengerHuntObjectsPerLevel();

    int GetMaxScavengerHuntObjectsPerLevel();
}

[NotBuilt]
public partial class GoalSpecialEventData : IGoalSpecialEventData
{
    public string id = "";
    public ProgressType progressType;
    /// <summary>
    /// The empty string stands for "no scavenger hunt". Keep it from being null, which
    /// HasScavengerHuntTarget would take for a target.
    /// </summary>
    public string scavengerHuntTarget = "";
    /// <summary>
    /// Handed out as stored and not compared with the maximum, so the data itself has to keep the
    /// two in order.
    /// </summary>
    public int minScavengerHuntObjectsPerLevel;
    public int maxScavengerHuntObjectsPerLevel;
    public bool isRanked;
    public string infoBubbleTitle = "";
    public string infoBubbleDesc = "";

    public bool CanGoalBeCompletedInEndOfWorld => false;

    /// <summary>What counts as progress of a special event's goal.</summary>
    public enum ProgressType
    {
        /// <summary>
        /// Each kind has its number written out, so a new one can be added anywhere in the list
        /// without shifting the others, as long as its number is not taken.
        /// </summary>
        WIN_GAMES = 0,
        PLAY_GAMES = 1,
        CLEAR_SUIT = 2,
        COLLECT_HEARTS = 3,
        COLLECT_CLUBS = 4,
        COLLECT_DIAMONDS = 5,
        COLLECT_SPADES = 6,
        COLLECT_RED_STAR = 7,
        COLLECT_COINS = 8,
        CLEAR_CARD = 9,
        CLEAR_ACE = 10,
        CLEAR_KING = 11,
        CLEAR_QUEEN = 12,
        CLEAR_JACK = 13,
        WATCH_ADS = 14,
        CATCH_ZUV = 15,
        WIN_STREAK_GAMES = 16,
        WIN_NEW_GAMES = 17,
        QUEST_CHAIN = 18,
        COLLECT_SCAVENGER = 19,
        WIN_STREAK_NEW_GAMES = 20,
        SURPLUS_STOCK_CARDS = 21,
        COLLECT_TRIBUTES = 22,
        COLLECT_NEW_GOLD_STARS = 23,
        REACH_ZUDIZAZ_MILESTONE = 24,
    }

    public string GetId() => id;

    public ProgressType GetProgressType() => progressType;

    public bool HasScavengerHuntTarget() => scavengerHuntTarget != "";

    public string GetScavengerHuntTarget() => scavengerHuntTarget;

    public int GetMinScavengerHuntObjectsPerLevel() => minScavengerHuntObjectsPerLevel;

    public int GetMaxScavengerHuntObjectsPerLevel() => maxScavengerHuntObjectsPerLevel;

    public static void ReportProgress(ProgressType pType, int progressDelta, string? questChainID = null)
    {
    }

    public static void GameEnded()
    {
    }
}

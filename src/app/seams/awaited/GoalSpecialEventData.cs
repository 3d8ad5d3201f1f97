[NotBuilt]
public partial class GoalSpecialEventData : IGoalSpecialEventData
{
    /// <summary>What counts as progress of a special event's goal.</summary>
    public enum ProgressType
    {
        /// <summary>
        /// The numbers follow from the order: WIN_GAMES is 0 and REACH_ZUDIZAZ_MILESTONE is 24, so
        /// a name inserted between them shifts each later value.
        /// </summary>
        WIN_GAMES,
        PLAY_GAMES,
        CLEAR_SUIT,
        COLLECT_HEARTS,
        COLLECT_CLUBS,
        COLLECT_DIAMONDS,
        COLLECT_SPADES,
        COLLECT_RED_STAR,
        COLLECT_COINS,
        CLEAR_CARD,
        CLEAR_ACE,
        CLEAR_KING,
        CLEAR_QUEEN,
        CLEAR_JACK,
        WATCH_ADS,
        CATCH_ZUV,
        WIN_STREAK_GAMES,
        WIN_NEW_GAMES,
        QUEST_CHAIN,
        COLLECT_SCAVENGER,
        WIN_STREAK_NEW_GAMES,
        SURPLUS_STOCK_CARDS,
        COLLECT_TRIBUTES,
        COLLECT_NEW_GOLD_STARS,
        REACH_ZUDIZAZ_MILESTONE,
    }

    /// <summary>
    /// Starts as WIN_GAMES, the zero value, until someone assigns it.
    /// </summary>
    public ProgressType progressType;
}

/// <summary>What a goal of the portrait collections counts.</summary>
public enum PCGoalTaskType
{
    NO_TYPE = 0,
    USE_WILD = 1,
    USE_BOOSTER = 2,
    PLAY_GAME = 3,
    WIN_GAME = 4,
    WIN_GAME_TIME_LIMIT = 5,
    COMPLETE_DAILY_QUEST = 6,
    CARD_STREAK = 7,
    COLLECT_ZUVS_TREASURE = 8,
    INVITE_FRIEND = 9,
    HELP_FRIEND = 10,
    ASK_FOR_HELP = 11,
    COLLECT_TRIBUTE = 12,
    OPEN_WOOD = 13,
    OPEN_GOLD = 14,
    OPEN_ANCIENT = 15,
    /// <summary>
    /// Reported with an amount of 1 whenever the album's server sync completes.
    /// </summary>
    LOGIN_FACEBOOK = 16,
    /// <summary>
    /// The amount is the member count of a club that the player owns.
    /// </summary>
    CLUB_LEADER = 17,
    LIFETIME_CONTRIBUTION = 18,
    USE_VOLCANO = 19,
}

public sealed partial class AdVideo
{
    /// <summary>Where films are offered that pay. Reports and the SDK use the names in small letters.</summary>
    public enum GamePlacement
    {
        GLOBAL = 0,
        FREE_COINS = 1,
        FREE_COINS_GAMIFICATION = 2,
        POPUP = 3,
        INBOX = 4,
        QUEST = 5,
        WOODCHEST = 6,
        STARCHEST = 7,
        FREEPLAY = 8,
        TRIBUTE = 9,
        SHRINE = 10,
        CATCHZUV = 11,
        CLUBPOINTS = 12,
    }
}

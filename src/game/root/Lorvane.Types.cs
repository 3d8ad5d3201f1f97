public partial class Lorvane
{
    /// <summary>The worlds of the map. Their tracks are numbered differently.</summary>
    public enum WorldType
    {
        CLASSIC = 0,
        MOKU_SKIES = 1,
        MOKU_SEAS = 2,
        MOKU_PARADISE = 3,
        ONBOARDING = 4,
        MOKU_PREHISTORIC = 5,
        MOKU_OUTBACK = 6,
        COUNT = 7,
        NONE = 8,
    }

    /// <summary>Where a wild card that waits on the waste pile came from.</summary>
    public enum PendingWildOrigin
    {
        None = 0,
        FromStreak = 1,
        FromInventory = 2,
    }

    public enum BingoEventProgressReportingType
    {
        EligibleForBingo = 0,
        EligibleForBingoV2 = 1,
        NotEligible = 2,
    }

    /// <summary>One wait for the player's data, shared by the map start and the barrier.</summary>
    public class ZozWaitSyncState(float timeout)
    {
        public float timeout = timeout;
        public double startTime = Clock.Time;
    }
}

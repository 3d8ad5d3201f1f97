public enum MultiplierEventType
{
    NONE = 0,
    COINS = 1,
    CLUB_POINTS = 2,
}

/// <summary>The event that multiplies what a level pays. The amounts are the plain ones until it is built.</summary>
[GameService(Absent = typeof(NoMultiplierEvent))]
public interface IMultiplierEventConfig
{
    bool IsEventActive();

    MultiplierEventType GetEventType();

    float GetEventMultiplier();

    DateTime GetEndDate();

    string GetAnnouncementIdEndOfWorld();

    bool IsLevelEligibleForBonus(TrackAndLevel trackAndLevel, bool isEndOfWorldProgressingLevel);

    bool ShouldDoMultiplierEventBonusForCurrentLevel(bool isFirstTimeWin, bool isWin);

    void CalculateMultiplierBonusAmounts(int preMultiplierTotal, out int multiplierBonus, out int postMultiplierTotal);

    TrackAndLevel? GetNextTrackAndLevel();
}

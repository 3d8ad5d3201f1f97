/// <summary>Whether levels pay more now, which, and how much.</summary>
public interface IMultiplierEventConfig : IProgressionRideManager
{
    bool IsEnabled();

    bool IsEventActive();

    bool HasEndDate();

    bool IsLevelEligibleForBonus(TrackAndLevel trackAndLevel, bool isEndOfWorldProgressingLevel, bool ignoreClubRequirement = false);

    bool ShouldDoMultiplierEventBonusForCurrentLevel(bool isFirstTimeWin, bool isWin);

    DateTime GetEndDate();

    MultiplierEventType GetEventType();

    bool IsClubEvent();

    void CalculateMultiplierBonusAmounts(int preMultiplierTotal, out int multiplierBonus, out int postMultiplierTotal);

    int CalculateMultiplierBonusAmounts(int preMultiplierTotal);

    float GetEventMultiplier();

    string GetImageUrlDefault();

    string GetImageUrlEndOfWorld();

    string GetAnnouncementIdEndOfWorld();
}

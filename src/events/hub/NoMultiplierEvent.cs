/// <summary>Answers that no multiplier event runs: totals stay as they are.</summary>
[NotBuilt]
public sealed class NoMultiplierEvent : IMultiplierEventConfig
{
    public bool IsEventActive() => false;

    public MultiplierEventType GetEventType() => MultiplierEventType.NONE;

    public float GetEventMultiplier() => 1;

    public DateTime GetEndDate() => DateTime.MinValue;

    public string GetAnnouncementIdEndOfWorld() => "";

    public bool IsLevelEligibleForBonus(TrackAndLevel trackAndLevel, bool isEndOfWorldProgressingLevel) => false;

    public bool ShouldDoMultiplierEventBonusForCurrentLevel(bool isFirstTimeWin, bool isWin) => false;

    public void CalculateMultiplierBonusAmounts(int preMultiplierTotal, out int multiplierBonus, out int postMultiplierTotal) =>
        (multiplierBonus, postMultiplierTotal) = (0, preMultiplierTotal);

    public TrackAndLevel? GetNextTrackAndLevel() => null;
}

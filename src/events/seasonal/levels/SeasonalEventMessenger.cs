public interface ISeasonalEventMessenger
{
    event Action<int> NewRewardTierUnlocked;

    void SendNewRewardTierUnlockedMessage(int tierUnlocked);
}

/// <summary>Tells the parts of the event's screen that the time of a milestone has come.</summary>
public sealed class SeasonalEventMessenger : ISeasonalEventMessenger
{
    public event Action<int> NewRewardTierUnlocked = static _ => { };

    public void SendNewRewardTierUnlockedMessage(int tierUnlocked) => NewRewardTierUnlocked(tierUnlocked);
}

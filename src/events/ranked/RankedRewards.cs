public static partial class RankedEventClaimReward
{
    /// <summary>What the server answers when the reward of a race is claimed.</summary>
    public class PostResponse : ZOZMetaDataModel;
}

/// <summary>Looks for races that are over and have not paid.</summary>
[NotBuilt]
public partial class RankedRewardManager
{
    public event Action<InboxRankedEventRewardModel[]>? OnRankedEventUpdated;

    public InboxRankedEventRewardModel[] CachedRankedEventRewards { get; private set; } = [];

    public void CheckRewards(Action? done)
    {
        OnRankedEventUpdated?.Invoke(CachedRankedEventRewards);
        done?.Invoke();
    }
}

[NotBuilt]
public partial class RankedEventRewardMessageView : InboxPlainItem;

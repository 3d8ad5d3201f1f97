/// <summary>How a quest shows in a list.</summary>
public enum EventHubQuestListItemState
{
    None = 0,
    Expired = 1,
    RewardReady = 2,

    /// <summary>A club's quest to which the player gave nothing.</summary>
    NoReward = 3,
    New = 4,
    Ongoing = 5,

    /// <summary>A club's quest that paid the player in another club already.</summary>
    DenyReward = 6,
    NoMoreQuests = 7,
}

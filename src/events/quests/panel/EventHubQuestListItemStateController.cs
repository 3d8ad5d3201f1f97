public interface IEventHubQuestListItemStateController
{
    EventHubQuestListItemState GetState(IQuestDisplaySnapshot? snapshot, ICQV2Manager cQV2Manager);
}

public sealed class EventHubQuestListItemStateController : IEventHubQuestListItemStateController
{
    public EventHubQuestListItemState GetState(IQuestDisplaySnapshot? snapshot, ICQV2Manager cQV2Manager) => snapshot switch
    {
        null => EventHubQuestListItemState.NoMoreQuests,
        { isComplete: false } => snapshot.isExpired ? EventHubQuestListItemState.Expired : EventHubQuestListItemState.Ongoing,
        IClubQuestDisplaySnapshot when cQV2Manager.IsAnEventQuest() && cQV2Manager.WasRewardedInAnotherClub() => EventHubQuestListItemState.DenyReward,
        IClubQuestDisplaySnapshot { PlayerContribution: < 1 } => EventHubQuestListItemState.NoReward,
        _ => EventHubQuestListItemState.RewardReady,
    };
}

/// <summary>Tells the card of the star event what its quest beside the cards has paid.</summary>
public interface IStarBonusBashProgressScreenMessenger
{
    event Action? StarBonusRewardSequenceShowFinished;

    event Action<IEventHubStarBonusQuestListItemView>? StarBonusRewardSequenceHideFinished;

    void OnStarBonusRewardSequenceShowFinished();

    void OnStarBonusRewardSequenceHideFinished(IEventHubStarBonusQuestListItemView itemView);
}

public sealed class StarBonusBashProgressScreenMessenger : IStarBonusBashProgressScreenMessenger
{
    public event Action? StarBonusRewardSequenceShowFinished;

    public event Action<IEventHubStarBonusQuestListItemView>? StarBonusRewardSequenceHideFinished;

    public void OnStarBonusRewardSequenceShowFinished() => StarBonusRewardSequenceShowFinished?.Invoke();

    public void OnStarBonusRewardSequenceHideFinished(IEventHubStarBonusQuestListItemView itemView) => StarBonusRewardSequenceHideFinished?.Invoke(itemView);
}

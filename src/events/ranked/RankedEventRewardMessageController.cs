using System.Globalization;

public interface IRankedEventRewardMessageView
{
    void SetText(string title, string body, string button);

    void SetReward(IRewardItem reward);

    void RemoveMessage();

    void FinishedActivity();

    void ShowErrorDialog(string title, string body);
}

/// <summary>The letter that brings the prize of a race.</summary>
public sealed class RankedEventRewardMessageController(IRankedRewardManager rewardManager, IRankedEventRewardMessageView view, IRankedEventsConfigDB? config,
    ITextWrapper text, IRankedEventClaimReward rewardClaimer, IPlayerNetwork playerWrapper, IStoreInventory inventory, IRankedEventAnalytics analytics,
    int rank, string eventId)
{
    private const string SOURCE = "RankedEvent";
    private const string CLAIM_SOURCE_TYPE = "ranked_event";

    private IRewardItem? _reward;

    public void Init()
    {
        view.SetText(text.GetText("grl_inbox_reward_title"), string.Format(CultureInfo.CurrentCulture, text.GetText("grl_inbox_reward_body"), rank),
            text.GetText("grl_inbox_reward_button"));
        if (config?.GetRewardForRank(eventId, rank) is not { } reward)
            return;
        _reward = reward;
        view.SetReward(reward);
        analytics.SendRewardCollectedEvent(rank, reward.GetRewardType().ToString(), reward.GetAmount(), eventId);
    }

    /// <param name="handle">Runs after the answer, whatever it is.</param>
    public void Claim(Action? handle) => rewardClaimer.SendRequest(
        eventId, false, _reward?.GetRewardType().ToString() ?? "", _reward?.GetSubType() ?? "", _reward?.GetAmount() ?? 0, answer =>
        {
            if (answer is not { canClaim: true } || _reward is not { } reward)
            {
                view.FinishedActivity();
                view.ShowErrorDialog("claim_failed_title", "claim_failed_body");
                handle?.Invoke();
                return;
            }
            rewardManager.UnclaimedRewardsCount--;
            if (reward.GetRewardType() == RewardType.COIN)
                playerWrapper.GetAndHandleErrorDialog(SOURCE, _ => Finish(), true);
            else
                inventory.SyncInventoryAndHandleErrorDialog(SOURCE, _ => Finish());

            void Finish()
            {
                view.FinishedActivity();
                reward.ClaimedOnServer(CLAIM_SOURCE_TYPE, eventId);
                view.RemoveMessage();
                handle?.Invoke();
            }
        });
}

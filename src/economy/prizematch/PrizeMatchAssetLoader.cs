/// <summary>Begins a game. Its prize is paid by the backend, where the caller brings a way to ask for it, or else by the game.</summary>
public interface IPrizeMatchAssetLoader
{
    /// <param name="claimRewardOnServerCallback">Gets the prize, and what to run once it has been paid.</param>
    void Load(string id, Action<string, Action>? claimRewardOnServerCallback, int tierToClaim, Action<PrizeMatchRewardInfoConfig, GameObject>? pickRewardStarted,
        Action? pickRewardFinished, Action? showRewardFinished, Action? rewardSeqFinished);
}

public sealed class PrizeMatchAssetLoader : IPrizeMatchAssetLoader
{
    public void Load(string id, Action<string, Action>? claimRewardOnServerCallback, int tierToClaim,
        Action<PrizeMatchRewardInfoConfig, GameObject>? pickRewardStarted, Action? pickRewardFinished, Action? showRewardFinished, Action? rewardSeqFinished)
    {
        PrizeMatchAnalytics.SeasonalEventTier = tierToClaim;
        if (PrizeMatchConfigDB.Inst?.GetPrizeMatchRewardConfigForId(id) is not { } config)
        {
            HOKU.Error($"PrizeMatchAssetLoader => LoadPrizeMatch Null {(string.IsNullOrEmpty(id) ? "Id For Prize Match" : "Config For Show")} ", HOKU.Topic.PRIZE_MATCH);
            rewardSeqFinished?.Invoke();
            return;
        }
        PrizeMatchView.LoadAndCall(board =>
        {
            if (board == null)
            {
                HOKU.Error("The board of the prize match could not be loaded", HOKU.Topic.PRIZE_MATCH, id);
                rewardSeqFinished?.Invoke();
                return;
            }
            board.ViewShown += pickRewardStarted;
            board.PickRewardFinished += pickRewardFinished;
            board.ShowRewardFinished += showRewardFinished;
            board.ViewDestroyed += rewardSeqFinished;
            board.ShowPrizeMatchForConfig(config);
            board.SetClaimRewardOnServerCallback(claimRewardOnServerCallback);
        }, callOnFailure: true, activityIndicator: true);
    }
}

public interface IChainedEventsRewardController
{
    void RegisterView(IChainedEventsRewardView view);

    void SetRewardVisualsAndUpdateRewardCollectState(IChainedEventV2Config currEventConfig, Action onRewardInCollectState, Action onRewardClaimComplete);
}

/// <summary>Pays the chests of a chain, one after the other.</summary>
public sealed class ChainedEventsRewardController(IRewardCfgDB rewards, IRewardVisualCfg looks, IRewardClaimCenter claimCenter, IChainedEventsSyncService sync,
    IChainedEventAnalytics analytics, ITextWrapper texts) : IChainedEventsRewardController
{
    private const string CHEST_REWARD_ONE_KEY = "chained_events_reward_first";
    private const string CHEST_REWARD_TWO_KEY = "chained_events_reward_second";

    private IChainedEventsRewardView? _view;
    private IChainedEventV2Config? _chain;
    private Action? _onOffered;
    private Action? _onClaimed;

    /// <summary>Empty while there is none to be had.</summary>
    private string _offeredChest = "";

    public void RegisterView(IChainedEventsRewardView view) => _view = view;

    public void SetRewardVisualsAndUpdateRewardCollectState(IChainedEventV2Config currEventConfig, Action onRewardInCollectState, Action onRewardClaimComplete)
    {
        (_chain, _onOffered, _onClaimed) = (currEventConfig, onRewardInCollectState, onRewardClaimComplete);
        var needed = currEventConfig.EventCompleteRewardIndexes;
        _view!.SetChestRewardTitleText(Caption(CHEST_REWARD_ONE_KEY, needed.ElementAtOrDefault(0)), Caption(CHEST_REWARD_TWO_KEY, needed.ElementAtOrDefault(1)));
        _view.SetChestRewardVisualEntries(Array.ConvertAll(currEventConfig.GetChestRewardIds(), GetRewardChestVisualEntry));
        _view.OnRewardCollectClickEvent -= Claim;
        _view.OnRewardCollectClickEvent += Claim;
        OfferNextChest();
        MarkChests(needed);
    }

    private string Caption(string key, int needed) => needed >= 1 ? texts.TranslateIfContains(key, [$"{needed}"]) : "";

    private IRewardVisualCfgEntry? GetRewardChestVisualEntry(string chest)
    {
        var item = rewards.GetSingleReward(chest);
        var look = item == null ? null : looks.GetConfig(item);
        if (look == null)
            HOKU.Error($" ChainedEventsRewardController => GetRewardChestVisualEntries => cannot find reward {(item == null ? "item" : "visual entry")} for ",
                HOKU.Topic.CHAINED_EVENT, chest);
        return look;
    }

    private void OfferNextChest()
    {
        var (paid, needed) = (sync.GetRewardIndex, _chain!.EventCompleteRewardIndexes);
        _offeredChest = paid < needed.Length && sync.GetCompletedEventsCount() >= needed[paid] ? _chain.GetChestRewardIds()[paid] : "";
        _view!.ToggleCollectButtonForReward(_offeredChest != "");
        if (_offeredChest != "")
            _onOffered!();
    }

    private void MarkChests(int[] needed)
    {
        var (completed, remaining) = (sync.GetCompletedEventsCount(), sync.GetTotalEventsRemainingOrInProgress());
        for (var i = 0; i < needed.Length; i++)
            if (i < sync.GetRewardIndex)
                _view!.SetRewardChestCollectedStateForIndex(i);
            else if (remaining < needed[i] - completed)
                _view!.SetRewardChestMissedStateForIndex(i);
    }

    /// <summary>Whoever leaves now finds the chest paid, and no second one.</summary>
    private void Claim()
    {
        if (_offeredChest == "")
            return;
        var (chest, place) = (_offeredChest, sync.GetRewardIndex);
        _offeredChest = "";
        sync.IncrementRewardIndex();
        claimCenter.ClaimAndShowRewardSequence(chest, ChainedEventV2Config.ANALYTICS_ACTION, sync.GetCurrentEventId!, showFinishedCallback: () => OnRewardShowFinished(place));
        analytics.FireRewardCollectAnalytic(_chain!.Id, sync.GetCompletedEventsCount(), sync.GetTotalChainedEventsCount(), _chain.GetCurrentDayNumForAnalytic(), chest);
    }

    private void OnRewardShowFinished(int place)
    {
        if (!_view.Exists())
            return;
        _view.ToggleCollectButtonForReward(false);
        _view.SetRewardChestCollectedStateForIndex(place);
        _onClaimed!();
        if (sync.HasCurrentActiveEvent())
            OfferNextChest();
    }
}

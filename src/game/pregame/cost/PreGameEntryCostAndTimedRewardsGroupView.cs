public interface IPreGameEntryCostAndTimedRewardsGroupView
{
    void ShowApplicableRewards(bool shouldShowTimedRewards);

    void HideAllTimedRewards();

    void HideAll();

    void TryDecrementAndFlipSingleItemDisplays();
}

/// <summary>Shows beside the price what pays for the next game: free time or a ticket. Below it go the other gifts that run out by the clock.</summary>
public sealed class PreGameEntryCostAndTimedRewardsGroupView : Component, IPreGameEntryCostAndTimedRewardsGroupView
{
    public PreGameFreeplayTimer timedRewardsFreePlayTimer = null!;

    /// <summary>One of them shows at a time, the first that may.</summary>
    public PreGameSingleItemDisplayView[] singleItemDisplays = [];
    public PreGameTimedGroupView preGameTimedGroupView = null!;

    public void ShowApplicableRewards(bool shouldShowTimedRewards)
    {
        var isTaken = Lorvane.Inst!.DoesCurrentGameTypeCostCoins() && TimerSyncData.Inst.HasFreeplayTimedReward();
        if (isTaken)
            timedRewardsFreePlayTimer.Show();
        else
            timedRewardsFreePlayTimer.Hide();
        foreach (var display in singleItemDisplays)
            isTaken |= display.TryShow(isTaken);
        if (shouldShowTimedRewards)
            preGameTimedGroupView.ShowTimers();
        else
            preGameTimedGroupView.HideTimers();
    }

    public void HideAllTimedRewards()
    {
        timedRewardsFreePlayTimer.Hide();
        preGameTimedGroupView.HideTimers();
    }

    public void HideAll()
    {
        HideAllTimedRewards();
        foreach (var display in singleItemDisplays)
            display.Hide();
    }

    public void TryDecrementAndFlipSingleItemDisplays()
    {
        foreach (var display in singleItemDisplays)
            display.TryFlip();
    }
}

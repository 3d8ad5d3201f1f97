/// <summary>A touch opens a full chest, and explains one that isn't.</summary>
public partial class StarRewardsHudButtonController
{
    private const string Event = "star_bonus";
    private const string Source = "star_rewards";

    /// <summary>A second touch would find too few stars and explain the chest that is just opening.</summary>
    private bool isOpening;

    public void ClickStarted()
    {
        if (Config?.GetCurrentStarReward(true) is { } reward)
            AnimatorHelper.PlayAnimation(buttonAnimator, Stars.GoldStarCount < reward.targetStarCount ? "onClicked" : "chestReady_onClicked");
    }

    public void OnClickStarRewardsButton() => OnClickStarRewardsButton(null, null, null, true);

    /// <param name="checkPrereqReward">The ordinary chest, not the one of the event.</param>
    public void OnClickStarRewardsButton(Action? onRewardSequenceHideStarted, Action? onRewardSequenceHideFinished,
        Action? onRewardSequenceShowFinished, bool checkPrereqReward)
    {
        if (isOpening)
            return;
        betterBtn.OrNull()?.Interactable = false;
        try
        {
            if (Config?.GetCurrentStarReward(checkPrereqReward) is not { } reward)
            {
                HOKU.Error("OnClickStarRewardsButton(): " + Missing, HOKU.Topic.STAR_REWARD);
                HideIfShowing();
            }
            else if (Stars.GoldStarCount < reward.targetStarCount)
            {
                UIAnalyticHelper.SendLegacyUIEvent(Event, "", "tutorial_shown");
                ShowFTUE();
            }
            else
                Claim(reward, checkPrereqReward, onRewardSequenceHideStarted, onRewardSequenceHideFinished, onRewardSequenceShowFinished);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, this);
        }
        finally
        {
            betterBtn.OrNull()?.Interactable = true;
        }
    }

    /// <summary>The stars are only taken for a chest that there is.</summary>
    private void Claim(StarRewardCfg reward, bool isOrdinary, Action? hideStarted, Action? hideFinished, Action? showFinished)
    {
        var isEventOn = Config!.IsSpecialEventActive();
        if (GiftBoxDBCfg.Inst?.GetGiftBoxById(reward.GiftBoxId) is not { } box || !GiftBoxRewardData.Inst.Exists())
            throw new InvalidOperationException($"The star reward {reward.starRewardId} has no chest");
        if (!(isOrdinary ? Stars.ConsumeGoldStarCount(reward.targetStarCount, true) : Stars.ConsumeEventChestCount()))
            throw new InvalidOperationException(
                $"Unable to consume gold stars for star bonus; goldStarCount={Stars.GoldStarCount}, targetStarCount={reward.targetStarCount}");
        ClaimStarReward(reward, box, hideStarted, hideFinished, showFinished);
        // Where the chest itself is the event's, there is no greater one behind it.
        if (isOrdinary && isEventOn && reward.starRewardsVisualType != StarRewardsVisualType.SPECIAL_EVENT)
        {
            Stars.bashEventData.ResetDataForNonMatchingEvent(Services.Of<IStarRewardsSpecialEventConfig>().GetEventId());
            Stars.bashEventData.IncrementChestCount();
            Stars.DataFlush();
        }
    }

    private void ClaimStarReward(StarRewardCfg reward, GiftBoxCfg box, Action? hideStarted, Action? hideFinished, Action? showFinished)
    {
        UIAnalyticHelper.SendLegacyUIEvent(Event, "", "chest_clicked", reward.starRewardId, attr39: Stars.GetStarBonusChainedEventIdIfAny());
        AnimatorHelper.PlayAnimation(buttonAnimator, "chestReady");
        // Those that were still to fly have been paid with.
        DropStars();
        var coins = PlayerData.GetPlayerData().GetCoins();
        StoreInventory.Inst.ApplyGiftBoxDelta(reward.GiftBoxId, 1, Source, true);
        var entries = GiftBoxRewardData.Inst!.ApplyRewards(reward.GiftBoxId, Source, null, decrementInventory: true);
        isOpening = true;
        GiftBoxRewardManager.LoadAndCall(dialog =>
        {
            isOpening = dialog.Exists();
            if (dialog.Exists())
                dialog.InitializedAndShow(coins, entries, box.giftboxType, reward.GiftBoxId,
                    showCfg: new GiftBoxRewardManager.ShowCfg { isBringbackInbox = false }, onHideStarted: () =>
                    {
                        isOpening = false;
                        if (this.Exists())
                            RefreshAll();
                        hideStarted?.Invoke();
                    }, onShowFinished: showFinished, onHideFinished: hideFinished);
            else
                HOKU.Error("Unable to trigger giftbox opening sequence. GiftBoxRewardManager inst null", HOKU.Topic.STAR_REWARD);
        }, callOnFailure: true, activityIndicator: true, deferredShow: false);
    }
}

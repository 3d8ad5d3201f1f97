// The prizes. Each is paid and counted before anything of it is shown.
public sealed partial class DadideZevuzRewardController
{
    /// <summary>
    /// Pays the reward at the current collect index. A plain reward is claimed and shown in one
    /// sequence, a bonus goes through a pick of cards, and both end in Finish. An index past the
    /// last reward, a null entry or a missing list pays nothing and only reports back through
    /// Unlock.
    /// </summary>
    public void CollectReward(Action? OnRewardClaimShow, Action<bool>? OnRewardClaimVisualChange, Action? OnRewardClaimed)
    {
        // Read before Count raises it, so that Finish can scroll from the tier just paid to the
        // next.
        var index = syncData.GetCurrRewardIndex();
        switch (config.GetRewardDataForCurrentEvent()?.ElementAtOrDefault(index))
        {
            case DadideZevuzBonusRewardData bonus:
                Draw(bonus);
                break;
            case { } plain:
                Count(plain.rewardId_1, "", "");
                rewardCenter.ClaimAndShowRewardSequence(plain.rewardId_1, DadideZevuzAnalytics.ACTION, EventId, Finish, OnRewardClaimShow);
                break;
            default:
                Unlock();
                break;
        }

        void Draw(DadideZevuzBonusRewardData bonus)
        {
            // In place of a decoration that the player has, the last prize is there twice.
            var first = sanctuaryRewards.IsOwnedDecoration(FindReward(bonus.rewardId_1)) ? bonus.rewardId_3 : bonus.rewardId_1;
            string[] ids = [first, bonus.rewardId_2, bonus.rewardId_3];
            // Shuffled before the cards are made, so a card number stands for the same id when it
            // is shown, counted and claimed.
            MathUtil.Shuffle(ids);
            _view?.ShowAndInitBonusRewards([.. ids.Select(id => FindReward(id)!)], card =>
            {
                // The picked id comes first, then the two left over: card 2 gives the indexes 2, 0
                // and 1.
                Count(ids[card], ids[(card + 1) % ids.Length], ids[(card + 2) % ids.Length]);
                rewardCenter.ClaimRewardWithoutShowSequence(ids[card], DadideZevuzAnalytics.ACTION, EventId);
            }, card => rewardCenter.ShowRewardsSequenceWithoutClaim(ids[card], DadideZevuzAnalytics.ACTION, EventId, Finish, OnRewardClaimShow));
        }

        void Finish()
        {
            AnimateItems(() =>
            {
                // The index is already raised here, so this asks about what remains. The outro
                // comes only when the final target is met and nothing is left to collect.
                if (!IsRewardReadyToCollect() && HasPassedFinalTargetScore)
                    DadideZevuzOutroView.LoadAndCall(ShowOutro, true, true);
                else
                    Unlock();
            });
            if (syncData.GetCurrRewardIndex() > index)
                _view?.LerpCenterScrollRectFromToRewardTier(index, syncData.GetCurrRewardIndex());
            OnRewardClaimed?.Invoke();
        }

        void ShowOutro(DadideZevuzOutroView? outro)
        {
            if (outro == null)
                Unlock();
            else
                outro.Show("gameplay");
        }

        // True tells the caller that the event is over and no reward is pending.
        void Unlock() => OnRewardClaimVisualChange?.Invoke(EventExpiredWithNoPendingReward);
    }

    private string EventId => config.GetActiveEventConfig()?.eventId ?? "";

    private void Count(string rewardId, string left, string alsoLeft)
    {
        analytics.RewardCollected(rewardId, left, alsoLeft);
        syncData.IncrementRewardCollectIndex();
    }

    /// <summary>The one that was just collected moves last in time, so its end is the end of all.</summary>
    private void AnimateItems(Action onFinished)
    {
        // The count already includes the reward just paid: after the third it is 3, and tier 2
        // plays the clip that carries onFinished.
        var (items, collected) = (_view?.GetRewardItemInstancesList ?? [], syncData.GetCurrRewardIndex());
        for (var tier = 0; tier < items.Count; tier++)
            if (tier == collected - 1)
                items[tier].PlayRewardCollectedAnim(onFinished);
            else if (tier < collected)
                items[tier].PlayRewardCollectedtIdleAnim();
            else if (IsReached(tier))
                items[tier].PlayRewardReadyToCollectAnim();
    }
}

/*
 * Leads the player through tracks of gifts, one gift for each newcomer. FindPlace turns the
 * manager's cached numbers into a track and an index, on which the row of items and the next claim
 * build. A click goes through OnCollectButtonClicked and ClaimBook to the server, then Give pays
 * the reward, and OnRewardClaimed refreshes the numbers and moves on. A view must be registered
 * before InitializeRewardItemViews if its items are to be filled. That method also looks for a
 * gift whose answer was lost and pays it through the same Give.
 */
using System.Globalization;

/// <summary>The gifts for newcomers. Everything follows from two numbers: how many came, and how many gifts are still to be taken.</summary>
public interface IFriendReferralProgressionController
{
    void RegisterView(IFriendReferralProgressionView view);

    void InitializeRewardItemViews();

    /// <summary>Asks the server.</summary>
    void HasUnclaimedRewards(Action<bool> callback);

    bool HasUnclaimedRewards();

    void OnCollectButtonClicked();

    void RefreshCollectButtonVisibility();

    int TryGetRewardCountInCurrentRewardTrack();

    /// <summary>How many parts of the meter are full.</summary>
    int GetMeterPoints();

    int GetCurrentRewardTier();
}

public sealed class FriendReferralProgressionController(IFriendReferralConfigWrapper config, IFriendReferralManager manager, IFriendReferralAnalytics analytics,
    IRewardCfgDB rewardCfg, IRewardVisualCfg rewardVisualCfg, IRewardClaimCenter rewardClaimCenter) : IFriendReferralProgressionController
{
    private const int MAX_REWARD_TIERS = 3;
    private const string Prefix = "rw_";

    private const string ERROR_REWARD_NULL_OR_INCORRECT = "FriendReferralProgressionController => reward is null or incorrect";

    private IFriendReferralProgressionView? _view;
    private int currentRewardIndex;
    /// <summary>
    /// Counts on past the last track; GetCurrentRewardTier wraps it into 0 to 2 to choose one.
    /// </summary>
    private int currentRewardTier;

    private FriendReferralRewardTrack? Track => config.TryGetRewardTrack(GetCurrentRewardTier());

    private string? NextRewardId => Track?.rewardIds.ElementAtOrDefault(currentRewardIndex);

    private int Claimed => manager.GetCachedSelfData() is { } data ? data.totalReferred - data.giftsUnclaimed : 0;

    private string Tier => GetCurrentRewardTier().ToString(CultureInfo.InvariantCulture);

    private string TotalReferred => (manager.GetCachedSelfData()?.totalReferred ?? 0).ToString(CultureInfo.InvariantCulture);

    public void RegisterView(IFriendReferralProgressionView view) => _view = view;

    public void InitializeRewardItemViews()
    {
        FindPlace();
        FetchLostGift();
        if (Track is not { } track || _view == null)
            return;
        // Places below the index are taken, those from there up to the meter points wait, and the
        // rest are still to be earned. With 5 gifts, 6 taken and 2 waiting, the index is 1 and the
        // meter 3: place 0 is Claimed, 1 and 2 are ReadyToClaim, 3 and 4 Unclaimed. Zip stops at
        // the shorter row.
        foreach (var (place, (item, id)) in _view.RewardItemViews.Zip(track.rewardIds).Index())
        {
            var reward = rewardCfg.GetIRewards(Prefix + id, false).FirstOrDefault();
            if (reward == null)
                HOKU.Error(ERROR_REWARD_NULL_OR_INCORRECT, HOKU.Topic.FRIEND_REFERRAL, Prefix + id);
            else
                item.InitializeRewardItem(rewardVisualCfg.GetConfig(reward)?.Sprite, reward.GetAmount(), place >= GetMeterPoints() ? FriendReferralRewardItemView.ClaimStatus.Unclaimed
                    : place < currentRewardIndex ? FriendReferralRewardItemView.ClaimStatus.Claimed : FriendReferralRewardItemView.ClaimStatus.ReadyToClaim);
        }
    }

    public void HasUnclaimedRewards(Action<bool> callback) => manager.GetFriendReferralRewardsReadyToClaimCount(count => callback(count > 0));

    public bool HasUnclaimedRewards() => manager.GetCachedSelfData() is { giftsUnclaimed: > 0 };

    /// <summary>
    /// Without a track it is -1, so callers test for a positive number before they divide.
    /// </summary>
    public int TryGetRewardCountInCurrentRewardTrack() => Track?.rewardIds.Length ?? -1;

    public int GetCurrentRewardTier() => currentRewardTier % MAX_REWARD_TIERS;

    public int GetMeterPoints()
    {
        var rewards = TryGetRewardCountInCurrentRewardTrack();
        if (rewards < 1 || manager.GetCachedSelfData() is not { } data)
            return 0;
        // Gifts taken from this track plus those waiting, capped at a full track. With 5 gifts, 4
        // taken and 3 waiting make 7, which shows as 5.
        return Math.Min((data.totalReferred - data.giftsUnclaimed) % rewards + data.giftsUnclaimed, rewards);
    }

    public void RefreshCollectButtonVisibility() => HasUnclaimedRewards(isVisible => _view?.SetCollectButtonVisibility(isVisible));

    /// <summary>A gift is only spent where there is something to give for it.</summary>
    public void OnCollectButtonClicked()
    {
        // Hidden first, so that a second click can't come while the claim runs. A failure or
        // OnRewardClaimed decides anew whether to show it.
        _view?.SetCollectButtonVisibility(false);
        if (NextRewardId is not { Length: > 0 } rewardId)
            return;
        analytics.SendCollectButtonClicked(GetMeterPoints(), GetCurrentRewardTier(), rewardId, Tier, TotalReferred);
        // Numbered by the newcomer it is for, so the name stays the same on a new try until the
        // server has counted the gift.
        var gift = GiftFor(Claimed + 1);
        ClaimBook.Inst.Ask(gift, number => manager.ReduceGiftsUnclaimed(1, number, () => Give(gift, rewardId), () =>
        {
            Locator.Inst.GetRequiredService<IGenericDialogManager>().Alert("Network Error", "Unable to connect to server.");
            RefreshCollectButtonVisibility();
        }));
    }

    private static string GiftFor(int newcomer) => $"gift for newcomer {newcomer}, {PlayerData.GetPlayerData().userId}";

    private void Give(string gift, string rewardId)
    {
        if (ClaimBook.Inst.Close(gift))
            rewardClaimCenter.ClaimAndShowRewardSequence(Prefix + rewardId, "friend_referral", "", OnRewardClaimed);
    }

    /// <summary>The server has counted the gift, and only its answer was lost.</summary>
    private void FetchLostGift()
    {
        // Looks only among gifts the server has counted and takes the lowest number, or 0 if none
        // is open. With 5 gifts to a track, number 7 gives 6 / 5 = 1 and 6 % 5 = 1: the second
        // gift of the second track.
        var lost = Enumerable.Range(1, Claimed).FirstOrDefault(static newcomer => ClaimBook.Inst.IsUnanswered(GiftFor(newcomer)));
        if (lost > 0 && TryGetRewardCountInCurrentRewardTrack() is > 0 and var rewards
            && config.TryGetRewardTrack((lost - 1) / rewards % MAX_REWARD_TIERS)?.rewardIds.ElementAtOrDefault((lost - 1) % rewards) is { Length: > 0 } rewardId)
            Give(GiftFor(lost), rewardId);
    }

    private void OnRewardClaimed()
    {
        analytics.SendCollectOKButtonClicked(GetMeterPoints(), currentRewardTier, NextRewardId, Tier, TotalReferred);
        _view?.RewardItemViews.ElementAtOrDefault(currentRewardIndex)?.SetClaimStatus(FriendReferralRewardItemView.ClaimStatus.Claimed);
        manager.UpdateSelfData(() =>
        {
            // The screen may have been opened anew meanwhile, and have counted the gift already.
            var tier = currentRewardTier;
            FindPlace();
            // Within a track the meter needs no move, for one more taken and one fewer waiting
            // leave their sum alone. A new track refills the row and empties the meter.
            if (currentRewardTier != tier)
            {
                InitializeRewardItemViews();
                _view?.ResetRewardTrackMeter(() => _view?.UpdateMeter(RefreshCollectButtonVisibility));
            }
            RefreshCollectButtonVisibility();
        });
    }

    private void FindPlace()
    {
        var (claimed, rewards) = (Claimed, TryGetRewardCountInCurrentRewardTrack());
        // Earlier tracks are taken to be as long as the current one. With 5 gifts, 7 taken give
        // tier 1 and index 2. Without a track the old place stays.
        if (rewards > 0)
            (currentRewardTier, currentRewardIndex) = (claimed / rewards, claimed % rewards);
    }
}

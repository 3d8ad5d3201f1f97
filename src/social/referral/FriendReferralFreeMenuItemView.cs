/*
 * Drives the friend referral item in the free coins menu. Each time it is enabled it shows the
 * picture of the best reward, asks whether rewards wait to be claimed, and decides on the banner
 * and the guide. A click reports itself, opens the main view and closes the menu.
 */
using System.Collections;

/// <summary>The way to the gifts for newcomers, among the free coins.</summary>
public class FriendReferralFreeMenuItemView : Component
{
    private const string FRIEND_REFERRAL_FREE_COIN_UI_FTUE_CATEGORY = "FRIEND_REFERRAL_FREE_COIN_UI";

    public Image? tierRewardVisualImage;
    public GameObject? notifyBadge;
    public GameObject? newBanner;

    private static IFriendReferralConfigWrapper Config => Locator.Inst.GetRequiredService<IFriendReferralConfigWrapper>();

    private static IFriendReferralAnalytics Analytics => Locator.Inst.GetRequiredService<IFriendReferralAnalytics>();

    /// <summary>Wired to the item.</summary>
    public void OnGoClicked()
    {
        Analytics.SendFreeCoinsInviteClicked();
        Analytics.SendShowMainView(MainViewOpenSource.free_coins_hud);
        // The map state is what the main view returns to when it hides.
        Locator.Inst.GetRequiredService<IFriendReferralMainViewSpawner>().ShowFriendReferralMainView(Services.Of<IEndOfWorldManager>().GetMapState(), null);
        FreeCoinsUIController.Inst.OrNull()?.OnCloseButtonClick();
    }

    protected override void OnEnabled()
    {
        ShowBestReward();
        // Hidden until the answer comes, so a badge from the last time doesn't linger.
        notifyBadge!.SetActive(false);
        // The answer may come after the item has gone, hence the check inside the callback.
        Locator.Inst.GetRequiredService<IFriendReferralProgressionController>().HasUnclaimedRewards(isWaiting => notifyBadge.OrNull()?.SetActive(isWaiting));
        // New is what the guide hasn't shown yet.
        var isNew = Config.IsFreeCoinNewBannerEnabled() && !Services.Of<ILorvaneFtueController>().IsCategoryFinished(FRIEND_REFERRAL_FREE_COIN_UI_FTUE_CATEGORY);
        newBanner!.SetActive(isNew);
        if (isNew)
            UpdateMgr.Inst.StartSequence(GameObject, Introduce());
    }

    private static IEnumerator Introduce()
    {
        // The guide waits until the menu has finished moving; if the menu is gone, the wait ends
        // too.
        while (FreeCoinsUIController.Inst.OrNull()?.InTransitioning == true)
            yield return null;
        Analytics.SendAskForCoinsFTUEShowed();
        LorvaneFtueView.ShowCategory(FRIEND_REFERRAL_FREE_COIN_UI_FTUE_CATEGORY, false, false, "");
    }

    private void ShowBestReward()
    {
        // The config keeps ids without the prefix, so "gift" is looked up as "rw_gift". Without a
        // track or reward the id is just "rw_".
        var id = "rw_" + Config.TryGetCurrentTierLastRewardId();
        // Both the reward and its look must be found; otherwise the image keeps its sprite and the
        // id is logged.
        if (Locator.Inst.GetRequiredService<IRewardCfgDB>().GetSingleReward(id) is { } reward
            && Locator.Inst.GetRequiredService<IRewardVisualCfg>().GetConfig(reward) is { } look)
            tierRewardVisualImage!.Sprite = look.Sprite;
        else
            HOKU.Error("FriendReferralFreeMenuItemController => GetRewardItem = no reward item found for", HOKU.Topic.FRIEND_REFERRAL, id);
    }
}

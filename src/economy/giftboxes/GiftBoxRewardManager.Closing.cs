using System.Collections;

/// <summary>The way out: thanks for what somebody gave, or just the exit.</summary>
public partial class GiftBoxRewardManager
{
    private const float LeaveSeconds = 0.8f;
    private const float OldMusicBlend = 0.25f;
    private const float WinStreakPause = 1;

    private IClubGiftShopAnalytics _analytics => Locator.Inst.GetRequiredService<IClubGiftShopAnalytics>();

    /// <summary>Also what the back button does. A chest that nobody gave is just closed.</summary>
    public void OnClickThankButton()
    {
        if (isThankBtnClicked)
            return;
        isThankBtnClicked = true;
        thankGroupObj.OrNull()?.SetActive(false);
        if (showCollectBtn || string.IsNullOrEmpty(thankId))
        {
            Close();
            return;
        }
        var waiting = new ActivityIndicatorHelper();
        waiting.ShowIndicator();
        ClubsOperationManager.Inst.GiveThanks(thankId, needInbox: true, ignore: false, chestSource, _ =>
        {
            waiting.HideIndicator();
            _analytics.SendThankSendEvent(chestId, senderId ?? "", transactionId, IsWebStoreGift());
            if (this.Exists())
                Close();
        });
    }

    public void OnClickExitButton() => Close();

    /// <summary>Callers run it that end an opening themselves.</summary>
    public IEnumerator OnClickCloseButton()
    {
        if (!string.IsNullOrEmpty(thankId) && !isThankBtnClicked)
            _analytics.SendThankDismissEvent(chestId, senderId ?? "", transactionId, IsWebStoreGift());
        ExitButtonObj.OrNull()?.SetActive(false);
        thankGroupObj.OrNull()?.SetActive(false);
        ClosingOut?.Invoke();
        HideTreasureListItems();
        HideThankYouPanel();
        AnimatorHelper.PlayAnimation(curChest, "Hide");
        yield return LeaveSeconds;
        Hide();
        Jukebox.InstNoCreate?.PlayMusic(lastPlayedMusic, OldMusicBlend);
        if (showCfg is { isBringbackInbox: false })
            yield break;
        if (isFromWinStreak)
            yield return WinStreakPause;
        else if (!isFromLoginStreak && !isFromBouncyChest)
            InboxUIController.LoadAndCall(static inbox => inbox.OrNull()?.Show(), callOnFailure: false, activityIndicator: true);
    }

    public void HideThankYouPanel()
    {
        if (thankYouPanel.Exists() && thankYouPanel.GameObject.ActiveSelf)
            AnimatorHelper.PlayAnimation(thankYouPanel, "Hide");
    }

    protected override void OnDidStartHide()
    {
        base.OnDidStartHide();
        onHideStarted?.Invoke();
    }

    protected override void OnDidFinishHide()
    {
        base.OnDidFinishHide();
        onHideFinished?.Invoke();
        RemoveEventForBackButton();
        ReportUnwatched(isWoodChestRewardVideoEnabled && !woodChestRewardVideoWatched, WoodChestVideo);
        ReportUnwatched(isStarChestRewardVideoEnabled && !starChestRewardVideoWatched, StarChestVideo);
        UnloadBackgroundPrefabInstance();
        Services.Of<IRewardViewDipsService>().TriggerRewardCollected();
    }

    private static void ReportUnwatched(bool isUnwatched, string placement)
    {
        if (isUnwatched)
            AdRewardVideoController.Inst.BrontalAdsShowRewardedOpportunityExpired(placement);
    }

    /// <summary>The sequence outlives the dialog, which unloads itself on the way.</summary>
    private void Close()
    {
        if (isClosing)
            return;
        isClosing = true;
        UpdateMgr.Inst.StartSequence(OnClickCloseButton());
    }

    private void UnloadBackgroundPrefabInstance()
    {
        if (_currentPrefabInstance.Exists())
            _currentPrefabInstance.UnInstantiate();
        _currentPrefabInstance = null;
    }
}

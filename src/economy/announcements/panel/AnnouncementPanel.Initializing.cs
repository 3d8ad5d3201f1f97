/*
 * Fills the panel from a record in one pass, or puts the pass off while the record's pictures are
 * still being fetched ahead. TryInitializePanelWithRetry checks the record, hides the panel,
 * starts the images and then sets buttons, texts and timer. When InitializeImages returns false,
 * both the record's event and a timeout sequence lead to
 * RetryInitializePanelFromCfgImageDownloads, which runs the whole pass again with the stored
 * campaign and controller. A late timeout sees from isInitializationDone and _cfg that the work is
 * done or the record has changed.
 */
using System.Collections;
using System.Globalization;

public partial class AnnouncementPanel
{
    /// <summary>
    /// Fills the panel. While pictures are still being fetched ahead it waits for them, goes on by itself and raises
    /// <see cref="InitializedLater"/>.
    /// </summary>
    public AnnouncementPanelInitResult TryInitializePanelWithRetry(AnnouncementCfg announcement, DIPSCampaignInstanceData? campaign,
        IAnnouncementController? parentController)
    {
        parentAnnouncementController = parentController;
        if (!PanelController.HasValidConfig(announcement))
            return AnnouncementPanelInitResult.FailedDoNotRetry;
        HideUntilBackgroundIsReady();
        isInitializationDone = false;
        // Must come before _cfg is replaced, because the handler is removed from the record held
        // there. A leftover handler would let the old record's downloads restart the pass of the
        // new one.
        if (_cfg != announcement)
            StopListeningForImageDownload();
        (_cfg, announcementId) = (announcement, announcement.id);
        PanelController.Init(announcement);
        dipsCampaign = campaign;
        if (!InitializeImages(announcement))
        {
            // Removing the handler first keeps it to a single subscription when the same record
            // fails here again.
            StopListeningForImageDownload();
            announcement.AllImagesFinishedDownloading += RetryInitializePanelFromCfgImageDownloads;
            AnnouncementPreloader.BumpDownload(announcement);
            UpdateMgr.Inst.StartSequence(GameObject, WaitForPreloadsNoLonger(announcement));
            return AnnouncementPanelInitResult.FailedFromImageInitButRetrying;
        }
        InitializeButtons(announcement);
        InitializeTexts(announcement);
        InitializeTimer(announcement);
        // Has to follow InitializeTimer, which may have switched the timer off. && binds before
        // ||, so the banner shows for an active timer with its background on, or for a title whose
        // red banner isn't off.
        bannerTitleObj.OrNull()?.SetActive(timerObj is { ActiveSelf: true } && !announcement.isTimerBackgroundOff
            || announcement.isShowTitle && !announcement.isRedBannerOff);
        contentObj.OrNull()?.SetActive(announcement.isShowContent);
        coinObj.OrNull()?.SetActive(announcement.isShowCoin && announcement.BgImgUrl == "");
        exitBtnObj.OrNull()?.SetActive(!announcement.isHideExitButton);
        PlaceMoreInfo(announcement);
        animState = announcement.isShowCoinSplash ? ShowWithCoins : ShowWithoutCoins;
        if (announcement.postInitCode != "")
            ReflectionUtil.Eval(announcement.postInitCode);
        if (announcement.isShowMoku && mokuPlayer.Exists())
            UpdateMgr.Inst.StartSequence(GameObject, WaitAndShowMokuIdle());
        else
            mokuPlayer.OrNull()?.GameObject.SetActive(false);
        isInitializationDone = true;
        PanelController.AfterAnnouncementInited(announcement);
        return AnnouncementPanelInitResult.Success;
    }

    /// <summary>The pictures that the panel waited for have come, and it is ready to show.</summary>
    public event Action? InitializedLater;

    private bool hasWaitedForPreloads;

    private void RetryInitializePanelFromCfgImageDownloads()
    {
        StopListeningForImageDownload();
        // After the wait the panel may be gone or have no record. If pictures are still
        // outstanding, the call has subscribed again and InitializedLater isn't raised yet.
        if (this.Exists() && _cfg is { } announcement
            && TryInitializePanelWithRetry(announcement, dipsCampaign, parentAnnouncementController) == AnnouncementPanelInitResult.Success)
            InitializedLater?.Invoke();
    }

    /// <summary>Pictures that don't come end as they do for any other panel: with a word to the player.</summary>
    private IEnumerator WaitForPreloadsNoLonger(AnnouncementCfg announcement)
    {
        yield return WhiteTextureTimeout;
        if (isInitializationDone || _cfg != announcement)
            yield break;
        // The flag is up only during this call, so that InitializeImages passes over the download
        // count. The pictures then get a timeout of their own, so with the limit at 2 the player
        // may wait about 4 seconds in all.
        hasWaitedForPreloads = true;
        RetryInitializePanelFromCfgImageDownloads();
        hasWaitedForPreloads = false;
    }

    private void HideUntilBackgroundIsReady()
    {
        // Without a canvas group the panel can't be made transparent, and the sequence that
        // watches the timeout isn't started either.
        if (!WhiteTextureFix || !CanvasGroup.Exists())
            return;
        (CanvasGroup.Alpha, CanvasGroup.Interactable) = (0, false);
        GameObject.SetActive(true);
        UpdateMgr.Inst.StartSequence(GameObject, BackgroundDownloadTimeout());
    }

    private void InitializeTexts(AnnouncementCfg announcement)
    {
        bannerTitleText.OrNull()?.Text = Text.Inst.TranslateIfContains(announcement.title);
        contentText.OrNull()?.Text = Text.Inst.TranslateIfContains(announcement.content);
    }

    private void PlaceMoreInfo(AnnouncementCfg announcement)
    {
        if (moreInfoObj.Exists())
        {
            var (offset, scale) = announcement.moreInfoButtonOffsetAndScale == ""
                ? (Vector3.zero, moreInfoObjDefaultLocalScale)
                : ParseMoreInfoButtonOffsetAndScale(announcement.moreInfoButtonOffsetAndScale);
            // Starts from the position remembered in OnCreated, so the offsets of repeated passes
            // don't add up. The scale replaces the old one: "10,-5,0,2,2,2" moves the object by
            // (10, -5, 0) and sets its scale to 2 on each axis.
            moreInfoObj.Transform.LocalPosition = moreInfoObjDefaultLocalPosition + offset;
            moreInfoObj.Transform.LocalScale = scale;
        }
        moreInfoBtnObj.OrNull()?.SetActive(announcement.isMoreInfoButton);
    }

    private static (Vector3 Offset, Vector3 Scale) ParseMoreInfoButtonOffsetAndScale(string text)
    {
        var numbers = new float[6];
        try
        {
            var parts = text.Split(',');
            if (parts.Length != numbers.Length)
                throw new FormatException("moreInfoButtonOffsetAndScale does not contain 6 values");
            for (var i = 0; i < numbers.Length; i++)
                numbers[i] = float.Parse(parts[i], CultureInfo.InvariantCulture);
        }
        catch (FormatException exception)
        {
            HOKU.Error("AnnouncementPanel.ParseMoreInfoButtonOffsetAndScale", HOKU.Topic.ANNOUNCEMENT, exception);
        }
        return (new Vector3(numbers[0], numbers[1], numbers[2]), new Vector3(numbers[3], numbers[4], numbers[5]));
    }

    private IEnumerator WaitAndShowMokuIdle()
    {
        yield return null;
        mokuPlayer!.GameObject.SetActive(true);
        mokuPlayer.SetTo(MokuIdle);
    }
}

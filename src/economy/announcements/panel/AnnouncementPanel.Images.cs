/*
 * Fetches the pictures of a panel and reveals the panel once its background is in place.
 * InitializeImages starts the downloads through one UrlToImgState for each picture slot, and the
 * background's state calls OnBackgroundImageReady when it is done. BackgroundDownloadTimeout runs
 * beside this, frame by frame, and lets the controller count the seconds. The states have to exist
 * before a download is asked for, so InitializeImages calls InitUrlToImgStatesSafelyOnce before
 * DownloadImages.
 */
using System.Collections;

public partial class AnnouncementPanel
{
    private const int NarrowBackground = 1024;
    private const int WideBackground = 1200;

    protected List<UrlToImgState>? urlToImgStates;

    private UrlToImgState? btnUrlToImgState;
    private UrlToImgState? titleUrlToImgState;
    private UrlToImgState? timerUrlToImgState;
    private UrlToImgState? bgUrlToImgState;
    private UrlToImgState? btnTwoUrlToImgState;
    private UrlToImgState? btnThreeUrlToImgState;
    private bool isImageReady;

    protected IUrlToImgState TitleState => titleUrlToImgState!;

    /// <summary>Of the background, in pixels, once it is there.</summary>
    public int ImageWidth { get; set; }

    public bool ImageMissing() => bgUrlToImgState?.ImageMissing() == true;

    public bool IsAnnouncementStillHidden() => CanvasGroup.Exists() && CanvasGroup.Alpha < 1;

    /// <summary>
    /// Acts on the record that _cfg holds at this moment. Without a subscription it does nothing.
    /// </summary>
    public void StopListeningForImageDownload() => _cfg?.AllImagesFinishedDownloading -= RetryInitializePanelFromCfgImageDownloads;

    protected virtual void InitUrlToImgStatesSafelyOnce()
    {
        // Several paths come here. A second set of states would subscribe to the same pictures
        // again and could take a downloaded sprite for the template's own.
        if (urlToImgStates != null)
            return;
        urlToImgStates =
        [
            btnUrlToImgState = new UrlToImgState(btnUrlToImg), titleUrlToImgState = new UrlToImgState(titleUrlToImg),
            timerUrlToImgState = new UrlToImgState(timerUrlToImg), bgUrlToImgState = new UrlToImgState(bgUrlToImg),
            btnTwoUrlToImgState = new UrlToImgState(btnTwoUrlToImg), btnThreeUrlToImgState = new UrlToImgState(btnThreeUrlToImg),
        ];
        bgUrlToImgState.onFinishedImageDownload += OnBackgroundImageReady;
    }

    /// <summary>
    /// Puts the background alone on the list, so a slow title or button picture doesn't prolong the
    /// wait. MakeController calls this just before it hands the list to the controller.
    /// </summary>
    protected virtual void SetImagesRequiredToShowAnnouncement()
    {
        InitUrlToImgStatesSafelyOnce();
        requiredImagesToShow = [bgUrlToImgState!];
    }

    protected virtual string GetBgImgUrl() => cfg?.BgImgUrl ?? "";

    /// <summary>Without an address, a picture is the template's own.</summary>
    protected virtual void DownloadImages()
    {
        if (cfg is not { } announcement)
            return;
        btnUrlToImgState!.DownloadOrSetDefault(announcement.ButtonOneCfg?.btnImageUrl ?? announcement.btnImgUrl);
        titleUrlToImgState!.DownloadOrSetDefault(announcement.titleImgUrl);
        timerUrlToImgState!.DownloadOrSetDefault(announcement.timerImgUrl);
        // With an empty address this calls OnBackgroundImageReady before it returns, so the panel
        // can be revealed while its initialization is still running.
        bgUrlToImgState!.DownloadOrSetDefault(GetBgImgUrl());
        if (announcement.ButtonTwoCfg is { } two)
            btnTwoUrlToImgState!.DownloadOrSetDefault(two.btnImageUrl);
        if (announcement.ButtonThreeCfg is { } three)
            btnThreeUrlToImgState!.DownloadOrSetDefault(three.btnImageUrl);
    }

    /// <summary>False while pictures of the record are still being fetched ahead.</summary>
    private bool InitializeImages(AnnouncementCfg announcement)
    {
        if (announcement.imageDownloadCount != 0 && !IgnoreImageDownloadCount && !hasWaitedForPreloads)
            return false;
        InitUrlToImgStatesSafelyOnce();
        DownloadImages();
        if (announcement.BgImgUrl == "")
            return true;
        coinObj.OrNull()?.SetActive(false);
        starburstObj.OrNull()?.SetActive(false);
        return true;
    }

    private void OnBackgroundImageReady(int width)
    {
        // Undoes HideUntilBackgroundIsReady, under the same conditions.
        if (WhiteTextureFix && CanvasGroup.Exists())
        {
            bgUrlToImg.OrNull()?.GameObject.SetActive(true);
            (CanvasGroup.Alpha, CanvasGroup.Interactable) = (1, true);
        }
        if (NotInitializedInfo.Exists())
        {
            NotInitializedInfo.SetActive(false);
            timerText_tmp.OrNull()?.GameObject.SetActive(true);
            SetButtonObjActive(true);
        }
        if (exitBtnObj.Exists() && exitBtnObj.ActiveSelf)
            ChooseExitButton(width);
        isImageReady = true;
        ImageWidth = width;
    }

    private void ChooseExitButton(int width)
    {
        // A width of 1024 still shows the first button, 1100 the second and 1300 the third.
        exitBtnOneObj.OrNull()?.SetActive(width <= NarrowBackground);
        exitBtnTwoObj.OrNull()?.SetActive(width is > NarrowBackground and < WideBackground);
        exitBtnThreeObj.OrNull()?.SetActive(width > WideBackground);
    }

    private IEnumerator BackgroundDownloadTimeout()
    {
        while (panelController == null)
            yield return null;
        panelController.ResetTimeoutTimer();
        // The pictures are asked for later in this same frame.
        yield return null;
        // Ends when the background is in or the time is up. The Tick that reaches the limit may
        // raise the alert, and the next check stops the loop, so it comes once: with a limit of 2
        // and frames of 0.5 seconds it is the fourth Tick.
        while (panelController.NeedsToWaitForRequiredImagesToDownload())
        {
            panelController.Tick(Clock.Delta);
            yield return null;
        }
    }
}

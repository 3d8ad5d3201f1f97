/// <summary>Recommends one of the maker's other apps, and reports when the player gets or removes it.</summary>
public class CrossPromo : Component
{
    public int trackId;
    public string downloadConfirmTitle = "";
    public string downloadConfirmMsg = "";

    /// <summary>Under this key stands whether the game has looked for the app before.</summary>
    public string installCheckedPPKey = "";

    /// <summary>"{0}" is the place of the device's advertising id.</summary>
    public string androidAppUrl = "";
    public string analyticsAppName = "";
    public Sprite? dialogImgSprite;
    public Material? dialogImgSpriteMat;
    public float dialogImgScale = 1;
    public float dialogImgDeltaY;

    private bool isInstalled;

    public static CrossPromo? Inst { get; private set; }

    private static IPlayerPrefsService PlayerPrefs => Services.Of<IPlayerPrefsService>();

    /// <summary>The page of an app, if it has one.</summary>
    internal static void VisitStore(string link) => WebPages.Open(link.Contains("{0}", StringComparison.Ordinal)
        ? string.Format(link, Services.Of<IPlatformInfo>().GetPlatformInfoAsString("googleAdId", ""))
        : link);

    public void ShowPromo()
    {
        var dialogs = Services.Of<IGenericDialogManager>();
        var left = dialogs.imgOriginPos.x;
        dialogs.Confirm(Text.Inst.TranslateIfContains(downloadConfirmTitle), Text.Inst.TranslateIfContains(downloadConfirmMsg),
            Text.Inst.TranslateIfContains("confirm_go"), Text.Inst.TranslateIfContains("maybe_later_button"), yes =>
            {
                dialogs.imgOriginPos = new Vector2(left, dialogs.imgOriginPos.y);
                if (yes)
                {
                    VisitStore();
                    LogCrossPromoGoAnalyticsEvent();
                }
                else
                    LogCrossPromoNoAnalyticsEvent();
            }, sprite_: dialogImgSprite, scaleFactor_: dialogImgScale, posYDelta_: dialogImgDeltaY, mat_: dialogImgSpriteMat);
    }

    public void VisitStore() => VisitStore(androidAppUrl);

    public bool IsInstalled() => InstallationDetectDb.Inst?.IsInstalled(analyticsAppName) ?? false;

    public void CheckInstallation()
    {
        if (!InstallationDetectDb.Inst.Exists())
            return;
        var isNow = IsInstalled();
        if (isNow && !isInstalled)
            OnInstallDetected();
        else if (!isNow && isInstalled)
            OnUninstallDetected();
        isInstalled = isNow;
    }

    public void OnInstallDetected() => XpromoAnalyticHelper.SendInstallDetectedEvent(analyticsAppName);

    public void OnUninstallDetected() => XpromoAnalyticHelper.SendUninstallDetectedEvent(analyticsAppName);

    public void LogCrossPromoGoAnalyticsEvent()
    {
        LorvaneAnalyticsV2.savedData.totalTimesCrossPromoGoClicked++;
        XpromoAnalyticHelper.SendGoClickedEvent(analyticsAppName);
    }

    public void LogCrossPromoNoAnalyticsEvent()
    {
        LorvaneAnalyticsV2.savedData.totalTimesCrossPromoNoClicked++;
        XpromoAnalyticHelper.SendNoClickedEvent(analyticsAppName);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Inst = this;
    }

    protected override void OnFirstStep()
    {
        base.OnFirstStep();
        if (PlayerPrefs.GetInt(installCheckedPPKey) != 0)
        {
            isInstalled = IsInstalled();
            return;
        }
        PlayerPrefs.SetInt(installCheckedPPKey, 1);
        if (IsInstalled())
            XpromoAnalyticHelper.SendAlreadyInstalledEvent(analyticsAppName);
        PlayerPrefs.Save();
    }
}

public class CrossPromoMgr : Component
{
    public CrossPromo[] crossPromos = [];

    public static CrossPromoMgr? Inst { get; private set; }

    public void CheckInstallations()
    {
        foreach (var promo in crossPromos)
            promo.CheckInstallation();
        CrossPromoSwrveMgr.Inst.ProcessSwrveCrossPromoRewards();
    }

    public CrossPromo? GetByTrackId(int trackId) => Array.Find(crossPromos, promo => promo.trackId == trackId);

    protected override void OnCreated()
    {
        base.OnCreated();
        Inst = this;
    }

    protected override void OnDestroyed()
    {
        Inst = null;
        base.OnDestroyed();
    }
}

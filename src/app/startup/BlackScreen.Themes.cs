using System.Collections;

/// <summary>The welcome picture, which follows the theme that the configuration chooses.</summary>
public partial class BlackScreen
{
    public SplashScreenInBuildDb? splashScreenInBuildDb;
    public Interpolator themeTransitionAnim = new(3, Interpolator.SlopeType.Linear, Interpolator.SlopeType.Slow, 0);
    public float themeTransitionMinFrameRate = 30;

    /// <summary>What shows until a theme has covered it.</summary>
    public GameObject? themelessPicture;

    /// <summary>Holds the theme that shows; inactive without one.</summary>
    public Image? splashThemeTransitionGraphic;

    /// <summary>Lies over the picture and brings the next one in.</summary>
    public Image? splashThemeIncomingGraphic;
    public Material splashThemeTransitionMaterial = new(Effect.Wipe);

    /// <summary>How much faster a change goes that somebody waits for.</summary>
    public float themeTransitionRushFactor = 10;

    private CoroutineHandle? waitPlayThemeChangeCoro;
    private Sprite? lastImage;
    private bool waitingForThemeChangeAnim;
    private bool playingThemeChangeAnim;

    private static IUpdateMgrService UpdateManager => Locator.Inst.GetRequiredService<IUpdateMgrService>();

    private bool IsThemeChanging => waitingForThemeChangeAnim || playingThemeChangeAnim;

    private void WatchTheme() => waitPlayThemeChangeCoro = UpdateManager.StartSequence(GameObject, DoWaitForAndMaybePlayThemeChange());

    private void StopWatchingTheme()
    {
        waitPlayThemeChangeCoro?.Stop();
        waitPlayThemeChangeCoro = null;
    }

    private void ForgetThemes()
    {
        if (splashScreenInBuildDb.Exists())
            splashScreenInBuildDb.Unload();
        splashScreenInBuildDb = null;
    }

    private IEnumerator DoWaitForAndMaybePlayThemeChange()
    {
        while (!LorvaneGlobals.Inst.Exists())
            yield return null;
        if (Locator.Inst.GetService<ISplashScreenConfigDb>() is not { } configDb)
            yield break;
        lastImage = splashThemeTransitionGraphic.Exists() ? splashThemeTransitionGraphic.Sprite : null;
        var controller = Locator.Inst.GetRequiredService<ISplashScreenConfigController>();
        var remembered = controller.SavedData;
        if (Locator.Inst.GetRequiredService<ISplashScreenConfigAccess>().IsActive(remembered))
            PlayThemeChange(remembered.Id, Locator.Inst.GetRequiredService<IPrivacyFlowStatus>().IsPastPrivacyFlow);
        for (var lastCount = 0; ; )
        {
            var count = configDb.SplashScreenConfigs?.Count ?? 0;
            if (count != lastCount)
            {
                lastCount = count;
                // Only a theme whose picture came with the game can show now.
                if (configDb.GetActiveSplashScreenConfig(splashScreenInBuildDb) is { } chosen && PlayThemeChange(chosen.Id, false))
                    controller.SetSaveData(chosen);
            }
            yield return null;
        }
    }

    private bool PlayThemeChange(string id, bool rush)
    {
        var image = splashScreenInBuildDb.Exists() ? splashScreenInBuildDb.GetSplashTextureById(id) : null;
        if (!image.Exists() || image == lastImage)
            return false;
        lastImage = image;
        Locator.Inst.GetRequiredService<ISplashScreenAnalytics>().SendWelcomeScreenIdEvent(id);
        // A change that is playing ends on the newest picture.
        if (splashThemeIncomingGraphic.Exists())
            splashThemeIncomingGraphic.Sprite = image;
        UpdateManager.StartSequence(GameObject, DoPlayThemeChange(rush));
        return true;
    }

    private IEnumerator DoPlayThemeChange(bool rush)
    {
        waitingForThemeChangeAnim = true;
        while (playingThemeChangeAnim)
            yield return null;
        waitingForThemeChangeAnim = false;
        if (!splashThemeTransitionGraphic.Exists() || !splashThemeIncomingGraphic.Exists())
            yield break;
        // The change before has already ended on this picture.
        if (splashThemeTransitionGraphic.GameObject.ActiveSelf && splashThemeTransitionGraphic.Sprite == splashThemeIncomingGraphic.Sprite)
            yield break;
        playingThemeChangeAnim = true;
        splashThemeIncomingGraphic.Material = splashThemeTransitionMaterial;
        splashThemeIncomingGraphic.GameObject.SetActive(true);
        var effect = TransitionEffect.Create(splashThemeIncomingGraphic);
        themeTransitionAnim.t = 0;
        themeTransitionAnim.Init();
        BatteryOptimizer.WakeUp(themeTransitionAnim.duration);
        while (!themeTransitionAnim.AtEnd)
        {
            var step = MathF.Min(Clock.Delta, 1 / themeTransitionMinFrameRate);
            effect.SetAlpha(themeTransitionAnim.Advance(waitingForThemeChangeAnim || rush ? step * themeTransitionRushFactor : step, 0f, 1f));
            yield return null;
        }
        splashThemeTransitionGraphic.Sprite = splashThemeIncomingGraphic.Sprite;
        splashThemeTransitionGraphic.GameObject.SetActive(true);
        if (themelessPicture.Exists())
            themelessPicture.SetActive(false);
        splashThemeIncomingGraphic.GameObject.SetActive(false);
        playingThemeChangeAnim = false;
    }
}

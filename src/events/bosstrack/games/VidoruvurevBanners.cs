using System.Collections;

/// <summary>Announces a boss before his level is dealt.</summary>
public interface IVidoruvurevBossLevelCautionBannerController
{
    bool ShouldShowBanner();

    void LoadAndShow();

    IEnumerator DoWaitWhileLoadingAndPlaying();
}

/// <summary>Tells that a boss's time has run out.</summary>
public interface IVidoruvurevTimesUpBannerController
{
    bool ShouldShowBanner();

    void LoadAndShow();

    IEnumerator DoWaitWhileLoadingAndPlaying();
}

/// <summary>Shows a banner in a game against a boss. The game waits for it, but not for ever.</summary>
public abstract class VidoruvurevBannerController<T>(IVidoruvurevEventDataProvider eventDataProvider) where T : Component
{
    private const float LoadingTimeout = 3;

    private CoroutineHandle? showing;

    public bool ShouldShowBanner() => !eventDataProvider.IsCurrentLevelNormalGame();

    public void LoadAndShow() => showing = UpdateMgr.Inst.StartSequence(Sole<T>.DoUse(Show, LoadingTimeout));

    public IEnumerator DoWaitWhileLoadingAndPlaying()
    {
        yield return showing;
    }

    protected abstract void Show(T view);
}

/// <inheritdoc cref="IVidoruvurevBossLevelCautionBannerController"/>
public sealed class VidoruvurevBossLevelCautionBannerController(IVidoruvurevEventDataProvider eventDataProvider)
    : VidoruvurevBannerController<VidoruvurevBossLevelCautionBannerView>(eventDataProvider), IVidoruvurevBossLevelCautionBannerController
{
    private readonly IVidoruvurevEventDataProvider events = eventDataProvider;

    protected override void Show(VidoruvurevBossLevelCautionBannerView view) => view.Show(events.GetCurrentLevelType() == VidoruvurevLevelType.Boss);
}

/// <inheritdoc cref="IVidoruvurevTimesUpBannerController"/>
public sealed class VidoruvurevTimesUpBannerController(IVidoruvurevEventDataProvider eventDataProvider, IVidoruvurevAnalytics analytics)
    : VidoruvurevBannerController<VidoruvurevTimesUpBannerView>(eventDataProvider), IVidoruvurevTimesUpBannerController
{
    protected override void Show(VidoruvurevTimesUpBannerView view)
    {
        view.Show();
        analytics.SendTimeIsUpEvent();
    }
}

/// <inheritdoc cref="IVidoruvurevBossLevelCautionBannerController"/>
public class VidoruvurevBossLevelCautionBannerView : PassingView<VidoruvurevBossLevelCautionBannerView>
{
    public GameObject? miniBossRoot;
    public GameObject? finalBossRoot;

    public void Show(bool isFinalBoss)
    {
        miniBossRoot!.SetActive(!isFinalBoss);
        finalBossRoot!.SetActive(isFinalBoss);
        Play(1, null);
    }
}

/// <inheritdoc cref="IVidoruvurevTimesUpBannerController"/>
public class VidoruvurevTimesUpBannerView : PassingView<VidoruvurevTimesUpBannerView>
{
    public void Show() => Play(1, null);
}

using System.Collections;

public interface IBetUpV2HudButtonView : IHudButtonView
{
    event Action? ViewTicked;

    void ShowFace(BetupTheme theme, bool hasPendingReward, string remainingTime);
}

/// <summary>The way to the event from the map. A prize that waits makes it beckon.</summary>
public sealed class BetUpV2HudButtonController(IBetUpV2Service betupV2, IHUDButtonEventManager hudEventManager, ITimerTextUtils timerTexts)
    : HudButtonController<IBetUpV2HudButtonView>(hudEventManager)
{
    private const string Source = "hud";

    private BetupTheme theme;

    protected override string HudButtonKey => "BetupV2";

    protected override HUDButtonEvent HudButtonShowEvent => HUDButtonEvent.BetupV2AllowedToShow;

    protected override HUDButtonEvent HudButtonHideEvent => HUDButtonEvent.BetupV2MustHide;

    public void OnClickHudButton(string source)
    {
        if (ShouldBeActive())
        {
            // The sanctuary stays beneath its own event, and the way back leads there.
            if (Services.Of<IGameStateMachine>().GetState() == GameStateMachine.State.AnimalSanctuary)
                Services.Of<IAnimalSanctuaryMainController>().UpdateSanctuaryElementsForEventCenter();
            if (theme == BetupTheme.AnimalSanctuary)
                BetupV2AnimalSanctuaryMainView.LoadAndCall(static screen => screen?.Show(Source), false, true);
            else
                BetupV2MainView.LoadAndCall(static screen => screen?.Show(Source), false, true);
        }
        UIAnalyticHelper.SendLegacyUIEvent("betupv2", "main_ui", "entry", source, betupV2.GetCurEventFromCalendar()?.Id);
    }

    protected override void ViewRegistered() => _view.ViewTicked += OnTicked;

    protected override void ViewDestroyed() => _view.ViewTicked -= OnTicked;

    /// <summary>In the animals' sanctuary only what happens there has a button.</summary>
    protected override bool ShouldBeActive() => betupV2.GetCurEventFromCalendar() is { } current && current.IsActive()
        && (Services.Of<IGameStateMachine>().GetState() != GameStateMachine.State.AnimalSanctuary || betupV2.GetTheme(current) == BetupTheme.AnimalSanctuary);

    protected override void ButtonAboutToShow()
    {
        theme = betupV2.GetTheme(betupV2.GetCurEventFromCalendar());
        ShowFace();
    }

    private void ShowFace() => _view.ShowFace(theme, betupV2.IsPendingReward(),
        TimeUtils.ForPennant(timerTexts.GetTimerText(betupV2.GetCurEventFromCalendar()?.GetTimeRemaining() ?? TimeSpan.Zero)));

    private void OnTicked()
    {
        if (ShouldBeActive())
            ShowFace();
    }
}

/// <inheritdoc cref="BetUpV2HudButtonController"/>
public class BetUpV2HudButtonView : HudButtonView, IBetUpV2HudButtonView
{
    private static BetUpV2HudButtonView? instForLiveops;

    public Label? timeText;

    /// <summary>By <see cref="BetupTheme"/>.</summary>
    public GameObject[] faces = [];
    public GameObject? badge;

    private BetUpV2HudButtonController? _controller;
    private CoroutineHandle? heartbeat;

    public event Action? ViewTicked;

    /// <summary>For campaigns.</summary>
    public static void OpenMainScreenFromLiveOps() => instForLiveops.OrNull()?.OnClickBetupV2HudButton("dips");

    /// <summary>Wired to the button.</summary>
    public void OnClickBetupV2HudButton() => OnClickBetupV2HudButton("hud");

    public void OnClickBetupV2HudButton(string source) => _controller?.OnClickHudButton(source);

    public void ShowFace(BetupTheme theme, bool hasPendingReward, string remainingTime)
    {
        for (var face = 0; face < faces.Length; face++)
            faces[face].SetActive(face == (int)theme);
        badge?.SetActive(hasPendingReward);
        timeText?.Text = remainingTime;
    }

    public override void ShowView()
    {
        base.ShowView();
        heartbeat?.Stop();
        heartbeat = UpdateMgr.Inst.StartSequence(GameObject, Beat());
    }

    public override void HideView()
    {
        base.HideView();
        heartbeat?.Stop();
    }

    protected override void RegisterController()
    {
        _controller = new BetUpV2HudButtonController(Services.Of<IBetUpService>().GetBetUpV2()!, Services.Of<IHUDButtonEventManager>(), Services.Of<ITimerTextUtils>());
        _controller.RegisterView(this);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        instForLiveops = this;
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (instForLiveops == this)
            instForLiveops = null;
    }

    private IEnumerator Beat()
    {
        while (true)
        {
            yield return 1f;
            ViewTicked?.Invoke();
        }
    }
}

public class BetUpV2HudButtonSideloaderView : HudButtonSideloaderView
{
    protected override bool IsFeatureEnabled => Services.Of<IBetUpV2CfgDBWrapper>().IsEnabled;
}

/*
 * Puts the season's button on the HUD and turns clicks, from the button or from an announcement,
 * into ViewClicked. RegisterController hands the view to its controller, which listens to that
 * event and drives theme, spinner and dialogs through the interface. The view does not decide what
 * a click opens. By itself it only refreshes the remaining time while it is showing. Announcements
 * reach it through Sole, which it claims when created and leaves when destroyed.
 */
using MainScreenOpenSource = ClubSeasonalEventAnalytics.MainScreenOpenSource;

public interface IClubSeasonalEventHudButtonView : IHudButtonView
{
    event Action<MainScreenOpenSource> ViewClicked;

    void SetThemeFromEvent(string theme);

    void StartSpinner();

    void StopSpinner();

    void ShowFailedToGetEventStatusDialog();

    void ShowNoClubInfo();
}

/// <summary>The way from the map to the club's season.</summary>
public class ClubSeasonalEventHudButtonView : HudButtonView, IClubSeasonalEventHudButtonView
{
    private const float SecondsBetweenTicks = 0.5f;

    public BetterButton? HudButton;

    /// <summary>How long the season still lasts.</summary>
    public Label? TimeLabel;

    private readonly ActivityIndicatorHelper spinner = new();
    /// <summary>
    /// Starts at 0, so the first step on which the button is showing writes the time at once.
    /// </summary>
    private float secondsUntilTick;

    /// <summary>
    /// The empty handler keeps the event from being null, so SendClickEvent can raise it before a
    /// controller listens and after it has let go.
    /// </summary>
    public event Action<MainScreenOpenSource> ViewClicked = static _ => { };

    /// <summary>
    /// Null while there is no button; an announcement's call then does nothing.
    /// </summary>
    private static ClubSeasonalEventHudButtonView? InstForLiveops => Sole<ClubSeasonalEventHudButtonView>.Inst;

    /// <summary>Announcements call this by name.</summary>
    public static void OpenMainScreenFromLiveOps() => InstForLiveops?.SendClickEvent(MainScreenOpenSource.Announcement);

    /// <summary>Wired to the button.</summary>
    public void OnClicked() => SendClickEvent(MainScreenOpenSource.HUD);

    public void SendClickEvent(MainScreenOpenSource source) => ViewClicked(source);

    public void SetThemeFromEvent(string theme) => SetThemeFromList([theme]);

    public void StartSpinner() => spinner.ShowIndicator();

    public void StopSpinner() => spinner.HideIndicator();

    public void ShowFailedToGetEventStatusDialog() =>
        Services.Of<IGenericDialogManager>().Alert("cse_getStatusFailed_title", "cse_getStatusFailed_body");

    public void ShowNoClubInfo() => AnnouncementController.Inst.OrNull()?.ShowAnnouncementById(
        "cse_no_club", showErrorPopupOnTimeout: true, triggerType: DIPSTriggerType.INVALID);

    public override void Show()
    {
        base.Show();
        HudButton.OrNull()?.Interactable = true;
    }

    public override void Hide()
    {
        base.Hide();
        // Show switches this on again, so the button takes clicks only between Show and Hide.
        HudButton.OrNull()?.Interactable = false;
    }

    protected override void RegisterController() => Services.Of<IClubSeasonalEventHudButtonController>().RegisterView(this);

    protected override void OnCreated()
    {
        base.OnCreated();
        Sole<ClubSeasonalEventHudButtonView>.Claim(this);
    }

    protected override void OnDestroyed()
    {
        Sole<ClubSeasonalEventHudButtonView>.Leave(this);
        base.OnDestroyed();
    }

    protected override void OnStep()
    {
        // Goes on counting while the button is hidden, and the reset below is not reached then.
        // After half a second or more out of sight, the time is therefore refreshed on the first
        // step back.
        secondsUntilTick -= Clock.Delta;
        if (secondsUntilTick > 0 || !IsShowing())
            return;
        secondsUntilTick = SecondsBetweenTicks;
        // Without an active event the label keeps its last text.
        if (Services.Of<IClubSeasonalEventDB>().GetActiveEvent() is { } active)
            TimeLabel!.Text = TimeUtils.ForPennant(Services.Of<ITimeUtils>().GetTimeString(active.GetTimeRemaining()));
    }
}

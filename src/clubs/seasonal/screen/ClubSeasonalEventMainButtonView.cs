/// <summary>Leads to the next game of the season, and says how many are left.</summary>
public class ClubSeasonalEventMainButtonView : Component
{
    public BetterButton? betterButton;
    public Label? enabledText;
    public Image? enabledImage;
    public Sprite? hasPlaysSprite;
    public Sprite? noPlaysSprite;
    public Image? entryFeeTypeImage;
    public Sprite? freePlaysSprite;
    public Sprite? paidPlaysSprite;
    public ClubSeasonalEventFreePlayTimerView? freePlayTimer;
    public float secondsPerUpdateTick = 1;

    /// <summary>
    /// Counts down in OnStep. Each Refresh sets it back, so one from MainViewShown also puts off
    /// the next tick.
    /// </summary>
    private float secondsUntilNextTick;

    private static IClubSeasonalEventManager Manager => Services.Of<IClubSeasonalEventManager>();

    private static IClubSeasonalEventDB Config => Services.Of<IClubSeasonalEventDB>();

    private static int FreePlays => Services.Of<IStoreInventory>().GetInventoryCountForRewardType(RewardType.CSE_FREEPLAYS);

    private static int Plays => FreePlays + Services.Of<IStoreInventory>().GetInventoryCountForRewardType(RewardType.CSE_PAID_PLAYS);

    public void MainViewShown()
    {
        var isOpen = Config.IsEventActive() && !Manager.IsCompleted();
        GameObject.SetActive(isOpen);
        if (isOpen)
            Refresh();
    }

    /// <summary>Wired to the button.</summary>
    public void OnClicked()
    {
        // The first of two taps has opened the level already.
        if (LorvanePreGame.Inst.OrNull()?.IsShowing() == true)
            return;
        // The connection is checked before the event and the games left, so a player who is
        // offline gets this message whatever else is true.
        if (Services.Of<IIntegratedNetwork>().NetworkStatusDetector.CurrentStatus != NetworkStatus.Online)
            Services.Of<IGenericDialogManager>().Alert("cse_playWhileOffline_title", "cse_playWhileOffline_body");
        else if (Config.GetActiveEvent() is { } active)
        {
            // With neither free nor paid games left, a tap explains the refresh instead of opening
            // a level.
            if (Plays < 1)
                ClubSeasonalEventFreePlayTimerView.ExplainRefresh(Transform);
            else
                Play(Config.GetLevelConfig(active)!);
        }
    }

    protected override void OnStep()
    {
        secondsUntilNextTick -= Clock.Delta;
        if (secondsUntilNextTick > 0)
            return;
        // A season can be completed while the screen is open, so this is asked again at each tick.
        if (Manager.IsCompleted())
            GameObject.SetActive(false);
        else
            Refresh();
        // Also runs when the button has just been switched off, so that the timer sees the
        // completed season and hides too.
        freePlayTimer?.Refresh();
    }

    private static void Play(IClubSeasonalEventLevelConfig levels)
    {
        var manager = Manager;
        manager.DismissToolTipForProgressingNode();
        Services.Of<IRandomLevelLoader>().PlayNextEventLevel(GameModeKeys.ClubSeasonalEvent, levels, Services.Of<IClubSeasonalEventSyncNamespace>());
        manager.StopScoringItemsOnMainView();
        Services.Of<IClubSeasonalEventAnalytics>().SendPlayButtonEvent();
    }

    private void Refresh()
    {
        secondsUntilNextTick = secondsPerUpdateTick;
        // Must come before the games are counted, or the label could lag one tick behind the
        // refresh.
        Services.Of<IClubSeasonalEventGameEntryRefreshManager>().Update();
        var (plays, free) = (Plays, FreePlays);
        // The singular text is for exactly one game; zero takes the plural like two or more.
        enabledText!.Text = Text.Inst.TranslateIfContains(plays == 1 ? "cse_playButton_play" : "cse_playButton_plays", [$"{plays}"]);
        enabledImage!.Sprite = plays > 0 ? hasPlaysSprite : noPlaysSprite;
        // Free games are shown first: 2 free and 3 paid give the free picture, 0 free and 3 paid
        // the paid one. With none at all it is the free picture again.
        entryFeeTypeImage!.Sprite = plays == 0 || free > 0 ? freePlaysSprite : paidPlaysSprite;
    }
}

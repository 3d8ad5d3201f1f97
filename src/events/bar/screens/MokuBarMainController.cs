/*
 * Runs the bar's main screen: starting paid games, opening the prize and info screens, seating the
 * first guests and closing the event. Game screens are preloaded when the view starts to show, and
 * the play button waits for the game display before it charges and leaves. When all guests are
 * served, navigation is locked and a chain of callbacks leads from congratulations through the
 * final reward and outro to the exit.
 */
using static GameStateMachine;

public interface IMokuBarMainController
{
    void RegisterView(IMokuBarMainView view);

    string GetTimeRemainingText();

    int GetCoinEntryCost();

    bool HasEventExpired();

    void OnClickPlayButton();

    void OnClickPrizesButton();

    void OnClickInfoButton();

    void ToggleMainViewNavigation(bool canNavigate);

    /// <summary>It lies over the bar, and Escape takes it.</summary>
    void OnPrizeShown();

    /// <summary>Once every guest has had a drink, the bar closes.</summary>
    void CheckForEventCompletionAndShowCongratsView();

    void SeatFirstCustomers();
}

/// <summary>Runs the bar: its games, the ways to other screens, and its end.</summary>
public sealed class MokuBarMainController(IUiFullScreenManager fullScreenManager, IHardwareEventUtils hardwareUtils, IGameStateMachine gameStateMachine,
    ITimerTextUtils timerText, ITextWrapper text, ILorvaneApp lorvane, IMokuBarConfigWrapper config, IMokuBarSyncData syncData, IMokuBarCustomerSyncService customers,
    IMokuBarPlayfieldDataLoader playfieldLoader, IMokuBarInfoBubbleController infoBubble, IMokuBarAnalytics analytics, MokuBarRewards rewards,
    IShowIndicatorWhileLoadingAssets indicator)
    : FullScreenViewController<IMokuBarMainView>(fullScreenManager, hardwareUtils), IMokuBarMainController
{
    /// <summary>For campaigns.</summary>
    public static bool IS_DIPS_ELIGIBLE_TO_SHOW() => MokuBarSyncData.Inst.GetCurrentActiveEvent() != null;

    public string GetTimeRemainingText() => HasEventExpired() ? text.GetText(ITimerTextUtils.Expired) : timerText.GetTimerText(config.GetEventTimeRemainingInStr());

    public int GetCoinEntryCost() => config.GetCurrentEventEntryCost();

    public bool HasEventExpired() => syncData.HasCurrentEventExpired();

    public void OnClickPlayButton()
    {
        var cost = GetCoinEntryCost();
        // Nothing starts unless the player can pay. The wait is for the game display that
        // PreloadGameScreens loads; as the bar may have closed meanwhile, the view is checked
        // again before any coins are taken. The cost is the one read at the click.
        if (lorvane.UserCanWager(cost, GameModeKeys.MokuBar))
            indicator.Start(HOKU.Topic.MOKU_BAR, [static () => MokuBarGameHudView.Inst.Exists()], isReady =>
            {
                if (isReady && _view != null)
                    Play(cost);
            });
    }

    public void OnClickPrizesButton()
    {
        // With callOnFailure false the callback isn't asked for when loading fails, and the player
        // just stays at the bar.
        MokuBarMainPrizesView.LoadAndCall(static view => view.OrNull()?.Show(), callOnFailure: false, activityIndicator: true);
        analytics.PrizeClick();
    }

    public void OnClickInfoButton()
    {
        infoBubble.ShowThreePanelFtue();
        analytics.FtueClick();
    }

    public void ToggleMainViewNavigation(bool canNavigate)
    {
        // Once everyone is served, asking for navigation has no effect: even with true the buttons
        // go off and the back button is paused, so the closing sequence can't be interrupted.
        canNavigate &= !rewards.AreAllCustomersRewarded();
        _view?.ToggleButtons(canNavigate);
        VexoHud.Inst.OrNull()?.ToggleTopHudButtons(canNavigate);
        if (canNavigate)
            ResumeBackButtonEvent();
        else
            PauseBackButtonEvent();
    }

    /// <summary>
    /// Closing navigation paused the back button, so it has to be resumed for the prize to be
    /// dismissed.
    /// </summary>
    public void OnPrizeShown() => ResumeBackButtonEvent();

    public void CheckForEventCompletionAndShowCongratsView()
    {
        if (!rewards.AreAllCustomersRewarded())
            return;
        // Locks the bar before the first overlay loads, so no game or other screen can be opened
        // in between.
        ToggleMainViewNavigation(false);
        // Each step starts the next from its callback: congratulations, final reward, outro, exit.
        // Both loads ask for the callback on failure as well, so Play gets null and moves on
        // instead of leaving the player at a locked bar.
        MokuBarCongratsView.LoadAndCall(view => Play(view, () => rewards.ClaimFinalReward(OnPrizeShown, () =>
        {
            // OnPrizeShown resumed the back button for the prize; it is paused again for the
            // outro.
            PauseBackButtonEvent();
            MokuBarOutroView.LoadAndCall(last => Play(last, OnExitClicked), callOnFailure: true, activityIndicator: true);
        })), callOnFailure: true, activityIndicator: true);
    }

    public void SeatFirstCustomers()
    {
        // Both lists must exist and be empty. Missing progress gives null, which doesn't match, so
        // nobody is seated. Nor does a bar where guests were already served get a new first row.
        if (customers.GetRewardedCustomers() is { Count: 0 } && customers.GetActiveCustomersInSortedOrder() is { Count: 0 })
            customers.AddToActiveCustomersList(
                [.. customers.GetAllCustomersConfigDataForActiveEvent().Take(config.MAX_CUSTOMERS_TO_SERVE).Select(static one => one.customerId)]);
    }

    protected override void ViewRegistered()
    {
        _view!.ViewShowStarted += PreloadGameScreens;
        _view.ViewShowFinished += HideMap;
    }

    protected override void ViewDestroyed()
    {
        // Handlers come off before _view is cleared, since the reference is needed to remove them.
        _view!.ViewShowStarted -= PreloadGameScreens;
        _view.ViewShowFinished -= HideMap;
        _view = null;
    }

    /// <summary>
    /// Unloads the preloaded game screens, as no game follows. Starting a game also goes through
    /// Leave but keeps them loaded.
    /// </summary>
    protected override void OnExitClicked()
    {
        MokuBarGameHudView.Unload();
        MokuBarInfoBubbleView.Unload();
        Leave();
        gameStateMachine.TransitionState(State.MokuBarMain, MokuBarMainUiEntranceFlow.GetFromState(), null);
    }

    /// <summary>What can't be loaded must not keep the player from what follows.</summary>
    private static void Play<T>(T? view, Action next) where T : MokuBarOverlayView<T>
    {
        // A view that exists runs next when it is done with it; a missing one is logged and next
        // runs at once, so the chain goes on either way.
        if (view.Exists())
        {
            view.Show(next);
            return;
        }
        HOKU.Error("Failed to load mokubar outro view", HOKU.Topic.MOKU_BAR);
        next();
    }

    private static void HideMap()
    {
        if (IslandController.Inst.OrNull() is { } map && map.IsShowing())
            map.Hide();
    }

    /// <summary>
    /// Loads the game display after the info bubble. The bubble's callback is asked for even on
    /// failure, because the play button waits for the display and mustn't depend on the bubble.
    /// </summary>
    private static void PreloadGameScreens() => MokuBarInfoBubbleView.LoadAndCall(
        static _ => MokuBarGameHudView.LoadAndCall(null, callOnFailure: false, activityIndicator: false), callOnFailure: true, activityIndicator: false);

    private void Play(int cost)
    {
        // Coins are taken only once the loader reports a running game. If none started, the player
        // stays at the bar and pays nothing.
        playfieldLoader.LoadAndPlaySpecialGame();
        if (!playfieldLoader.IsSpecialGameActive)
            return;
        // The cost goes in as a negative change: an entry of 500 lowers the coins by 500.
        // PaidEntry gets the same amount as a positive number.
        PlayerData.GetPlayerData().ChangeCoins(new LevelTokenAdjustment(-cost, GameModeKeys.MokuBar, "", "", 0, -1, -1), true, true, true, false, false);
        PaidEntry.Inst.PayCoins(cost);
        Leave();
    }

    /// <summary>Whoever comes next is told by the state, not by what lay below.</summary>
    private void Leave()
    {
        // Ends a wait for the game display that may still be going when the player exits.
        indicator.Stop();
        _uiPerformanceManager.ClearCurrentlyHiddenScreens();
        _view?.Leave();
    }
}

/// <summary>In some events a level can be played for more than one entry.</summary>
public partial class LorvanePreGame
{
    /// <summary>
    /// Null until a view has loaded, which tells a first showing from a repeated one.
    /// </summary>
    private IBetUpPregameView? _betUpPregameView;

    public void TryShowBetUpMeter()
    {
        if (serviceLocator.GetService<IBetUpService>()?.GetBetUpByGameType(gameType) is not { } betUp || !betUp.CanShowBetup())
            return;
        // A repeated call only starts the loaded view anew for the current kind of game.
        if (_betUpPregameView != null)
        {
            _betUpPregameView.Controller.Init(gameType);
            return;
        }
        // The theme of the current calendar event decides which of the two prefab holders is
        // active.
        var isSanctuary = betUp.GetTheme(betUp.GetCurEventFromCalendar()) == BetupTheme.AnimalSanctuary;
        betupAnimalSanctuaryViewPrefabInstance?.GameObject.SetActive(isSanctuary);
        betupViewPrefabInstance?.GameObject.SetActive(!isSanctuary);
        BetUpPregameView.LoadAndCall(isSanctuary ? betupAnimalSanctuaryViewPrefabInstance : betupViewPrefabInstance, view =>
        {
            // The view may be null; the field then stays null, and the next call tries to load
            // again.
            _betUpPregameView = view;
            view?.Controller.Init(gameType);
        }, false, true);
    }

    public void HideAndResetBetUpMeter()
    {
        if (_betUpPregameView == null)
            return;
        _betUpPregameView.Controller.Reset();
        // Both are released, since the field does not tell which of the two was loaded.
        betupViewPrefabInstance?.UnInstantiate();
        betupAnimalSanctuaryViewPrefabInstance?.UnInstantiate();
        _betUpPregameView = null;
    }

    /// <summary>For who can pay a single entry only.</summary>
    public void LowerBet()
    {
        // The service is set even when no view is loaded; a loaded one is then refreshed to match.
        Services.Of<IBetUpService>().GetBetUpByGameType(gameType)?.SetSeletedMultiplierTier(1);
        _betUpPregameView.OrNull()?.Refresh(1);
    }

    public void SetupBetupV2UI() => SetBetupV2BackgroundVisibility(true);

    public void DisableBetupV2UI() => SetBetupV2BackgroundVisibility(false);

    /// <summary>
    /// The banner stands in for the title block and the palm leaves, so they are shown just when it
    /// is not.
    /// </summary>
    public void SetBetupV2BackgroundVisibility(bool active)
    {
        if (active)
            BetUpV2PregameBannerView.LoadAndCall(betupV2BannerPrefabInstance, null, false, true);
        else
            betupV2BannerPrefabInstance?.UnInstantiate();
        title_block?.SetActive(!active);
        palm_leaves?.SetActive(!active);
    }
}

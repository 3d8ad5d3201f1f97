/*
 * Shows the score view that fits the sub type of a club race game. LoadAndShowClubRaceCounter
 * looks in the dictionary first and otherwise loads the prefab, whose callback stores the view
 * through CacheLoadedClubRaceInGameScoreView. Both ways end in ShowClubRaceCounter, which needs a
 * stored view, a participant and a last game total other than 0. HideLoadedClubRaceCounter hides
 * the views but leaves them stored for the next time.
 */
using static LorvaneActiveGameInfo;

/// <summary>The scores of a race of clubs. Each kind of game has its view, which is loaded once.</summary>
public partial class HudBottomController
{
    [OptionalReference]
    public PrefabInstance? clubRaceInGameTravelScoreViewPI;

    [OptionalReference]
    public PrefabInstance? clubRaceInGameDefenseScoreViewPI;

    [OptionalReference]
    public PrefabInstance? clubRaceInGameAttackScoreViewPI;

    [OptionalReference]
    public PrefabInstance? clubRaceInGameRepairScoreViewPI;

    /// <summary>
    /// The key is the sub type of the game, not the class of the view.
    /// </summary>
    private readonly Dictionary<LorvaneGameSubType, IClubRaceInGameScoreView> _loadedClubRaceInGameScoreViews = [];
    private IGameModeManager? _gameModeManager;
    private IClubRaceSolitaireGameUIManager? _uiManager;
    private IClubRace_CfgDB_Wrapper? _raceCfgDBWrapper;

    /// <summary>
    /// Looked up on first use and then kept. If the service isn't there yet, the next read asks
    /// again.
    /// </summary>
    public IGameModeManager? GameModeManager => _gameModeManager ??= Locator.Inst.GetService<IGameModeManager>();

    public IClubRaceSolitaireGameUIManager? UIManager => _uiManager ??= Locator.Inst.GetService<IClubRaceSolitaireGameUIManager>();

    public IClubRace_CfgDB_Wrapper? RaceCfgDBWrapper => _raceCfgDBWrapper ??= Locator.Inst.GetService<IClubRace_CfgDB_Wrapper>();

    /// <summary>Where a game's points are counted now.</summary>
    public Transform? ClubRaceCounter =>
        _loadedClubRaceInGameScoreViews.Values.OfType<ClubRaceInGameScoreView>().FirstOrDefault(static view => view.GameObject.ActiveSelf)?.animator.OrNull()?.Transform;

    public void ShowClubRaceReminder() => ClubRaceInGameReminderView.LoadAndCall(static view => view?.Show(), false, false);

    public void HideClubRaceReminder() => ClubRaceInGameReminderView.Inst.OrNull()?.Hide();

    public void LoadAndShowClubRaceCounter(LorvaneGameSubType subGameType, float delayForResultsUI)
    {
        // A view that was loaded before is shown directly.
        if (_loadedClubRaceInGameScoreViews.ContainsKey(subGameType))
        {
            ShowClubRaceCounter(subGameType, delayForResultsUI);
            return;
        }
        // A sub type without a case loads nothing and shows nothing.
        switch (subGameType)
        {
            case LorvaneGameSubType.ClubRace_Shields:
                ClubRaceInGameDefenseScoreView.LoadAndCall(clubRaceInGameDefenseScoreViewPI, Keep, false, false);
                break;
            case LorvaneGameSubType.ClubRace_Attack:
                ClubRaceInGameAttackScoreView.LoadAndCall(clubRaceInGameAttackScoreViewPI, Keep, false, false);
                break;
            case LorvaneGameSubType.ClubRace_Repair:
                ClubRaceInGameRepairScoreView.LoadAndCall(clubRaceInGameRepairScoreViewPI, Keep, false, false);
                break;
            // Both use the same prefab and class, but each is stored under its own sub type, so a
            // view kept for Qualify isn't found for Travel.
            case LorvaneGameSubType.ClubRace_Qualify or LorvaneGameSubType.ClubRace_Travel:
                ClubRaceInGameTravelScoreView.LoadAndCall(clubRaceInGameTravelScoreViewPI, Keep, false, false);
                break;
        }

        void Keep(IClubRaceInGameScoreView? view)
        {
            // A failed load leaves no entry, so a later call can try again.
            if (view.Exists())
                CacheLoadedClubRaceInGameScoreView(subGameType, view, delayForResultsUI);
        }
    }

    public void CacheLoadedClubRaceInGameScoreView(LorvaneGameSubType subGameType, IClubRaceInGameScoreView view, float delayForResultsUI)
    {
        // The entry is made only when a load is done, so two calls close together may both load.
        // The first view to arrive is kept and shown; the second only leaves a warning.
        if (_loadedClubRaceInGameScoreViews.TryAdd(subGameType, view))
            ShowClubRaceCounter(subGameType, delayForResultsUI);
        else
            HOKU.Warn($"There is a {nameof(IClubRaceInGameScoreView)} asset for game sub Type {subGameType} already loaded.", HOKU.Topic.NONE);
    }

    public void ShowClubRaceCounter(LorvaneGameSubType subGameType, float delayForResultsUI)
    {
        // Callers from outside may come before the view is loaded. This method does not load it.
        if (!_loadedClubRaceInGameScoreViews.TryGetValue(subGameType, out var view))
        {
            HOKU.Warn($"Unable to find loaded {nameof(IClubRaceInGameScoreView)} for game sub Type {subGameType}", HOKU.Topic.NONE);
            return;
        }
        if (UIManager?.GetParticipant() is not { } participant)
        {
            HOKU.Warn("Participant not found for the current race (ShowClubRaceCounter. Unable to show IClubRaceInGameScoreView", HOKU.Topic.NONE);
            return;
        }
        // The server hasn't told yet what the game was worth.
        if (participant.LastGameTotal == 0)
            return;
        // The image of the shield is set before the view appears. Without an id the view still
        // shows, with the image it already has.
        if (subGameType == LorvaneGameSubType.ClubRace_Shields && view is ClubRaceInGameDefenseScoreView defense
            && GameModeManager?.GetAdditionalInfo() is { Length: > 0 } shieldId)
            defense.SetDefenseImage(RaceCfgDBWrapper?.GetShieldSprite(shieldId)?.sprite);
        view.Show(delayForResultsUI);
    }

    public void HideLoadedClubRaceCounter()
    {
        // Goes through all stored views, since which one is visible isn't recorded.
        foreach (var view in _loadedClubRaceInGameScoreViews.Values)
            view.Hide();
    }
}

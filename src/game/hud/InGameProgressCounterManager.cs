/// <inheritdoc cref="IInGameProgressCounterManager"/>
public sealed class InGameProgressCounterManager(IEventHubFeatureConfig eventHubFeatureConfig, List<IInGameProgressCounterSource> progressCounterSources,
    IHudBottomViewController hudBottomController, IBingoEventManager bingoCardMgr, IBingoV2EventManager bingoV2CardMgr) : IInGameProgressCounterManager
{
    /// <summary>Whether quests count that the player doesn't follow just now.</summary>
    public static bool UseNonEventSources { get; set; } = true;

    /// <summary>
    /// Written only by CheckToShowProgressCounter. Hiding or disabling the counter does not clear
    /// it, so IsShowing tells what was chosen last rather than what is visible.
    /// </summary>
    private InGameProgressCounterType _currentlyShownProgressType;

    public bool IsFeatureEnabled() => eventHubFeatureConfig.IsProgressCounterEnabled();

    /// <summary>The club's season goes on counting over the results.</summary>
    public bool ShouldDisableOnResultsShow() => IsShowing() && !ShouldDisableOnResultsHide();

    /// <summary>
    /// True for the club's season alone, which is thereby left out when the results appear and
    /// disabled when they go.
    /// </summary>
    public bool ShouldDisableOnResultsHide() => _currentlyShownProgressType == InGameProgressCounterType.ClubSeasonalEvent;

    public bool IsShowing() => _currentlyShownProgressType != InGameProgressCounterType.None;

    public void CheckToShowProgressCounter()
    {
        // The order of the list decides, as the first willing source wins. The question also makes
        // a source choose its goal, so it must come before the type and the id are read.
        var source = progressCounterSources.Find(static source => source.ShouldShowProgressCounter());
        _currentlyShownProgressType = source?.GetProgressCounterType() ?? InGameProgressCounterType.None;
        // A missing source gives None, so source cannot be null here. A goal whose kind has no
        // counter type also ends as None and shows nothing.
        if (IsShowing())
            hudBottomController.ShowGenericProgressCounter(_currentlyShownProgressType, source!.GetGoalId());
    }

    public void CheckAndShowBingoProgressButton()
    {
        // Null when there is no game object to ask; both bingo managers are then asked with null.
        var level = Lorvane.Inst.OrNull()?.GetCurrentLSD();
        // One eligible manager is enough, and the second is asked only if the first says no.
        if (bingoCardMgr.IsEligibleToShowInGameBingoProgress(level) || bingoV2CardMgr.IsEligibleToShowInGameBingoProgress(level))
            hudBottomController.ShowBingoProgressButton();
    }

    public void HideProgressCounter()
    {
        // Spares the bar the call if the last check chose no counter.
        if (IsShowing())
            hudBottomController.HideGenericProgressCounter();
    }

    public void DisableProgressCounter()
    {
        if (IsShowing())
            hudBottomController.DisableGenericProgressCounter();
    }

    public void HideBingoProgressButton() => hudBottomController.HideBingoProgressButton();

    public void ShowDadideZevuzScoreCounterHud() => hudBottomController.ShowDadideZevuzScoreCounterHud();

    public void HideDadideZevuzScoreCounterHud() => hudBottomController.HideDadideZevuzScoreCounterHud();

    public void ShowMokuBarInventoryHud() => hudBottomController.ShowMokuBarInventoryHud();

    public void HideMokuBarInventoryHud() => hudBottomController.HideMokuBarInventoryHud();

    public void ShowVidoruvurevLivesHud(Transform livesHudTransform) => hudBottomController.ShowVidoruvurevLivesHud(livesHudTransform);

    public void HideVidoruvurevLivesHud() => hudBottomController.HideVidoruvurevLivesHud();
}

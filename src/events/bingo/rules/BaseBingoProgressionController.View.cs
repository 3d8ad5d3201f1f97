/*
 * Passes display requests on to the registered view and connects the bingo to the progression
 * ride. Until RegisterView is called, the refresh and animation methods do nothing. StartRide
 * hands over this controller itself, so the ride can ask it for its id, for permission and for a
 * next level.
 */
using static GameStateMachine;

// What reaches the screen, and the ride from level to level.
public abstract partial class BaseBingoProgressionController
{
    private IBaseBingoProgressionView? _view;

    public string ProgressionRideId => "bingo_event";

    /// <summary>
    /// A later view replaces the earlier one, so a single view receives the calls.
    /// </summary>
    public void RegisterView(IBaseBingoProgressionView view) => _view = view;

    public void RefreshBingoCellListItemViews(bool isFromDaubMeterFull) => _view?.RefreshBingoCellListItemViews(isFromDaubMeterFull);

    public void RefreshBingoCellListItemViewByIndex(bool isFromDaubMeterFull, int bingoCardIndex) =>
        _view?.RefreshBingoCellListItemViewByIndex(isFromDaubMeterFull, bingoCardIndex);

    public void InitializeBingoGridCard() => _view?.InitializeBingoGridCard();

    public void PlayClaimRewardSequence() => _view?.PlayClaimRewardSequence(0);

    public void PlayBingoCardSwapResetAnim() => _view?.PlayBingoCardSwapResetAnim();

    public void ShowHideBingoGrid(bool show) => _view?.SetAllBingoGridCardViewsActive(show);

    /// <summary>
    /// The game state decides which controller gets the flag, because the bingo can be shown on
    /// either of two screens. In other states the call has no effect.
    /// </summary>
    public void ToggleViewInputs(bool flag)
    {
        switch (gameStateMachine.GetState())
        {
            case State.EventHubMain:
                Services.Of<IEventHubMainController>().ToggleInputBlockerOnMainView(flag);
                break;
            case State.EventHubProgressScreen:
                Services.Of<IEventHubProgressController>().ToggleInputBlockerOnMainView(flag);
                break;
        }
    }

    public void StartRide() => progressionRide.StartRide(this);

    public bool IsAllowedOnRide() => manager.IsBingoEventActiveAndEligible(false);

    /// <summary>For players who have won every level.</summary>
    public TrackAndLevel? GetNextTrackAndLevel() => Services.Of<IBingoLevelSelectorService>().GetRandomTrackAndLevel();
}

/*
 * Closes the pre-game screen and leads back to where it was opened from. The close button, the
 * back button and leaving the club all end in DoCloseButtonClick, whose steps run once per
 * closing, guarded by didStartHiding. It clears the level overrides and the custom look, then
 * picks the way back from the game state if the player closed the screen, and at last waits for
 * the hiding to end.
 */
using System.Collections;
using static GameStateMachine;
using static LorvaneActiveGameInfo;

/// <summary>Back to where the screen was opened from.</summary>
public partial class LorvanePreGame
{
    public CoroutineHandle? OnCloseButtonClick() => OnCloseButtonClick(true);

    /// <param name="playerClosedViaXButton">False when another feature needs the screen out of its way and goes on by itself.</param>
    public CoroutineHandle? OnCloseButtonClick(bool playerClosedViaXButton) =>
        UpdateMgr.Inst.StartSequence(GameObject, DoCloseButtonClick(playerClosedViaXButton), runWhileInactive: true);

    private void OnHideForAndroidBackButton() => WayOff.Take(() => UpdateMgr.Inst.StartSequence(DoCloseButtonClick(true)));

    private IEnumerator DoCloseButtonClick(bool playerClosedViaXButton)
    {
        // A second tap would lead back twice.
        if (didStartHiding)
        {
            // A later call still waits for the hiding, so whoever started it goes on only when the
            // screen is gone.
            yield return WaitHide();
            yield break;
        }
        ClearLevelOverrides();
        fingerObj?.HideFinger();
        // Set before the first yield, so a second close that starts during the wait takes the
        // short way above.
        didStartHiding = true;
        HideAndResetEventIcons();
        DisableCustomUIs();
        if (playerClosedViaXButton)
        {
            // Comes before the rollback, which may read Lorvane.trackId to choose the level on the
            // map.
            ResetLorvaneTrackIdIfClosingFromSuitcasetPregame();
            RollBackScreenOnUiManager();
        }
        ClearProgressionRide();
        showIslandOnHide = true;
        yield return WaitHide();
    }

    private static void ClearLevelOverrides() => Services.Of<ICurrentLevelOverrideConfiguration>().Clear();

    private static void ResetLorvaneTrackIdIfClosingFromSuitcasetPregame()
    {
        if (PlayfieldDataDB.IsBriefcaseTrack(Lorvane.trackId))
            NewUICompatibilityHelper.Inst.OrNull()?.ResetLorvaneTrackId();
    }

    private void RollBackScreenOnUiManager()
    {
        var states = Services.Of<IGameStateMachine>();
        // The stored origin counts only in the GameEntry state. In any other state the origin is
        // taken as Island, which ends in the default branch, as does an origin without a case of
        // its own.
        var origin = states.GetState() == State.GameEntry ? states.GetStateOrigin() : State.Island;
        switch (origin)
        {
            case State.FriendCenterChallenge or State.ClubCompetitionLobby or State.BetUpV2Main or State.BetUpV2AnimalSanctuaryMain:
                states.TransitionState(origin, null, null);
                break;
            case State.ClubRaceMain or State.Club:
                UpdateMgr.Inst.StartSequence(ReturnThroughClouds(states, origin));
                break;
            case State.Vidoruvurev:
                // The target here is GameEntry and not the origin itself, as in the cases above,
                // and the controller hears of the exit first.
                Services.Of<IVidoruvurevPreGameController>().OnExitPreGameScreen();
                states.TransitionState(State.GameEntry, State.Vidoruvurev, null);
                break;
            default:
                uiFullScreenManager.FullScreenDidStartHide(SCREEN_KEY, IslandShowConfig());
                break;
        }
    }

    /// <summary>
    /// The state changes only after the clouds have come in, and sending them away is handed over
    /// as a callback.
    /// </summary>
    private static IEnumerator ReturnThroughClouds(IGameStateMachine states, State origin)
    {
        yield return TransitionManager.TransitionIn(TransType.CLOUDS, 0);
        states.TransitionState(origin, static () => TransitionManager.TransitionOut(0), null);
    }

    /// <summary>The map opens at the level that was offered.</summary>
    private static IslandController.ShowConfig? IslandShowConfig()
    {
        if (IslandController.IsCurrentIslandEndOfWorld())
            return null;
        var config = new IslandController.ShowConfig { fromPregameCloseButton = true };
        // The level is set only for a map track with a game present; otherwise the config tells no
        // more than that the close button was used.
        if (PlayfieldDataDB.IsMapTrack(Lorvane.trackId) && Lorvane.Inst is { } game)
            config.levelNum = game.GetCurrentLevelId();
        return config;
    }

    private void OnLeftClub(ClubModel? clubModel)
    {
        // Other kinds of game stay open when the player leaves the club. This close counts as the
        // player's own, so the way back is taken too.
        if (gameType == LorvaneGameType.ClubSeasonalEvent)
            OnCloseButtonClick();
    }
}

/*
 * Holds the table in which TransitionState looks up a pair of screens, and the helpers that serve
 * as its entries or build them. An entry receives the finishing callback and the caller's params,
 * moves the game, mostly through a To_ method, and has to see that the callback runs, because
 * nothing else lowers currentlyInStateTransition. From the two maps, the club's inner screens are
 * reached in two legs through ThroughClub, while from the club, the pre-game and the results they
 * open directly. A lambda stands where a To_ method needs an argument that the pair itself
 * decides, such as ShowViewSource.PreGame.
 */
using GenericScrollableBackground;
using static GameStateMachine.State;

/// <summary>The ways from screen to screen. Any other pair leads back to the map.</summary>
public partial class GameStateMachine
{
    /// <summary>
    /// Pairs have a direction: (Quest, Island) is here and (Island, Quest) is not, so only the
    /// first is a supported way. A key written twice would not throw, since with this initializer
    /// the later entry silently replaces the earlier one. The entries from ClubCompetitionLobby and
    /// ClubRaceMain to GameEntry just run the callback and leave currentState as it is.
    /// </summary>
    private Dictionary<(State From, State To), Transition> Transitions() => new()
    {
        [(Island, Club)] = ClickClubButton,
        [(Island, FriendCenter)] = To_FriendCenter,
        [(Island, ClubCompetitionLobby)] = ThroughClub(To_ClubCompetitionLobby),
        [(Island, DadideZevuzMain)] = Only(DadideZevuzMain),
        [(Island, ClubRaceMain)] = ThroughClub(To_ClubRaceMain),
        [(Island, MokuBarMain)] = (callBack, _) => To_MokuBarMain(callBack, true),
        [(Island, AnimalSanctuary)] = To_AnimalSanctuary,
        [(Island, Vidoruvurev)] = To_VidoruvurevFromMap,
        [(Island, WheelV2)] = To_WheelV2,
        [(Island, FriendReferralMain)] = To_FriendReferralMain,
        [(Island, BoardGame)] = To_BoardGame,

        [(Club, Island)] = To_IslandPlainly,
        [(Club, FriendCenter)] = To_FriendCenter,
        [(Club, ClubCompetitionLobby)] = To_ClubCompetitionLobby,
        [(Club, EndOfWorldMain)] = To_EndOfWorldMainView,
        [(Club, ClubRaceMain)] = To_ClubRaceMain,

        [(GameEntry, Club)] = To_Club,
        [(GameEntry, FriendCenter)] = LeavePreGameToFriendCenter,
        [(GameEntry, FriendCenterChallenge)] = (callBack, inParams) =>
        {
            // Needed for this pair alone: from GameResult the same To_FriendCenterChallenge is
            // entered without this step.
            ShowMapAndHud();
            To_FriendCenterChallenge(callBack, inParams);
        },
        [(GameEntry, ClubCompetitionLobby)] = To_ClubCompetitionLobby,
        [(GameEntry, BetUpV2Main)] = To_BetupV2Main,
        [(GameEntry, ClubRaceMain)] = To_ClubRaceMain,
        [(GameEntry, Vidoruvurev)] = (callBack, inParams) => To_Vidoruvurev(callBack, inParams, ShowViewSource.PreGame),
        [(GameEntry, BetUpV2AnimalSanctuaryMain)] = To_BetupV2AnimalSanctuaryMain,

        [(GamePlay, DadideZevuzMain)] = Only(DadideZevuzMain),
        [(GamePlay, MokuBarMain)] = (callBack, _) => To_MokuBarMain(callBack, true),

        [(GameResult, GameEntry)] = EnterLevelFromResults,
        [(GameResult, FriendCenterChallenge)] = To_FriendCenterChallenge,
        [(GameResult, ClubCompetitionLobby)] = To_ClubCompetitionLobby,
        [(GameResult, ClubCompetitionPlayfield)] = To_ClubCompetitionPlayfield,
        [(GameResult, BetUpV2Main)] = To_BetupV2Main,
        [(GameResult, ClubRaceMain)] = To_ClubRaceMain,
        [(GameResult, ClubRaceCutscene)] = (callBack, _) => To_ClubRaceCutscene(callBack, null),
        [(GameResult, Vidoruvurev)] = (callBack, inParams) => To_Vidoruvurev(callBack, inParams, ShowViewSource.ResultsScreen),
        [(GameResult, BetUpV2AnimalSanctuaryMain)] = To_BetupV2AnimalSanctuaryMain,

        [(FriendCenter, Island)] = To_IslandPlainly,
        [(FriendCenter, Club)] = To_Club,
        [(FriendCenter, GameEntry)] = Only(GameEntry),
        [(FriendCenter, FriendCenter)] = (callBack, inParams) => To_FriendCenter_Tab(callBack, ParseFriendCenterTabFromParams(inParams)),
        [(FriendCenter, EndOfWorldMain)] = To_EndOfWorldMainView,

        [(Quest, Island)] = To_IslandPlainly,

        [(EventHubMain, Island)] = To_Island,
        [(EventHubMain, EndOfWorldMain)] = To_EndOfWorldMainView,
        [(EventHubMain, AnimalSanctuary)] = To_AnimalSanctuary,

        [(FriendCenterChallenge, FriendCenter)] = (callBack, _) => To_FriendCenter(callBack, PlayTab),

        [(ClubCompetitionLobby, Club)] = To_Club,
        [(ClubCompetitionLobby, GameEntry)] = (callBack, _) => callBack(),
        [(ClubCompetitionLobby, ClubCompetitionPlayfield)] = To_ClubCompetitionPlayfield,
        [(ClubCompetitionPlayfield, ClubCompetitionLobby)] = To_ClubCompetitionLobby,

        [(EndOfWorldMain, Club)] = ClickClubButton,
        [(EndOfWorldMain, FriendCenter)] = To_FriendCenter,
        [(EndOfWorldMain, ClubCompetitionLobby)] = ThroughClub(To_ClubCompetitionLobby),
        [(EndOfWorldMain, DadideZevuzMain)] = Only(DadideZevuzMain),
        [(EndOfWorldMain, MokuBarMain)] = (callBack, _) => To_MokuBarMain(callBack, true),
        [(EndOfWorldMain, AnimalSanctuary)] = To_AnimalSanctuary,
        [(EndOfWorldMain, Vidoruvurev)] = To_VidoruvurevFromMap,

        [(DadideZevuzMain, Island)] = To_IslandAfterSpecialGame,
        [(DadideZevuzMain, EndOfWorldMain)] = To_EndOfWorldMainView,

        [(ClubRaceMain, Club)] = To_Club,
        [(ClubRaceMain, GameEntry)] = (callBack, _) => callBack(),
        [(ClubRaceMain, ClubRaceCutscene)] = To_ClubRaceCutscene,
        [(ClubRaceCutscene, ClubRaceMain)] = To_ClubRaceMain,

        [(MokuBarMain, Island)] = To_IslandAfterSpecialGame,
        [(MokuBarMain, EndOfWorldMain)] = To_EndOfWorldMainView,
        [(MokuBarMain, MokuBarMainPrizes)] = Only(MokuBarMainPrizes),
        [(MokuBarMainPrizes, MokuBarMain)] = (callBack, _) => To_MokuBarMain(callBack, false),

        [(AnimalSanctuary, Island)] = To_Island,
        [(AnimalSanctuary, EventHubMain)] = To_EventHubMain,
        [(AnimalSanctuary, EndOfWorldMain)] = To_EndOfWorldMainView,
        [(AnimalSanctuary, AnimalHabitat)] = To_AnimalHabitat,
        [(BetUpV2AnimalSanctuaryMain, AnimalSanctuary)] = To_AnimalSanctuary,
        [(AnimalHabitat, Island)] = To_IslandPlainly,
        [(AnimalHabitat, EndOfWorldMain)] = To_EndOfWorldMainView,
        [(AnimalHabitat, AnimalSanctuary)] = To_AnimalSanctuary,
        [(AnimalHabitat, AnimalReturn)] = To_AnimalReturn,
        [(AnimalReturn, Island)] = To_IslandPlainly,
        [(AnimalReturn, AnimalHabitat)] = To_AnimalHabitat,

        [(Vidoruvurev, Island)] = To_IslandPlainly,
        [(Vidoruvurev, EndOfWorldMain)] = To_EndOfWorldMainView,

        [(WheelV2, Island)] = To_IslandPlainly,
        [(BoardGame, Island)] = To_IslandPlainly,
        [(FriendReferralMain, Island)] = To_IslandPlainly,
        [(FriendReferralMain, EndOfWorldMain)] = To_EndOfWorldMainView,
        [(FriendReferralMain, FriendCenter)] = To_FriendCenter,
    };

    /// <summary>The screen opens by itself; only the state changes here.</summary>
    private Transition Only(State state) => (callBack, _) =>
    {
        // The caller's params are dropped, and the state gets null for them and for its close
        // callback. Going from Island to DadideZevuzMain, currentState is already DadideZevuzMain
        // and priorState is Island when callBack runs.
        SetState(state, null, null, false);
        callBack();
    };

    /// <summary>
    /// The first leg is the club button, the second is final, which alone gets the caller's
    /// callback and params. From Island to ClubRaceMain the order is ClickClubButton,
    /// To_ClubRaceMain, then callBack. Once keeps a button that calls back twice from opening the
    /// last screen twice; if it does not call back, final does not run and the transition stays
    /// open.
    /// </summary>
    private Transition ThroughClub(Transition final) =>
        (callBack, inParams) => ClickClubButton(Once(() => final(callBack, inParams)), null);

    /// <summary>The button's own way into the club, with all that it may ask the player.</summary>
    private void ClickClubButton(Action callBack, object? inParams)
    {
        // OnClicked takes only the callback, so inParams reach the club just in the other branch,
        // when there is no button to click.
        if (ClubHudButtonController.Inst.Exists())
            ClubHudButtonController.Inst.OnClicked(callBack);
        else
            To_Club(callBack, inParams);
    }

    /// <summary>
    /// The order matters: GameStateFriendCenter.SetState only remembers its close callback and does
    /// not touch the HUD, so the screen beneath must be in place first. The pre-game is therefore
    /// closed and the map and HUDs are shown before the friend centre opens over them.
    /// </summary>
    private void LeavePreGameToFriendCenter(Action callBack, object? inParams)
    {
        if (LorvanePreGame.Inst.Exists())
            LorvanePreGame.Inst.OnCloseButtonClick(false);
        ShowMapAndHud();
        To_FriendCenter(callBack, inParams);
    }

    /// <summary>
    /// Hands the chosen track and level to Lorvane and reports the transition as done. It does not
    /// call SetState itself.
    /// </summary>
    private void EnterLevelFromResults(Action callBack, object? inParams)
    {
        try
        {
            // The params must be a TrackAndLevel; null or another type throws inside this try and
            // ends up in the log.
            var level = (TrackAndLevel)inParams!;
            Lorvane.Inst!.SetLevelToBeLoaded(level.trackId, level.level, true, false, Lorvane.INVALID_OVERRIDE_LEVEL_INDEX, false, "");
        }
        catch (Exception exception)
        {
            HOKU.Error("Transition_From_GameResult_To_GameEntry", HOKU.Topic.GAME_STATE, exception);
        }
        // Stands outside the try so that it runs after a failure too. Otherwise one bad parameter
        // would leave currentlyInStateTransition true.
        callBack();
    }
}

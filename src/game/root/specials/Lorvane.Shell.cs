using static LorvaneActiveGameInfo;

/// <summary>Small questions and one-step operations of the screens around the table.</summary>
public partial class Lorvane
{
    public bool IsMapShowing() => IslandController.CurrentController is { } map && map.Exists() && map.IsShowing();

    public bool IsHomeScreenShowing() => HomeMap.IsShowing;

    public bool IsResultsShowing() => showResults;

    public bool IsGameEntryCostPaid() => isGameEntryCostPaid;

    public void SetGameEntryCostPaidState(bool isPaid) => isGameEntryCostPaid = isPaid;

    public void SetClubSeasonalEventDoublerState(bool isActive) => isClubSeasonalEventDoublerActive = isActive;

    public bool IsClubSeasonalEventDoubleActive() => isClubSeasonalEventDoublerActive;

    public bool ClubCompetitionMode() => ActiveGameType == LorvaneGameType.ClubCompetition;

    public Card? LastCardClearedClicked() => lastCardClearedClicked;

    public IStockCardsAnalyticHelper StockCardsAnalyticHelper() => Services.Of<IStockCardsAnalyticHelper>();

    public ICardAnalyticHelper CardAnalyticHelper() => Services.Of<ICardAnalyticHelper>();

    public void SetUpGameAfterDealingCards() => SetupMokuBarGameIfShould();

    /// <summary>Requested once after login, so that it stands before the start-up barrier passes.</summary>
    public void LoadGameStateMachine() => _ = Locator.Inst.GetRequiredService<IGameStateMachine>();

    public IGameHUD GetGameHUD() => ActiveGameType switch
    {
        LorvaneGameType.DadideZevuz =>
            new DadideZevuzGameHUD(this, Services.Of<IDadideZevuzInGameHudController>(), SpecialGamesManager.GetInstance),
        LorvaneGameType.MokuBar => new MokuBarGameHud(this, Services.Of<IMokuBarGameHudController>(), SpecialGamesManager.GetInstance,
            Services.Of<IInGameProgressCounterManager>(), Services.Of<IMokuBarGameFruitCardsList>()),
        _ => new GoldStarGameHUD(this),
    };

    public void HideGameOverHudIfShowing()
    {
        if (HudBottomController.Inst is not { IsShowing: true } bar || !bar.Exists())
            return;
        bar.endGameGrp.DisableClick();
        if (LorvaneHUD.Inst.Exists())
            LorvaneHUD.Inst.HideEndGameButton();
    }

    public void EnableMoreCardsGroupIfShowing()
    {
        if (HudBottomController.Inst is { } bar && bar.Exists() && bar.moreCardsGrp.IsShowing)
            bar.moreCardsGrp.EnableClick();
    }

    public CoroutineHandle? AskPlayerToRateTheGame(int currentLevelId) => UpdateMgr.Inst.StartSequence(GameObject, DoRateGame(currentLevelId));

    /// <summary>What was taught on the pre-game screen goes with it.</summary>
    public void OnPregameScreenHide(Dispatcher? sender)
    {
        if (LorvaneFtueView.IsShowing())
            LorvaneFtueView.Inst?.Hide();
    }

    /// <summary>Whether the level teaches what the player has to learn next.</summary>
    public static bool IsLevelFirstCompletionTutorial(PlayfieldData level) =>
        LorvaneFtueSequenceController.Inst is { } tutorials && tutorials.Exists() && tutorials.tutorialState == level.playfieldTutorialState
        || LorvaneFtueSequenceController.IsNonSequenstialTutorial(level.playfieldTutorialState);

    private void RecordAnyClubCompetitionData(bool wasCompletionStarEarned, bool wasStreakStarAcheived, bool wasSpeedStarAcheived)
    {
        if (!ClubCompetitionMode())
            return;
        try
        {
            var competition = Services.Of<IClubCompetitionUIManager>();
            if (!competition.MemberIsAllowedToQualifyForCurrentEvent() && competition.DeductPlayCountAtEndOfGame())
                competition.PostPlay(null);
            Services.Of<IClubCompetitionGameScoreService>().SaveShovels(wasCompletionStarEarned, wasStreakStarAcheived, wasSpeedStarAcheived);
        }
        catch (Exception exception)
        {
            HOKU.Error("Exception in RecordAnyClubCompetitionShovelsEarned", HOKU.Topic.SOLITAIRE_GAME, exception);
        }
    }
}

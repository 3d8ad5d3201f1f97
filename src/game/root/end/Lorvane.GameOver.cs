using static LorvaneActiveGameInfo;
using static PowerUp;

/// <summary>When a game is over, and the ways to end it.</summary>
public partial class Lorvane
{
    private const float EndGameButtonDelay = 0.5f;

    private static bool IsBeforeDeal => LorvaneFtueSequenceController.Inst is { preDeal: true };

    public bool AnyMovesLeft()
    {
        var playable = coreGame.PlayfieldCards().GetPlayableCards();
        for (var i = 0; i < playable.Count; i++)
            if (CheckCardClearable(playable[i], false, false, false))
                return true;
        return false;
    }

    public bool IsGameOver(bool onlyCheckPFCards)
    {
        if (IsBeforeDeal)
            return false;
        if (MustClearCardCount() == 0)
            return true;
        return !onlyCheckPFCards && coreGame.StockCards().AreEmpty() && !AnyMovesLeft() && !redealing;
    }

    /// <summary>Ends a game that is won. One without moves waits for the player, who may buy more cards.</summary>
    public void CheckGameOver(bool onlyCheckWin, bool isLastCardClearedFromBoomerang)
    {
        if (IsGameOver(true))
        {
            PlayerAssist().SetAssistingPlayer(false);
            HideOffers();
            EndGame(null, isLastCardClearedFromBoomerang, false);
        }
        else if (!onlyCheckWin && ShouldShowEndGameButton())
            UpdateMgr.Inst.StartSequence(DoShowEndGameButton(EndGameButtonDelay));
    }

    public void EndGame(Dispatcher? sender, bool isLastCardClearedFromBoomerang, bool isOutOfTime)
    {
        // Without a game to end, the back button has to go on working.
        if (LorvaneActiveGameInfo.Inst is not { } info || !info.Exists())
        {
            GetGameHud?.UpdateCardsLeft();
            return;
        }
        var hardware = Services.Of<IHardwareEventUtils>();
        hardware.PauseBackButton("Lorvane EndGame");
        hardware.UnregisterBackButtonEvent("Lorvane", OnBackButton);
        GetGameHud?.UpdateCardsLeft();
        if (info.ActiveGameType == LorvaneGameType.SeasonalEvent)
            StopAnyMiniMokuTimers();
        var keepsFlags = info.ActiveGameType is not (LorvaneGameType.SeasonalEvent or LorvaneGameType.DadideZevuz);
        UpdateMgr.Inst.StartSequence(DoGameEnded(keepsFlags && isLastCardClearedFromBoomerang, keepsFlags && isOutOfTime));
    }

    public void ForfeitGame()
    {
        HideOffers();
        Services.Of<ILevelAnalyticHelper>().SendEventForParams(
            new QuitGameResultLevelEventParams((int)gameDuration, AnyItemsUsedThisLevel(), AnyUsefulItemsUsedThisLevel()));
        EndGame(null, false, false);
    }

    public bool AnyItemsUsedThisLevel() => myActivePowerUps != PowerUpType.None || wildUsedThisLevel || volcanoUsedThisLevel
        || Services.Of<IUndoAction>().DidUse || Services.Of<IMoreCardsFeature>().DidUseThisGame();

    /// <summary>What helps to win, and not only to earn.</summary>
    public bool AnyUsefulItemsUsedThisLevel() => (myActivePowerUps & HazardCures.Boosters) != 0 || wildUsedThisLevel || volcanoUsedThisLevel
        || Services.Of<IMoreCardsFeature>().DidUseThisGame();

    private void HideOffers()
    {
        showBuyWildCard = false;
        if (LorvaneWildUI.Inst is { } wild && wild.Exists())
            wild.Hide();
        if (LorvaneFtueSequenceController.Inst is { } tutorials && tutorials.Exists())
            tutorials.HideArrow();
        if (LorvaneHUD.Inst is { } hud && hud.Exists())
            hud.HideEndGameButton();
    }
}

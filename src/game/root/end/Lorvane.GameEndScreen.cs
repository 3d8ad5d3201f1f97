using static LorvaneActiveGameInfo;

/// <summary>What leaves the screen, or is noted, when a game ends.</summary>
public partial class Lorvane
{
    private const int CloseCall = 5;

    private void RecordLastCardCleared(bool fromBoomerang, bool reportsBingo)
    {
        var waste = coreGame.WastePileCards();
        lastCardCleared = IsDoubleWasteEnabled() ? lastCardClearedClicked
            : fromBoomerang && IsBoomerangActiveForCurrentLorvaneLevel ? waste.SecondWasteCard()
            : waste.AreNotEmpty() ? waste.TopWasteCard() : null;
        if (specialLastCardCleared.Exists())
            (lastCardCleared, specialLastCardCleared) = (specialLastCardCleared, null);
        if (reportsBingo && HudBottomController.Inst is { } bar && bar.Exists())
            bar.ToggleBingoInfoBtn(false);
    }

    private void CelebrateTimeWon()
    {
        (GetGameHud as IGoldStarGameHUD)?.PlayTimeWonAnim();
        if (ActiveGameType != LorvaneGameType.Vidoruvurev && LorvaneZuvAnimController.Inst.Exists())
            LorvaneZuvAnimController.Inst.playZuvJumpVert();
    }

    /// <summary>While the cards still fall.</summary>
    private void SayHowClose()
    {
        var left = coreGame.PlayfieldCards().NumberOfCardsLeft();
        ShowBanner(string.Format(Text.Inst.TranslateIfContains(left switch { 1 => "lost_by_one", <= CloseCall => "lost_by_few", _ => "lost" }), left), null);
    }

    private void LeaveGameBehind(EndedGame game)
    {
        if (!game.Won && GetGameHud is IGoldStarGameHUD stars && stars.WasStreakStarAchieved())
            stars.HideStreakStarAcheivedAsGameWasNotWon();
        if (Jukebox.InstNoCreate is { } jukebox)
            jukebox.PlayMusic(MapMusic);
        HideTutorialArrow();
        if (game is { Won: true, ScoringOff: false } && !ShouldSkipWinSequence())
            StartEndOfLevelWinSequenceOnCamerasAndModels();
    }

    private void TellLastGame(EndedGame game)
    {
        if (Locator.Inst.GetService<ILorvaneLastGameInfo>() is not { } last)
            return;
        last.SetLastTrackAndLevelFinished(trackId, GetCurrentLevelId());
        last.SetLastLevelResult(game.Won);
        last.SetLastGamePlayfieldCardLeft(coreGame.PlayfieldCards().NumberOfCardsLeft());
        last.SetLastGameTimeLeft(game.TimeLeft);
    }

    private void CleanScreen()
    {
        if (VexoHud.Inst.Exists())
            VexoHud.Inst.ToggleTopHudButtons(false);
        if (AllowToSkipWinSequence() && SkipWinSequenceBtnController.Inst.Exists())
            SkipWinSequenceBtnController.Inst.Show();
        if (IsBoomerangActiveForCurrentLorvaneLevel)
            Locator.Inst.GetService<BoomerangCardCtrl>()?.ResetBoomerangStatesOnEndGame();
        if (IsKangarooCardActiveForCurrentLevel())
            Services.Of<IKangarooCardManager>().HideKangarooCard();
        hazardFlyingService.GameEnded();
        HideGameHudUIs();
        TablePart.ForEach(static part => part.End());
    }

    private void HideGameHudUIs()
    {
        if (LorvaneHUD.Inst.Exists())
            LorvaneHUD.Inst.HideEndGameButton();
        if (BoosterHUD.Inst.Exists())
            BoosterHUD.Inst.Hide();
        // Nobody buys help for a game that a volcano has won meanwhile.
        LorvaneUpsellBoosterUIController.Inst.OrNull()?.Hide();
        if (HudBottomController.Inst is not { } bar || !bar.Exists())
            return;
        bar.wildGrp.Hide();
        bar.volcanoGrp.Hide();
        bar.undoGrp.Hide();
        bar.HideLoginButton(false);
        if (IsDoubleWasteEnabled() && bar.doubleWasteGrp.Exists())
            bar.doubleWasteGrp.Hide();
    }
}

/*
 * Walks the player through a whole game, from the guide's first words to the win, with the clock
 * stopped. Teach starts two coroutines that run beside it: one turns off the gold star panel when
 * it appears, the other keeps the top buttons locked while the guide's dialog is open. Their
 * handles are kept in fields so that End can stop them and unlock the buttons.
 */
using System.Collections;

namespace LorvaneGame.FTUE;

/// <summary>The first game on the intro island, with little else on the screen.</summary>
public sealed class TutorialSequenceIsland0aLv1Basic(IUpdateMgrService updateMgr, IGameStateMachine gameStateMachine,
    ICardHighlighter cardHighlighter, IPlayerAssist playerAssist, GoldStarHUDController goldStarHudCtrl)
    : TableLesson(updateMgr, LorvaneFtueType.Island0aLevel2StockPile)
{
    private const float Check = 0.1f;
    private const int CardsLeftToBelieve = 11;

    /// <summary>
    /// Inside the methods the name means this field, so the constructor parameter serves only to
    /// fill it and the base class.
    /// </summary>
    private readonly IUpdateMgrService updateMgr = updateMgr;
    private CoroutineHandle? goldStarHudCheckHandle;
    private CoroutineHandle? vexoButtonsCheckHandle;

    protected override IEnumerator Teach(LessonTable table)
    {
        var game = table.Game;
        gameStateMachine.SetState(GameStateMachine.State.GamePlayFTUE, null, null, false);
        table.StopClock();
        goldStarHudCheckHandle = updateMgr.StartCoroutine(KeepStarsAway(game));
        vexoButtonsCheckHandle = updateMgr.StartCoroutine(LockTopHudWhileGuideSpeaks(game));
        table.Allow(cards: false, stock: false);
        SetTopHud(false);
        table.SayInDialog(LorvaneFtueKeys.ISLAND0a_LEVEL_1_MATCHING_2);
        Report(0);
        yield return 1.5f;

        table.Allow(cards: true, stock: false);
        if (game.AnyMovesLeft())
            yield return cardHighlighter.ShowCardHighlighter(TutorialArrowType.PlayablePFCards);
        playerAssist.ShowPlayerAssist(WholeGame, MovesUntilHint, 2, false);
        table.Allow(cards: true, stock: true);
        Report(1);
        // A count of 12 still waits and 11 goes on; by then the guide has said enough, and only
        // the win is left to wait for.
        yield return table.Until(() => game.MustClearCardCount() <= CardsLeftToBelieve, 0.2f);
        table.Guide.HideOnboardingTutorialSequence();
        Report(2);
        yield return AdvanceWhenWon(table);
    }

    protected override void End(LessonTable table)
    {
        base.End(table);
        SetTopHud(true);
        // A handle is still null if the lesson ends before Teach has started its coroutine.
        goldStarHudCheckHandle?.Stop();
        vexoButtonsCheckHandle?.Stop();
    }

    private static void SetTopHud(bool on)
    {
        if (VexoHud.Inst is not { } hud || !hud.Exists())
            return;
        hud.vexoButton.OrNull()?.Interactable = on;
        hud.buyButtonNew.OrNull()?.Interactable = on;
    }

    private static void Report(int step) => FTUEAnalyticHelper.SendEventForParams(new TutorialIsland0aLevel1SequenceStepFTUEEventParams(step));

    private static IEnumerator LockTopHudWhileGuideSpeaks(Lorvane game)
    {
        // Teach starts this before it opens the dialog. Without the wait the first look could find
        // no dialog and unlock the buttons at once.
        yield return Check;
        if (!game.isPlayingGame)
            yield break;
        if (LorvaneFtueView.IsShowing())
            SetTopHud(false);
        while (LorvaneFtueView.IsShowing())
            yield return Check;
        SetTopHud(true);
    }

    private IEnumerator KeepStarsAway(Lorvane game)
    {
        while (game.isPlayingGame && !goldStarHudCtrl.IsShowing())
            yield return null;
        // The loop also ends when the game does, and then the panel is left alone.
        if (game.isPlayingGame)
            goldStarHudCtrl.TurnOffPanel();
    }
}

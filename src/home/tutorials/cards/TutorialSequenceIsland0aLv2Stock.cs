/*
 * Teaches the stock at the moment the player needs it. Teach first lets the player reach a streak
 * of 4, then waits until no move is left, locks the table, and has the guide point at the stock.
 * Once a move is possible again the words go, and the lesson ends with the win.
 */
using System.Collections;

namespace LorvaneGame.FTUE;

/// <summary>The second game on the intro island: what to do when no card fits.</summary>
public sealed class TutorialSequenceIsland0aLv2Stock(IUpdateMgrService updateMgr, ICardHighlighter cardHighlighter, IPlayerAssist playerAssist)
    : TableLesson(updateMgr, LorvaneFtueType.Island0bLevel1CompletionStar)
{
    private const int CARDS_BEFORE_STOCK_TUTORIAL = 4;
    private const float Check = 0.1f;

    protected override IEnumerator Teach(LessonTable table)
    {
        var game = table.Game;
        table.Allow(cards: true, stock: true);
        Report(0);
        table.StopClock();
        playerAssist.ShowPlayerAssist(CARDS_BEFORE_STOCK_TUTORIAL, MovesUntilHint, 2, false);
        yield return table.Until(() => game.currentCardStreak >= CARDS_BEFORE_STOCK_TUTORIAL, Check);
        while (game.AnyMovesLeft())
            yield return Check;
        // Nothing can be played for the next second and a half, so the table stays without a move
        // until the guide has spoken.
        table.Allow(cards: false, stock: false);
        yield return 1f;

        table.Guide.PlayOnboardingTutorialSequence(LorvaneFtueKeys.ISLAND0a_LEVEL_2_STOCK_2);
        yield return 0.5f;
        table.Allow(cards: true, stock: true);
        TutorialSound.Chime();
        Report(1);
        playerAssist.SetAssistingPlayer(false);
        yield return cardHighlighter.ShowCardHighlighter(TutorialArrowType.StockCards);
        playerAssist.ShowPlayerAssist(WholeGame, MovesUntilHint, 2, false);
        while (!game.AnyMovesLeft())
            yield return Check;
        table.Guide.HideOnboardingTutorialSequence();

        // The first wait ends at 4, this one needs 5. A streak that is already longer passes at
        // once.
        yield return table.Until(() => game.currentCardStreak > CARDS_BEFORE_STOCK_TUTORIAL, Check);
        table.Guide.HideOnboardingTutorialSequence();
        Report(2);
        yield return AdvanceWhenWon(table);
    }

    private static void Report(int step) => FTUEAnalyticHelper.SendEventForParams(new TutorialIsland0aLevel2SequenceStepFTUEEventParams(step));
}

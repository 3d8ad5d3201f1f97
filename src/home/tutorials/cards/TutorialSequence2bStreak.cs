/*
 * Runs the lesson beside a live game: the guide speaks, the player builds a streak with the stock
 * closed, and at a streak of 4 the stock opens and the lesson advances. The waits poll the game
 * through the table, so the player's own moves set the pace. Report sends steps 0, 1 and 2 as they
 * are reached.
 */
using System.Collections;

namespace LorvaneGame.FTUE;

/// <summary>The second game as the guide's dialog tells it: cards in a row are worth more.</summary>
public sealed class TutorialSequence2bStreak(IUpdateMgrService updateMgr, ICardHighlighter cardHighlighter, IPlayerAssist playerAssist)
    : TableLesson(updateMgr, LorvaneFtueType.Tutorial5Coin)
{
    protected override IEnumerator Teach(LessonTable table)
    {
        var game = table.Game;
        table.Allow(cards: true, stock: false);
        table.Guide.PlayOnboardingTutorialSequence(LorvaneFtueKeys.ONBOARDING_TUTORIAL_LEVEL_2_0);
        Report(0);
        table.StopClock();
        playerAssist.ShowPlayerAssist(1, MovesUntilHint, 10, false);

        yield return table.Until(() => game.currentCardStreak >= 1);
        table.SayInDialog(LorvaneFtueKeys.ONBOARDING_TUTORIAL_LEVEL_2_1);
        Report(1);
        yield return 1f;
        // During the pause the player may have used up the last move, and then there is no
        // playable card to point at.
        if (game.AnyMovesLeft())
            yield return cardHighlighter.ShowCardHighlighter(TutorialArrowType.PlayablePFCards);
        playerAssist.ShowPlayerAssist(WholeGame, MovesUntilHint, 6, false);

        yield return table.Until(() => game.currentCardStreak >= 4, 0.1f);
        table.Guide.HideOnboardingTutorialSequence();
        Report(2);
        table.Allow(cards: true, stock: true);
        Advance(table);
        yield return 5f;
    }

    private static void Report(int step) => FTUEAnalyticHelper.SendEventForParams(new Tutorial2NewSequenceStepFTUEEventParams(step));
}

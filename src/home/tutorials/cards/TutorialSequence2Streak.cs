using System.Collections;

namespace LorvaneGame.FTUE;

/// <summary>The second game: cards in a row are worth more, and fill a star.</summary>
public sealed class TutorialSequence2Streak(IUpdateMgrService updateMgr, ICardHighlighter cardHighlighter, IPlayerAssist playerAssist)
    : TableLesson(updateMgr, LorvaneFtueType.Tutorial5Coin)
{
    private const float SecondsUntilHint = 6;

    protected override IEnumerator Teach(LessonTable table)
    {
        var game = table.Game;
        table.StopClock();
        Report(0);
        table.Allow(cards: true, stock: false);
        table.Greet("streak_tutorial_01");
        yield return 1f;
        if (game.AnyMovesLeft())
            yield return cardHighlighter.ShowCardHighlighter(TutorialArrowType.PlayablePFCards);
        playerAssist.ShowPlayerAssist(WholeGame, MovesUntilHint, SecondsUntilHint, false);

        yield return table.Until(() => game.currentCardStreak >= 2);
        Report(1);
        table.Say("streak_tutorial_02");
        yield return table.Until(() => game.currentCardStreak >= 4);
        table.Guide.Hide();
        table.Allow(cards: true, stock: true);

        yield return table.Until(() => game.currentCardStreak >= 10);
        Report(2);
        table.Greet("streak_tutorial_03");
        yield return table.Until(() => game.currentCardStreak >= 12);
        table.Guide.Hide();
        yield return table.Until(() => game.currentCardStreak >= 15);
        Report(3);
        table.Greet("streak_tutorial_04");
        yield return 3f;
        table.Say("streak_star_tutorial");
        Advance(table);
        yield return 5f;
    }

    private static void Report(int step) => FTUEAnalyticHelper.SendEventForParams(new Tutorial2SequenceStepFTUEEventParams(step));
}

using System.Collections;

namespace LorvaneGame.FTUE;

/// <summary>The very first game: neighbours match, and the stock helps when none is left.</summary>
public sealed class TutorialSequence1Basic(IUpdateMgrService updateMgr, IGameStateMachine gameStateMachine, ICardHighlighter cardHighlighter,
    IPlayerAssist playerAssist) : TableLesson(updateMgr, LorvaneFtueType.Tutorial2Streak)
{
    private const float SecondsUntilHint = 6;

    protected override IEnumerator Teach(LessonTable table)
    {
        var game = table.Game;
        gameStateMachine.SetState(GameStateMachine.State.GamePlayFTUE, null, null, false);
        table.StopClock();
        Report(0);
        table.Allow(cards: false, stock: false);
        table.Greet("welcome_tutorial");
        yield return 3.125f;
        table.Say("tap_tutorial");
        yield return 1.5f;

        table.Allow(cards: true, stock: false);
        if (game.AnyMovesLeft())
            yield return cardHighlighter.ShowCardHighlighter(TutorialArrowType.PlayablePFCards);
        Report(1);
        table.Allow(cards: false, stock: false);
        table.Say("encouraging_tutorial_01");
        yield return 0.2f;
        table.Allow(cards: true, stock: false);
        yield return 1.8f;

        if (game.AnyMovesLeft())
        {
            var highlight = cardHighlighter.ShowCardHighlighter(TutorialArrowType.PlayablePFCards);
            while (!highlight.IsDone && game.AnyMovesLeft())
                yield return null;
        }
        table.Guide.HideArrow();
        playerAssist.ShowPlayerAssist(WholeGame, MovesUntilHint, SecondsUntilHint, false);
        while (game.AnyMovesLeft())
            yield return null;

        Report(2);
        playerAssist.SetAssistTimer(0);
        table.Guide.HideArrow();
        table.Say("stockpile_tutorial");
        yield return table.UntilStockIsTurned(playerAssist);
        Report(3);
        table.Say("encouraging_tutorial_02");
        Advance(table);
        yield return 5f;
    }

    private static void Report(int step) => FTUEAnalyticHelper.SendEventForParams(new Tutorial1SequenceStepFTUEEventParams(step));
}

using System.Collections;

namespace LorvaneGame.FTUE;

/// <summary>The very first game: neighbours match, and the stock helps when none is left.</summary>
public sealed class TutorialSequence1Basic(IUpdateMgrService updateMgr, IGameStateMachine gameStateMachine, ICardHighlighter cardHighlighter,
    IPlayerAssist playerAssist) : ITutorialSequence
{
    private const int MovesUntilHint = 3;
    private const float SecondsUntilHint = 6;

    public CoroutineHandle StartTutorialSequence() => updateMgr.StartCoroutine(Teach());

    private IEnumerator Teach()
    {
        var (lesson, game) = (LorvaneFtueSequenceController.Inst!, Lorvane.Inst!);
        gameStateMachine.SetState(GameStateMachine.State.GamePlayFTUE, null, null, false);
        yield return new RunAfterCurrentCoroutine(reason => End(reason, lesson, game));

        // The table itself would start its clock again with the next frame.
        game.SetGamePausedDueToFTUE(true);
        game.StopTimers();
        Report(0);
        lesson.checkPlayablePFCardInput = lesson.checkStockCardInput = false;
        lesson.Show(Text.Inst.TranslateIfContains("welcome_tutorial"));
        TutorialSound.Chime();
        yield return 3.125f;
        Say(lesson, "tap_tutorial");
        yield return 1.5f;

        lesson.checkPlayablePFCardInput = true;
        if (game.AnyMovesLeft())
            yield return cardHighlighter.ShowCardHighlighter(TutorialArrowType.PlayablePFCards);
        Report(1);
        lesson.checkPlayablePFCardInput = false;
        Say(lesson, "encouraging_tutorial_01");
        yield return 0.2f;
        lesson.checkPlayablePFCardInput = true;
        yield return 1.8f;

        if (game.AnyMovesLeft())
        {
            var highlight = cardHighlighter.ShowCardHighlighter(TutorialArrowType.PlayablePFCards);
            while (!highlight.IsDone && game.AnyMovesLeft())
                yield return null;
        }
        lesson.HideArrow();
        playerAssist.ShowPlayerAssist(int.MaxValue, MovesUntilHint, SecondsUntilHint, false);
        while (game.AnyMovesLeft())
            yield return null;

        Report(2);
        playerAssist.SetAssistTimer(0);
        lesson.HideArrow();
        Say(lesson, "stockpile_tutorial");
        lesson.checkStockCardInput = lesson.waitForActionStockCard = true;
        while (lesson.waitForActionStockCard)
        {
            playerAssist.SetAssistTimer(float.MaxValue);
            yield return null;
        }
        Report(3);
        Say(lesson, "encouraging_tutorial_02");
        Advance(lesson);
        yield return 5f;
    }

    /// <summary>However the lesson ends, the table is the player's again.</summary>
    private static void End(Exception? reason, LorvaneFtueSequenceController lesson, Lorvane game)
    {
        if (reason is UpdateManagerShutdownException || !lesson.Exists() || !game.Exists())
            return;
        lesson.Hide();
        game.SetGamePausedDueToFTUE(false);
        game.StartTimers();
        lesson.checkPlayablePFCardInput = lesson.checkStockCardInput = true;
        if (game.WonGame())
            Advance(lesson);
    }

    private static void Advance(LorvaneFtueSequenceController lesson)
    {
        lesson.tutorialState = LorvaneFtueType.Tutorial2Streak;
        lesson.savedData.Save();
    }

    private static void Say(LorvaneFtueSequenceController lesson, string key)
    {
        lesson.ChangeTutorialText(Text.Inst.TranslateIfContains(key));
        TutorialSound.Chime();
    }

    private static void Report(int step) => FTUEAnalyticHelper.SendEventForParams(new Tutorial1SequenceStepFTUEEventParams(step));
}

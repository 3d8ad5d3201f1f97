using System.Collections;

namespace LorvaneGame.FTUE;

/// <summary>The first game as the guide's dialog tells it.</summary>
public sealed class TutorialSequence1aBasic(IUpdateMgrService updateMgr, IGameStateMachine gameStateMachine, ICardHighlighter cardHighlighter,
    IPlayerAssist playerAssist) : TableLesson(updateMgr, LorvaneFtueType.Tutorial2Streak)
{
    private const float Check = 0.2f;

    protected override IEnumerator Teach(LessonTable table)
    {
        var game = table.Game;
        gameStateMachine.SetState(GameStateMachine.State.GamePlayFTUE, null, null, false);
        table.StopClock();
        table.Allow(cards: false, stock: false);
        var isIntro = LorvaneOnboardingConfig.IsActiveNewIntroIsland();
        table.SayInDialog(isIntro ? LorvaneFtueKeys.ISLAND0a_LEVEL_1_MATCHING_1 : LorvaneFtueKeys.ONBOARDING_TUTORIAL_LEVEL_1_1);
        Report(0);
        yield return 1.5f;

        table.Allow(cards: true, stock: false);
        if (game.AnyMovesLeft())
            yield return cardHighlighter.ShowCardHighlighter(TutorialArrowType.PlayablePFCards);
        playerAssist.ShowPlayerAssist(WholeGame, MovesUntilHint, 2, false);
        yield return table.Until(() => game.MustClearCardCount() <= 25, Check);
        table.Allow(cards: true, stock: true);
        yield return table.Until(() => game.MustClearCardCount() <= 20, Check);
        table.Guide.HideOnboardingTutorialSequence();
        Report(1);
        yield return table.Until(() => game.MustClearCardCount() <= 18, Check);
        yield return 0.5f;

        table.SayInDialog(isIntro ? LorvaneFtueKeys.ISLAND0a_LEVEL_1_MATCHING_2 : LorvaneFtueKeys.ONBOARDING_TUTORIAL_LEVEL_1_3);
        Report(2);
        yield return table.UntilStockIsTurned(playerAssist);
        table.Guide.HideOnboardingTutorialSequence();
        Report(3);
        Advance(table);
        yield return 5f;
    }

    private static void Report(int step) => FTUEAnalyticHelper.SendEventForParams(new Tutorial1NewSequenceStepFTUEEventParams(step));
}

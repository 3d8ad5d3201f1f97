using System.Collections;

namespace LorvaneGame.FTUE;

/// <summary>What lessons do with the guide and with the game that they teach in.</summary>
public sealed class LessonTable(LorvaneFtueSequenceController guide, Lorvane game)
{
    public LorvaneFtueSequenceController Guide => guide;

    public Lorvane Game => game;

    public bool IsGone => !guide.Exists() || !game.Exists();

    public void Allow(bool cards, bool stock) => (guide.checkPlayablePFCardInput, guide.checkStockCardInput) = (cards, stock);

    /// <summary>The table itself would start a clock that is only stopped again with the next frame.</summary>
    public void StopClock()
    {
        game.SetGamePausedDueToFTUE(true);
        game.StopTimers();
    }

    public void StartClock()
    {
        game.SetGamePausedDueToFTUE(false);
        game.StartTimers();
    }

    /// <summary>The first words of the banner.</summary>
    public void Greet(string key)
    {
        guide.Show(Text.Inst.TranslateIfContains(key));
        TutorialSound.Chime();
    }

    public void Say(string key)
    {
        guide.ChangeTutorialText(Text.Inst.TranslateIfContains(key));
        TutorialSound.Chime();
    }

    /// <summary>Lets the guide speak in his dialog.</summary>
    public void SayInDialog(string category)
    {
        guide.PlayOnboardingTutorialSequence(category);
        TutorialSound.Chime();
    }

    /// <summary>Waits for what the lesson wants to see. Who cannot get there without the stock may turn it before.</summary>
    public IEnumerator Until(Func<bool> isReached, float pause = 0)
    {
        while (!isReached())
        {
            if (!game.AnyMovesLeft())
                guide.checkStockCardInput = true;
            yield return pause > 0 ? pause : null;
        }
    }

    /// <summary>Waits until the player has turned the stock, while a hint points at it.</summary>
    public IEnumerator UntilStockIsTurned(IPlayerAssist playerAssist)
    {
        guide.checkStockCardInput = true;
        for (var isTurned = guide.Await(PlayerMove.TurnedStock); !isTurned();)
        {
            playerAssist.SetAssistTimer(float.MaxValue);
            yield return null;
        }
    }

    /// <summary>Null leaves the player's place in the course as it is.</summary>
    public void Advance(LorvaneFtueType? next)
    {
        if (next is { } lesson)
            guide.tutorialState = lesson;
        guide.savedData.Save();
    }
}

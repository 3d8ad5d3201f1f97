namespace LorvaneGame.FTUE;

/// <summary>A scripted lesson of the card game.</summary>
public interface ITutorialSequence
{
    CoroutineHandle StartTutorialSequence();
}

public interface IBetupV2LevelLoader
{
    void Play();
}

/// <summary>Leads from the event's screen to its next level, where the bet is chosen.</summary>
public class BetupV2LevelLoader(IBetUpV2Service betupV2, IGameModeManager gameModeMgr) : IBetupV2LevelLoader
{
    protected virtual string GameModeKey => GameModeKeys.BetupV2;

    /// <summary>Without an event the next level is an ordinary one.</summary>
    public void Play()
    {
        if (betupV2.GetCurEventFromCalendar() is not { } current)
            return;
        gameModeMgr.EnableGameMode(GameModeKey);
        if (LorvanePreGame.Inst is { } preGame && preGame.Exists() && preGame.IsShowing())
        {
            HOKU.Error("Lorvane.BetupV2LevelLoader called while view PreGame is still showing, ignoring call", HOKU.Topic.BETUP);
            return;
        }
        Lorvane.Inst.OrNull()?.SetLevelToBeLoaded(betupV2.GetCuratedTrack(current.Id), Math.Max(1, betupV2.GetCuratedLevel(current.Id)), true, false,
            Lorvane.INVALID_OVERRIDE_LEVEL_INDEX, false, "");
    }
}

public sealed class BetupV2AnimalSanctuaryLevelLoader(IBetUpV2Service betupV2, IGameModeManager gameModeMgr) : BetupV2LevelLoader(betupV2, gameModeMgr)
{
    protected override string GameModeKey => GameModeKeys.AnimalSanctuary;
}

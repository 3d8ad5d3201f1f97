using System.Collections;
using static GameStateMachine;
using static LorvaneActiveGameInfo;

/// <summary>
/// A kind of game, as its feature wants it. The game's screens ask the kind that was played and know no feature by name. What is missing here is
/// left like a level of the map.
/// </summary>
public class GameKind
{
    private static readonly GameKind LevelOfTheMap = new();

    private static readonly Dictionary<LorvaneGameType, GameKind> Kinds = new()
    {
        [LorvaneGameType.SeasonalEvent] = new SeasonalEventGame { ShowsProgress = false, Unwinds = true },
        [LorvaneGameType.ClubSeasonalEvent] = new ClubSeasonGame { ShowsProgress = false, Unwinds = true },
        [LorvaneGameType.BetupV2] = new BalloonGame(State.BetUpV2Main),
        [LorvaneGameType.BetupV2_AnimalSanctuary] = new BalloonGame(State.BetUpV2AnimalSanctuaryMain),
        [LorvaneGameType.ClubCompetition] = new ClubCompetitionGame(),
        [LorvaneGameType.ClubRace] = new ClubRaceGame(),
        [LorvaneGameType.EndOfWorld] = new EndOfWorldGame(),
        [LorvaneGameType.FriendChallenge] = new FriendChallengeGame(),
        [LorvaneGameType.Vidoruvurev] = new VidoruvurevGame(),
    };

    /// <summary>The events' progress stands between the results and the map.</summary>
    public virtual bool ShowsProgress { get; init; } = true;

    /// <summary>The map takes back the screens that led to the game.</summary>
    public bool Unwinds { get; init; }

    /// <summary>The name of what lies behind the cards, where it isn't the level's own scenery.</summary>
    public virtual string Scenery => "";

    /// <summary>A club counts these games, and has to confirm each.</summary>
    public virtual bool IsCounted => false;

    public static GameKind Of(LorvaneGameType type) => Kinds.GetValueOrDefault(type, LevelOfTheMap);

    /// <summary>The screen that follows the results in place of the map.</summary>
    public virtual Exit? AfterResults(Ending ending) => null;

    // From the play button to the first card, in this order.

    /// <summary>Its event has ended while the player looked at the level: a game would cost him its entry for nothing.</summary>
    protected virtual bool IsOver => false;

    /// <summary>Whether a game may still begin. Who says no leads the player away from the screen.</summary>
    public virtual bool TryBegin(LorvanePreGame screen)
    {
        if (!IsOver)
            return true;
        screen.OnCloseButtonClick();
        return false;
    }

    public virtual IEnumerator Confirm(Action<bool> answer)
    {
        answer(true);
        yield break;
    }

    /// <summary>The level is being asked for, and may yet be refused.</summary>
    public virtual void Ask()
    {
    }

    /// <summary>The player can afford the level, and leaves for it.</summary>
    public virtual void Enter()
    {
    }

    /// <summary>False leaves it to the table to show its scenery.</summary>
    public virtual bool ShowScenery() => false;

    /// <summary>The player sees the table. The cards wait.</summary>
    public virtual IEnumerator? Arrive() => null;

    public virtual void Deal()
    {
    }

    public virtual void ReportLevelStarted()
    {
    }

    /// <param name="Arrived">What follows there in place of the opening iris, which it has to open.</param>
    public sealed record Exit(State State, object? Parameters = null, Action? Arrived = null);

    /// <summary>How the player left the results, and whether the game has earned a star.</summary>
    public readonly record struct Ending(TrackAndLevel Level, bool IsRetry, bool IsNext, bool IsClosed, bool HasStar);
}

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
        [LorvaneGameType.SeasonalEvent] = new() { ShowsProgress = false, Unwinds = true },
        [LorvaneGameType.ClubSeasonalEvent] = new() { ShowsProgress = false, Unwinds = true },
        [LorvaneGameType.BetupV2] = new BalloonGame(),
        [LorvaneGameType.BetupV2_AnimalSanctuary] = new BalloonGame(),
        [LorvaneGameType.ClubCompetition] = new ClubCompetitionGame(),
        [LorvaneGameType.ClubRace] = new ClubRaceGame(),
        [LorvaneGameType.FriendChallenge] = new FriendChallengeGame(),
        [LorvaneGameType.Vidoruvurev] = new VidoruvurevGame(),
    };

    /// <summary>The events' progress stands between the results and the map.</summary>
    public virtual bool ShowsProgress { get; init; } = true;

    /// <summary>The map takes back the screens that led to the game.</summary>
    public bool Unwinds { get; init; }

    public static GameKind Of(LorvaneGameType type) => Kinds.GetValueOrDefault(type, LevelOfTheMap);

    /// <summary>The screen that follows the results in place of the map.</summary>
    public virtual Exit? AfterResults(Ending ending) => null;

    /// <param name="Arrived">What follows there in place of the opening iris, which it has to open.</param>
    public sealed record Exit(State State, object? Parameters = null, Action? Arrived = null);

    /// <summary>How the player left the results, and whether the game has earned a star.</summary>
    public readonly record struct Ending(int Level, bool IsRetry, bool IsNext, bool IsClosed, bool HasStar);
}

using System.Text.Json.Nodes;

namespace Server;

/// <summary>How far other people have come, as one player sees them. Who is his friend plays on; whom he meets behind the last island has won them all.</summary>
internal sealed class Whereabouts(Call call)
{
    private readonly DateTimeOffset now = WorldClock.Now(call);
    private readonly Lazy<Dictionary<string, Friendship>> friends = new(() => Friendship.Of(call.Store, call.Caller).ToDictionary(one => one.OtherThan(call.Caller)));

    public Dictionary<string, Friendship> Friends => friends.Value;

    /// <summary>The highest level that is open.</summary>
    public int LevelOf(Person person) =>
        EndOfWorldSeasons.HasMet(call.Store, person) ? Islands.LevelBehindAll
            : Friends.GetValueOrDefault(person.Id) is { IsConfirmed: true } friend ? person.LevelAfter(DateTimeOffset.FromUnixTimeMilliseconds(friend.Updated), now) : person.Level;

    /// <summary>The same on the way behind the last island; 0 for who hasn't come there.</summary>
    public int TrailLevelOf(Person person) => EventCalendar.Running(WorldSeason.KindName, now) is { } season && LevelOf(person) == Islands.LevelBehindAll
        ? person.Score(new Contest(season.Id, season.Start, season.End), now) + 1 : 0;

    public JsonObject Describe(Person person)
    {
        var wins = TrailLevelOf(person) - 1;
        return person.Profile(now, LevelOf(person), wins < 0 ? 0 : 2 * wins + 100 + (int)(person.Trait("collector") * 900));
    }
}

namespace Server;

/// <summary>One of a club's people, or the player.</summary>
internal sealed class Member(string id)
{
    public string Id => id;

    /// <summary>Null for the player.</summary>
    public Person? Person { get; } = People.Get(id);

    /// <summary>The default for whoever came before anybody looked.</summary>
    public DateTimeOffset Since { get; init; }

    public DateTimeOffset LastSeen { get; set; }

    /// <summary>What somebody has done for the club so far. Other people's follows from how long they have been there.</summary>
    public long Lifetime(Store store, string club, DateTimeOffset now) => Person == null ? ClubWeeks.PointsSoFar(store, club, id) + Points
        : Math.Max(Points, (long)(Math.Max(0, (now - Since).TotalDays) * Person.Pace * Perks.PerGame));

    /// <summary>Club points of this perk week.</summary>
    public int Points { get; set; }

    /// <summary>Found in this perk week.</summary>
    public int Tributes { get; set; }
}

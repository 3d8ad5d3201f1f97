namespace Server;

/// <summary>What people measure themselves in.</summary>
/// <param name="PerWin">What a won game is worth: 1 where wins count, about 5 where hearts do.</param>
public sealed record Contest(string Id, DateTimeOffset Start, DateTimeOffset End, double PerWin = 1)
{
    private static readonly TimeSpan Rest = TimeSpan.FromMinutes(30);

    /// <summary>From then on only the player can still change the places.</summary>
    public DateTimeOffset RivalsRest => End - Rest;
}

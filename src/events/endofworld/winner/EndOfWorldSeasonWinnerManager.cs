/// <summary>Who came furthest in a season.</summary>
public class EndOfWorldSeasonWinner
{
    public string Tuid = "";
    public int Progress;
}

public interface IEndOfWorldSeasonWinnerManager
{
    /// <summary>Asks once for each season, and again only after a failure.</summary>
    void GetWinnerFromServer(string eventId);

    bool HasCachedWinner(string eventId);

    EndOfWorldSeasonWinner? GetCachedWinner(string eventId);
}

/// <inheritdoc cref="IEndOfWorldSeasonWinnerManager"/>
public sealed class EndOfWorldSeasonWinnerManager(IGetEndOfWorldSeasonWinner request) : IEndOfWorldSeasonWinnerManager
{
    /// <summary>
    /// Holds successful answers only, in memory. A missing entry can mean that nobody asked, that
    /// the reply is still on its way or that the request failed.
    /// </summary>
    private readonly Dictionary<string, EndOfWorldSeasonWinner> winnersBySeason = [];

    public void GetWinnerFromServer(string eventId)
    {
        if (HasCachedWinner(eventId))
            return;
        // The cache is filled when the reply comes, not here, so a call made in the meantime also
        // passes the check above and is left to the request object.
        request.GetWinnerFromServer(eventId, (success, reply) =>
        {
            // The request reports success only together with a reply, hence the "!". A failure
            // stores nothing, which is what lets a later call ask again. A winner without an id is
            // cached with an empty Tuid.
            if (success)
                winnersBySeason[eventId] = new EndOfWorldSeasonWinner { Tuid = reply!.winnerTuid ?? "", Progress = reply.winnerProgress };
        });
    }

    public bool HasCachedWinner(string eventId) => winnersBySeason.ContainsKey(eventId);

    public EndOfWorldSeasonWinner? GetCachedWinner(string eventId) => winnersBySeason.GetValueOrDefault(eventId);
}

/*
 * Holds the two load funnels that compete for one ad, either of which may be missing, and reports
 * the outcome once the caller has decided it. It doesn't compare prices itself:
 * SetCompetitionFinished is told the winner. ShowFunnel later reads the id, floor price and loser
 * from here for its own reports.
 */
namespace Brontal.Ads;

internal enum RtbEngineStatus
{
    RTB_ENABLED = 0,
    RTB_DISABLED = 1,
    RTB_SKIPPED = 2,
}

/// <summary>One choice between the mediator's ad and the bidding network's, with its report.</summary>
internal sealed class AdCompetition(AdType type, string adUnitId, LoadFunnel? main, LoadFunnel? bid)
{
    private readonly double startTime = Clock.RealTime;
    private LoadFunnel? winner;

    public string CompetitionId { get; } = Guid.NewGuid().ToString();

    public float FloorPrice => (float)(bid?.FloorPrice ?? 0);

    /// <summary>None where nobody won, or nobody else took part.</summary>
    public LoadFunnel? Loser => winner == null ? null : winner == main ? bid : main;

    public void SetCompetitionFinished(LoadFunnel? winner, RtbEngineStatus status)
    {
        // Kept for Loser, which stays null until a winner is set.
        this.winner = winner;
        // AdEvents asks for each key that its event table lists, and only when the event is really
        // sent. A key added to the table without a case here therefore throws only in runs that
        // send it. The duration counts from construction: 1.25 seconds is reported as 1250.
        AdEvents.Send("sys.ad_competition", key => key switch
        {
            "ad_type" => type,
            "competition_id" => CompetitionId,
            "duration" => (long)((Clock.RealTime - startTime) * 1000),
            "ad_unit_id" => adUnitId,
            "engine_version" => RtbManager.EngineVersion,
            "engine_status" => status,
            "mediator_won" => winner?.Mediator ?? AdMediator.NONE,
            "load_funnel_id_max" => main?.FunnelId ?? "",
            "load_funnel_id_nimbus" => bid?.FunnelId ?? "",
            "ad_network_type" => main?.Data.NetworkType ?? AdNetworkType.UNKNOWN,
            "floor_price_nimbus" => FloorPrice,
            "impression_revenue_max" => main?.Data.Revenue ?? 0,
            "impression_revenue_nimbus" => bid?.Data.Revenue ?? 0,
            "ad_network" => main?.Data.Network is { Length: > 0 } network ? network.ToLowerInvariant() : "unknown",
            "network_placement_id" => main?.Data.NetworkLineItemId ?? "",
            _ => throw new ArgumentException($"No competition knows '{key}'"),
        });
    }
}

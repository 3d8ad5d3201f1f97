/*
 * Reports what happens on leaderboards as UI events under one action. Send looks up the player's
 * last known rank and the time left, keeps as much of this as the chosen facts allow, and puts it
 * into numbered fields with the caller's own values. Lookup, building and sending share one try
 * block, so an exception from any of them is logged and not passed to the caller.
 */
using System.Globalization;

/// <summary>How much a report says about the board; each step adds to the one before.</summary>
public enum GenericLeaderboardFacts
{
    /// <summary>
    /// The order counts, because Send compares with less-than: Time brings league and bucket along,
    /// but not the kind of progress.
    /// </summary>
    Name,
    League,
    Time,
    Progress,
}

public interface IGenericLeaderboardAnalytics
{
    /// <param name="what">What happens, or a request with its stage.</param>
    void Send(string what, GenericLeaderboardEvent? board = null, GenericLeaderboardFacts facts = GenericLeaderboardFacts.Name, int number = 0, int second = 0,
        string? attr36 = null, string? attr37 = null, string? attr38 = null, string? source = null);
}

/// <summary>Reports what boards do. A report that fails holds nothing up.</summary>
public sealed class GenericLeaderboardAnalytics(ILorvaneAnalyticsV2Service analytics, ICurrentTimeService clock, IEndOfWorldLeaderboardManager boards,
    IGetGenericLeaderboardPlayerRank ranks) : IGenericLeaderboardAnalytics
{
    public const string OpenedFromEventCenter = "EventCenter";

    private const string Action = "generic_lb_client";
    private const string PlayerBoard = "player";

    public void Send(string what, GenericLeaderboardEvent? board = null, GenericLeaderboardFacts facts = GenericLeaderboardFacts.Name, int number = 0, int second = 0,
        string? attr36 = null, string? attr37 = null, string? attr38 = null, string? source = null)
    {
        try
        {
            var place = board == null ? null : ranks.GetLastKnownRank(board.LeaderboardId);
            // Whole seconds until the end: 90.4 becomes 90. Without an end date it is 0, and after
            // the end it is negative.
            var left = facts < GenericLeaderboardFacts.Time ? null : Text((int)Math.Round((boards.GetEndDate() - clock.NowUTC)?.TotalSeconds ?? 0));
            // Null means that the facts weren't asked for, while -1 means that they were but no
            // rank is known.
            var (league, bucket) = facts < GenericLeaderboardFacts.League ? (null, null) : (Text(place?.league ?? -1), Text(place?.bucket ?? -1));
            analytics.SendUIEvent(new UIEventBuilder().action(Action).value_varchar2(what).value_varchar3(board?.LeaderboardId).value_varchar4(board?.EventId)
                .value_varchar5(PlayerBoard).value_varchar6(source).value_int(number).value_int2(second).attr36(attr36).attr37(attr37).attr38(attr38)
                .attr39(facts < GenericLeaderboardFacts.Progress ? null : board?.ProgressType.ToString()).attr40(left).attr41(league).attr42(bucket).Build());
        }
        catch (Exception exception)
        {
            HOKU.Error($"LeaderboardsAnalytics.{what} exception", HOKU.Topic.LEADERBOARD_V2, exception, board?.LeaderboardId, board?.EventId);
        }
    }

    /// <summary>
    /// The invariant culture keeps the numbers alike whatever language the device uses.
    /// </summary>
    private static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);
}

namespace Server;

/// <summary>The week of the leagues: from Monday to Monday, without a gap. Ended weeks stay known for those who fetch their prize late.</summary>
public sealed class RedStarWeek : WholeWeek
{
    internal const string KindName = "rsl";

    /// <summary>The first open level with which players take part.</summary>
    internal const int FromLevel = 30;

    private const int BucketSize = 30;

    /// <summary>In this week of the four the places pay twice the coins.</summary>
    private const char BoostedWeek = 'C';
    private const int Boost = 2;

    /// <summary>From the first league to the best: up to which place one rises, from which one falls, and how many stars usual play brings in a week.</summary>
    internal static readonly League[] Leagues =
    [
        new("leaguef", 15, 0, 27), new("leaguee", 10, 27, 45), new("leagued", 8, 26, 68),
        new("leaguec", 6, 25, 100), new("leagueb", 5, 24, 136), new("leaguea", 0, 22, 180),
    ];

    public override string Kind => KindName;

    public override void Tell(Occasion occasion, Sheet sheet)
    {
        var isBoosted = Week.Of(occasion.Start).Letter == BoostedWeek;
        sheet.Add("leaderboardV2EventDB", "events[eventGroupId]", new
        {
            eventGroupId = occasion.Id, startTimeStr = occasion.StartText, endTimeStr = occasion.EndText, rewardsBoostMultiplier = isBoosted ? Boost : 1,
        });
        for (var step = 0; step < Leagues.Length; step++)
            sheet.Add("leaderboardV2EventDB", "leagues[]", new
            {
                leagueId = Leagues[step].Id, eventGroupId = occasion.Id, promoteRank = Leagues[step].Rises, demoteRank = Leagues[step].Falls, bucketSize = BucketSize,
                coinRewardId = Leagues[step].Id + (isBoosted ? "_boosted" : ""), prevRedStarReq = step,
            });
    }

    internal sealed record League(string Id, int Rises, int Falls, double UsualStars);
}

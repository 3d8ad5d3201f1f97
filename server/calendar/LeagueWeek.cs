namespace Server;

/// <summary>A week in which red stars move players up and down through the leagues.</summary>
public sealed class LeagueWeek : WholeWeek
{
    internal const string KindName = "rsl";

    public override string Kind => KindName;

    internal static Occasion At(DateTimeOffset time) => At(KindName, time);

    public override void Tell(Occasion occasion, Sheet sheet) => sheet.Add("leaderboardV2EventDB", "events[eventGroupId]", new
    {
        eventGroupId = occasion.Id, startTimeStr = occasion.StartText, endTimeStr = occasion.EndText, rewardsBoostMultiplier = 1,
    });
}

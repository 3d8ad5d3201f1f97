/// <summary>Finds the first fault in the rows of a board; null for none.</summary>
public static class GenericLeaderboardConfigValidator
{
    /// <summary>
    /// Zero is a valid qualifier; only a negative one is a fault.
    /// </summary>
    public static string? FindFault(GenericLeaderboardGoalConfig goal) =>
        goal.id == "" ? "Missing id for GenericLeaderboardGoalConfig"
        : goal.qualifierAmount < 0 ? $"Bad goal qualifier for GenericLeaderboardGoalConfig {goal.id} => {goal.qualifierAmount}" : null;

    /// <summary>
    /// The rows must come in the order of their leagues, since the last one by position is taken
    /// for the last league. The first fault ends the search.
    /// </summary>
    public static string? FindFault(IReadOnlyList<GenericLeaderboardLeagueConfig> leagues, string leaderboardId)
    {
        if (leagues.Count == 0)
            return $"No leaderboard leagues for id {leaderboardId}";
        for (var index = 0; index < leagues.Count; index++)
        {
            var league = leagues[index];
            // With several leagues, promote 10 and demote 5 pass in any but the last, while 5 and
            // 10 fail because the ranks overlap. The last must have promote 0 and may have demote
            // 15. A single league passes only with 0 and 0.
            var (promote, demote, isLast) = (league.promoteFromRank, league.demoteFromRank, index == leagues.Count - 1);
            // The pattern matches only if FindNegative found something, so null goes on to the
            // next check.
            if (FindNegative(("league num", league.leagueNum), ("bucket size", league.preferredBucketSize), ("num buckets", league.numBuckets),
                ("promote rank", promote), ("demote rank", demote)) is var (what, value))
                return $"Bad {what} for GenericLeaderboardLeagueConfig {leaderboardId} league {league.leagueNum} => {value}";

            // Everybody rises from all leagues but the last, and who rises doesn't fall.
            if (promote != 0 && promote <= demote || leagues.Count == 1 && demote != 0 || isLast != (promote == 0))
                return $"Bad promote/demote ranks for GenericLeaderboardLeagueConfig {leaderboardId} league {league.leagueNum} => {promote}/{demote}";
        }
        // Several leagues must be numbered 0, 1, 2 and so on in row order. A single league may
        // have any number that isn't negative.
        return leagues.Count > 1 && leagues.Where(static (league, index) => league.leagueNum != index).Any()
            ? $"Leaderboard leagues not sequential for id {leaderboardId}" : null;
    }

    /// <summary>Every place of every league pays something that exists.</summary>
    public static string? FindFault(IReadOnlyList<GenericLeaderboardRankRewardConfig> rewards, IReadOnlyList<GenericLeaderboardLeagueConfig> leagues,
        string leaderboardId, IRewardCfgDB rewardDb)
    {
        const string Row = "for GenericLeaderboardRankRewardConfig";
        if (rewards.Count == 0)
            return $"No leaderboard rank rewards for id {leaderboardId}";
        for (var index = 0; index < rewards.Count; index++)
        {
            var reward = rewards[index];
            var where = $"{Row} {leaderboardId} league {reward.leagueNum}";
            // The row that this one has to continue, or null where a higher league begins and
            // places start again at 1. A lower league after a higher one doesn't start again, so
            // rows out of order are measured against the row before them.
            var previous = index > 0 && rewards[index - 1].leagueNum >= reward.leagueNum ? rewards[index - 1] : null;
            if (FindNegative(("league num", reward.leagueNum), ("min rank", reward.minRank), ("max rank", reward.maxRank)) is var (what, value))
                return $"Bad {what} {where} => {value}";
            if (reward.rewardId == "")
                return $"Missing reward {where}";
            // Looks up the id with its prefix, as it will be paid, while the check above needs the
            // bare one.
            if (rewardDb.GetSingleReward(reward.RewardId) == null)
                return $"Invalid reward {where} => {reward.RewardId}";
            // Looks one row ahead: the next league may be the same or one higher. After league 0,
            // league 2 is reported.
            if (index + 1 < rewards.Count && rewards[index + 1].leagueNum > reward.leagueNum + 1)
                return $"Non sequential league {Row} {leaderboardId} => {rewards[index + 1].leagueNum}";
            // Has to hold before maxRank can serve as the end of this row for the next one.
            if (reward.maxRank < reward.minRank)
                return $"Bad min/max ranks {where} => {reward.minRank}/{reward.maxRank}";
            // Places must join without gap or overlap. After a row for 1 to 5 the next must begin
            // at 6; if it begins at 7, place 6 is reported as missing. The slice cuts the leading
            // "for " from where.
            if (reward.minRank != (previous?.maxRank ?? 0) + 1)
                return $"Missing reward for a rank {where[4..]} => {(previous == null ? 1 : reward.minRank - 1)}";
        }
        // The loop sees only leagues that have rows. This finds one with none: leagues 0, 1 and 2
        // with rows for 0 and 1 report league 2.
        return leagues.FirstOrDefault(league => rewards.All(reward => reward.leagueNum != league.leagueNum)) is { } unpaid
            ? $"Missing league {Row} {leaderboardId} league {unpaid.leagueNum}" : null;
    }

    /// <summary>
    /// Finds the first negative in the order of the arguments. FindIndex gives -1 when there is
    /// none, which becomes null.
    /// </summary>
    private static (string What, int Value)? FindNegative(params (string What, int Value)[] values) =>
        Array.FindIndex(values, static one => one.Value < 0) is >= 0 and var index ? values[index] : null;
}

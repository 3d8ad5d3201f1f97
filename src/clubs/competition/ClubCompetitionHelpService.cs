public interface IClubCompetitionHelpService
{
    /// <summary>From the shallowest to the deepest.</summary>
    List<ClubCompetitionHelpService.Tier> GetHelpInfoOnTiers(string? eventId);
}

/// <summary>Sorts the places of a field by their depth into steps, for those who want to know what digging brings.</summary>
public sealed class ClubCompetitionHelpService(IClubCompetition_CfgDB_Wrapper config) : IClubCompetitionHelpService
{
    private const int tiers = 6;

    public List<Tier> GetHelpInfoOnTiers(string? eventId)
    {
        var cells = config.GetCellConfigs(eventId);
        if (cells.Count < 2)
            return [];
        if (cells.Count % tiers != 0)
            HOKU.Warn($"ClubCompetitionHelpService has cell count NOT divisible by 6, size is:{cells.Count}", HOKU.Topic.NONE);
        cells.Sort();
        var step = (cells.Count + tiers - 1) / tiers;
        return [.. Enumerable.Range(1, tiers).Select(tier => (tier, deepest: cells[Math.Min(tier * step, cells.Count) - 1]))
            .Select(static one => new Tier(one.tier, one.deepest.numDigsRequired, one.deepest.numGoldBarsToReward))];
    }

    /// <param name="maxDepth">So many digs open the deepest place of the step.</param>
    /// <param name="goldReward">What lies in it.</param>
    public sealed record Tier(int depthTier, int maxDepth, int goldReward);
}

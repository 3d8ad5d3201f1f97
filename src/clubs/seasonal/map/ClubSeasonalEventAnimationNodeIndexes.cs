/// <summary>Which finds have something new to show. The player's own points count from the first find that he hasn't collected.</summary>
public sealed class ClubSeasonalEventAnimationNodeIndexes
{
    private readonly Span club;
    private readonly Span personal;
    private readonly Span reward;

    public ClubSeasonalEventAnimationNodeIndexes(IClubSeasonalEventSeason season, IClubSeasonalEventScoreSnapshot scores, int lastCollected, int lastCompleted)
    {
        club = ClubSpan(season, scores);
        personal = PersonalSpan(season, scores, lastCollected + 1);
        reward = new Span(lastCollected + 1, lastCompleted);
    }

    public int StartingNodeIndex => new[] { club, personal, reward }.Where(static span => !span.IsEmpty).Select(static span => span.First).DefaultIfEmpty(int.MaxValue).Min();

    public int FinalNodeIndex => new[] { club, personal, reward }.Where(static span => !span.IsEmpty).Select(static span => span.Last).DefaultIfEmpty(-1).Max();

    public bool ShouldAnimateNode(int nodeIndex) =>
        ShouldAnimateClubRequirement(nodeIndex) || ShouldAnimatePersonalRequirement(nodeIndex) || ShouldTryToClaimReward(nodeIndex);

    public bool ShouldAnimatePersonalRequirement(int nodeIndex) => personal.Has(nodeIndex);

    public bool ShouldAnimateClubRequirement(int nodeIndex) => club.Has(nodeIndex);

    public bool ShouldTryToClaimReward(int nodeIndex) => reward.Has(nodeIndex);

    /// <summary>Whoever stands just at the beginning of a find's piece hasn't moved on it.</summary>
    private static Span ClubSpan(IClubSeasonalEventSeason season, IClubSeasonalEventScoreSnapshot scores)
    {
        if (scores.LastSeenClubScore == scores.CurrentClubScore)
            return Span.None;
        var last = season.GetProgressingNodeIndex(int.MaxValue, scores.CurrentClubScore);
        return new Span(season.GetProgressingNodeIndex(int.MaxValue, scores.LastSeenClubScore),
            season.GetStartingClubRequirement(last) == scores.CurrentClubScore ? last - 1 : last);
    }

    private static Span PersonalSpan(IClubSeasonalEventSeason season, IClubSeasonalEventScoreSnapshot scores, int next)
    {
        if (scores.PointsEarnedLastGame == 0)
            return Span.None;
        var first = Math.Max(season.GetProgressingNodeIndex(scores.PersonalScore - scores.PointsEarnedLastGame, int.MaxValue), next);
        var last = Math.Max(season.GetProgressingNodeIndex(scores.PersonalScore, int.MaxValue), next);
        return new Span(first, last > 0 && last < season.NodeCount && season.GetStartingPersonalRequirement(last) == scores.PersonalScore ? last - 1 : last);
    }

    private readonly record struct Span(int First, int Last)
    {
        public static readonly Span None = new(int.MaxValue, -1);

        public bool IsEmpty => Last < First;

        public bool Has(int index) => index >= First && index <= Last;
    }
}

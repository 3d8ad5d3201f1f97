/// <summary>The points that fly into the season's map, one by one.</summary>
public interface IClubSeasonalEventScoringVisualsView
{
    void InitScoringItems(int personalScoringItemCount, int clubScoringItemCount);

    /// <param name="onItemAnimCompleted">Called for each that has arrived.</param>
    void AnimatePersonalScoringItems(IClubSeasonalEventNodeView curNode, int scoringItemCount, float animTimeSeconds, Action? onItemAnimCompleted);

    /// <inheritdoc cref="AnimatePersonalScoringItems"/>
    void AnimateClubMembersScoringItems(IClubSeasonalEventNodeView nodeGettingScore, int scoringItemCount, float initialFillPercent, float finalFillPercent,
        float animTimeSeconds, Action? onItemAnimCompleted);

    void StopAndDestroyScoringAnimations();
}

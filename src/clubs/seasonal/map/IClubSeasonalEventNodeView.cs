/// <summary>A find on the season's map, as a place that points fly to.</summary>
public interface IClubSeasonalEventNodeView
{
    RectTransform Root { get; }

    /// <param name="percentFilled">From 0 to 1, of this find's piece of the club's way.</param>
    Vector3 GetClubMeterFillWorldPosition(float percentFilled);

    Vector3 GetPersonalScoringItemTargetWorldPosition();

    /// <param name="durationOverride">Seconds; 0 is as long as any bubble.</param>
    void ShowGoalRequirementsPopup(float durationOverride);

    void DismissTooltip();
}

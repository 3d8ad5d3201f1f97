/// <summary>A danger beside the track, and how far the player's boat is from it.</summary>
public sealed class ClubRaceHazardView : Component
{
    public ClubRaceHazardPopupView popupView = null!;
    public Label distanceText = null!;

    /// <summary>Its picture with all that belongs to it, which may lie off the track.</summary>
    public GameObject hazardIconGO = null!;

    private IClubRaceTrackView? _track;

    public void Init(IClubRaceTrackView track, ClubRaceTrackHazardNode node)
    {
        _track = track;
        var distance = Services.Of<IClubRaceSolitaireGameUIManager>().TravelPointsFromBoat(node.distanceFromStart);
        SetDistance(distance);
        popupView.Init(node, distance);
    }

    /// <summary>Wired to the picture.</summary>
    public void OnClickHazard()
    {
        _track?.HideAllHazardPopupWithException(this);
        popupView.ShowPopup();
    }

    public void HidePopUpImmediately() => popupView.TryHideImmediately();

    public void OffsetIconSoItIsNotDirectlyOnTheTrack(float xOffSet, float yOffSet) =>
        hazardIconGO.Transform.LocalPosition += new Vector3(xOffSet, yOffSet, 0);

    private void SetDistance(int distance) =>
        distanceText.Text = distance >= 1 ? Text.Inst.Count("cr_travel_points_away", distance) : "";
}

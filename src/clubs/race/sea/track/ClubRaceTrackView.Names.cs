/// <summary>Names and distances show where no boat lies over them. The player's own boat always bears its name.</summary>
public sealed partial class ClubRaceTrackView
{
    /// <summary>What a boat covers, from its origin: half its width, and from its name to the top of its sail.</summary>
    private const float BoatHalfWidth = 70, BoatBelow = 40, BoatAbove = 150;

    protected override void OnLateStep()
    {
        foreach (var boat in boats.Values)
            if (boat is ClubRaceOtherBoatView)
                boat.ShowName(HasRoom(boat.clubNameText.GameObject.RectTransform, boat));
        foreach (var hazard in hazards.Values)
            hazard.distanceText.Enabled = HasRoom(hazard.distanceText.GameObject.RectTransform, null);
    }

    private bool HasRoom(RectTransform text, ClubRaceBoatView? owner)
    {
        var place = contentRect.InverseTransformPoint(text.Position);
        foreach (var boat in boats.Values)
            if (boat != owner && contentRect.InverseTransformPoint(boat.level.Position) - place is var way && MathF.Abs(way.x) < BoatHalfWidth + text.Size.x / 3
                && way.y is < BoatBelow and > -BoatAbove)
                return false;
        return true;
    }
}

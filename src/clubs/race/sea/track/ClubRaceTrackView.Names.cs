/// <summary>Names and distances show where no boat lies over them. The player's own boat always bears its name, and never on another one if there is room elsewhere.</summary>
public sealed partial class ClubRaceTrackView
{
    /// <summary>What a boat covers, from its origin: half its width, and from its name to the top of its sail.</summary>
    private const float BoatHalfWidth = 70, BoatBelow = 40, BoatAbove = 150;

    /// <summary>Below the boat, left or right of its sail, else on its hull.</summary>
    private static readonly Vector2[] OwnNamePlaces = [new(0, -30), new(-115, 125), new(115, 125), new(0, 34)];

    protected override void OnLateStep()
    {
        foreach (var boat in boats.Values)
        {
            var name = boat.clubNameText.GameObject.RectTransform;
            if (boat is ClubRaceOtherBoatView)
                boat.ShowName(HasRoom(name, boat));
            else if (Array.Find(OwnNamePlaces, place => HasRoom(name, boat, place - name.AnchoredPosition)) is var free)
                name.AnchoredPosition = free == default ? OwnNamePlaces[^1] : free;
        }
        foreach (var hazard in hazards.Values)
            hazard.distanceText.Enabled = HasRoom(hazard.distanceText.GameObject.RectTransform, null);
    }

    /// <param name="aside">As if it lay there.</param>
    private bool HasRoom(RectTransform text, ClubRaceBoatView? owner, Vector2 aside = default)
    {
        var place = contentRect.InverseTransformPoint(text.Position) + new Vector3(aside.x, aside.y, 0);
        foreach (var boat in boats.Values)
            if (boat != owner && contentRect.InverseTransformPoint(boat.level.Position) - place is var way && MathF.Abs(way.x) < BoatHalfWidth + text.Size.x / 3
                && way.y is < BoatBelow and > -BoatAbove)
                return false;
        return true;
    }
}

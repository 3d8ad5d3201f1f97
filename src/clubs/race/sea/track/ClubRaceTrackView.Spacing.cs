/// <summary>
/// Keeps boats apart that are equally far. The player's always lies on the track itself; the others give way to their side, and lie behind what is nearer.
/// </summary>
public sealed partial class ClubRaceTrackView
{
    private const int MostPasses = 20;

    /// <summary>Boats that are nearer than this both ways cover each other.</summary>
    public float minXDistanceBetweenBoats = 40;
    public float minYDistanceBetweenBoats = 40;

    private readonly Dictionary<string, Vector2> boatTrackPositions = [];
    private readonly Dictionary<string, Vector2> boatStaggerOffset = [];
    private readonly List<string> boatLeftOfPlayersBoat = [];
    private readonly List<string> boatRightOfPlayersBoat = [];

    private void Place(ClubRaceBoatView boat, string boatId, Vector2 point, double trackDirectionAngle, bool isPlayersBoat)
    {
        boatTrackPositions[boatId] = point;
        SetBoatOnScreenPosition(boatId, boat, isPlayersBoat ? point : point + StaggeredBoatAwayFromOthers(boatId, point, trackDirectionAngle));
        if (isPlayersBoat)
            PushOutOtherBoatsIfNeeded(boatId, trackDirectionAngle);
    }

    private void AssignBoatToLeftOrRightOfPlayers(string boatId)
    {
        if (!boatLeftOfPlayersBoat.Contains(boatId) && !boatRightOfPlayersBoat.Contains(boatId))
            (boatRightOfPlayersBoat.Count < boatLeftOfPlayersBoat.Count ? boatRightOfPlayersBoat : boatLeftOfPlayersBoat).Add(boatId);
    }

    private bool BoatsAreTooClose(Vector2 boatA, Vector2 boatB) =>
        MathF.Abs(boatA.x - boatB.x) < minXDistanceBetweenBoats && MathF.Abs(boatA.y - boatB.y) < minYDistanceBetweenBoats;

    private IEnumerable<KeyValuePair<string, Vector2>> BoatTrackPositionsForOtherBoats(string boatId) => boatTrackPositions.Where(one => one.Key != boatId);

    /// <summary>Where there is no end of boats in the way, it lies down among them.</summary>
    private Vector2 StaggeredBoatAwayFromOthers(string boatId, Vector2 thisBoatPosition, double trackDirectionAngle)
    {
        var offset = Vector2.zero;
        var step = (Vector2)Controller!.CalculateOffSet(trackDirectionAngle, boatRightOfPlayersBoat.Contains(boatId));
        var others = BoatTrackPositionsForOtherBoats(boatId).Select(one => one.Value + boatStaggerOffset.GetValueOrDefault(one.Key)).ToList();
        for (var passes = 0; others.Exists(other => BoatsAreTooClose(thisBoatPosition + offset, other)); passes++)
        {
            if (passes == MostPasses)
            {
                Complain("StaggeredBoatAwayFromOthers endless loop failsafe", boatId);
                break;
            }
            offset += step;
        }
        boatStaggerOffset[boatId] = offset;
        return offset;
    }

    /// <summary>They make room for the player's boat without lying down on each other, and go back to the track when it has gone on.</summary>
    private void PushOutOtherBoatsIfNeeded(string boatId, double trackDirectionAngle)
    {
        foreach (var (id, point) in BoatTrackPositionsForOtherBoats(boatId))
            if (boats.TryGetValue(id, out var other))
                SetBoatOnScreenPosition(id, other, point + StaggeredBoatAwayFromOthers(id, point, trackDirectionAngle));
    }

    private void SetBoatOnScreenPosition(string boatId, ClubRaceBoatView boat, Vector2 position)
    {
        boat.Transform.LocalPosition = position;
        Arrange(boat, boatTrackPositions[boatId]);
    }

    /// <summary>What lies lower on the sea is nearer, and covers what lies behind it.</summary>
    private static void Arrange(ClubRaceBoatView boat, Vector2 pointOnTrack)
    {
        var place = boat.Transform;
        boat.GiveWay(place.LocalPosition.y - pointOnTrack.y);
        var behind = place.Parent!.Children.Count(one => one != place && one.LocalPosition.y > place.LocalPosition.y);
        if (place.SiblingIndex != behind)
            place.SiblingIndex = behind;
    }
}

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
        if (isPlayersBoat)
            PushOutOtherBoatsIfNeeded(boatId, point, trackDirectionAngle);
        boat.Transform.LocalPosition = isPlayersBoat ? (Vector3)point : (Vector3)point + StaggeredBoatAwayFromOthers(boatId, point, trackDirectionAngle);
        Arrange(boat, point);
    }

    private void AssignBoatToLeftOrRightOfPlayers(string boatId)
    {
        if (!boatLeftOfPlayersBoat.Contains(boatId) && !boatRightOfPlayersBoat.Contains(boatId))
            (boatRightOfPlayersBoat.Count < boatLeftOfPlayersBoat.Count ? boatRightOfPlayersBoat : boatLeftOfPlayersBoat).Add(boatId);
    }

    private Vector3 CalculateOffSet(string boatId, double angle) => Controller!.CalculateOffSet(angle, boatRightOfPlayersBoat.Contains(boatId));

    private bool BoatsAreTooClose(Vector2 boatA, Vector2 boatB) =>
        MathF.Abs(boatA.x - boatB.x) < minXDistanceBetweenBoats && MathF.Abs(boatA.y - boatB.y) < minYDistanceBetweenBoats;

    private IEnumerable<KeyValuePair<string, Vector2>> BoatTrackPositionsForOtherBoats(string boatId) => boatTrackPositions.Where(one => one.Key != boatId);

    private Vector3 StaggeredBoatAwayFromOthers(string boatId, Vector2 thisBoatPosition, double trackDirectionAngle)
    {
        var offset = Vector3.zero;
        var others = BoatTrackPositionsForOtherBoats(boatId).Select(one => one.Value + (Vector2)boatStaggerOffset.GetValueOrDefault(one.Key)).ToList();
        RepeatWhileMoving("StaggeredBoatAwayFromOthers", boatId, () =>
        {
            var hasMoved = false;
            foreach (var other in others)
                if (BoatsAreTooClose(thisBoatPosition + (Vector2)offset, other))
                {
                    offset += CalculateOffSet(boatId, trackDirectionAngle);
                    hasMoved = true;
                }
            return hasMoved;
        });
        boatStaggerOffset[boatId] = offset;
        return offset;
    }

    private void PushOutOtherBoatsIfNeeded(string boatId, Vector2 thisBoatsPosition, double trackDirectionAngle) =>
        RepeatWhileMoving("PushOutOtherBoatsIfNeeded", boatId, () =>
        {
            var hasMoved = false;
            foreach (var (id, _) in BoatTrackPositionsForOtherBoats(boatId))
                if (boats.TryGetValue(id, out var other) && BoatsAreTooClose(thisBoatsPosition, other.Transform.LocalPosition))
                {
                    SetBoatOnScreenPosition(id, other, other.Transform.LocalPosition + CalculateOffSet(id, trackDirectionAngle));
                    hasMoved = true;
                }
            return hasMoved;
        });

    /// <summary>Whom the player's boat has left behind goes back as near to the track as the others let it.</summary>
    private void UnStaggerOtherBoatsFromClubsBoatIfNeeded(string boatId, Vector2 myClubsBoatPosition, double trackDirectionAngle)
    {
        foreach (var (id, point) in BoatTrackPositionsForOtherBoats(boatId))
            if (!BoatsAreTooClose(point, myClubsBoatPosition) && boats.TryGetValue(id, out var other))
                SetBoatOnScreenPosition(id, other, point + (Vector2)StaggeredBoatAwayFromOthers(id, point, trackDirectionAngle));
    }

    private void SetBoatOnScreenPosition(string boatId, ClubRaceBoatView boat, Vector2 position)
    {
        boat.Transform.LocalPosition = position;
        Arrange(boat, boatTrackPositions[boatId]);
    }

    /// <summary>Boats that block each other's way would push for ever.</summary>
    private static void RepeatWhileMoving(string what, string boatId, Func<bool> pass)
    {
        try
        {
            for (var passes = 0; pass(); passes++)
                if (passes == MostPasses)
                {
                    Complain($"{what} endless loop failsafe", boatId);
                    return;
                }
        }
        catch (Exception e)
        {
            Complain(what, boatId, e);
        }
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

using System.Collections;

/// <summary>Moves the sea so that a boat comes into the middle.</summary>
public sealed partial class ClubRaceTrackView
{
    private const float SmoothTime = 0.25f, LongestPan = 2.25f;

    /// <summary>Squared; nobody sees the rest.</summary>
    private const float NearEnough = 5;

    public RectTransform contentRect = null!;

    /// <summary>So far below the middle lies the boat that is looked at: the title covers more than the buttons.</summary>
    public float belowMiddle;

    /// <summary>Seconds that the view goes on after a boat, and that the line of a move takes to come and go.</summary>
    public float extraPanTime = 0.8f;

    /// <summary>The part of the way to the boat that is gone in a second.</summary>
    public float cameraPanFractionPerSecond = 0.9f;

    private ZoomableScrollRect zoomableScrollRect = null!;
    private CoroutineHandle? panToBoatRoutine;

    private float LineSpeed => 2 / extraPanTime;

    /// <summary>While it moves already, nobody waits.</summary>
    public CoroutineHandle DoPanToBoatAysnc(string boatId)
    {
        panToBoatRoutine = panToBoatRoutine is null or { IsDone: true }
            ? UpdateMgr.Inst.StartSequence(GameObject, DoPanToBoat(boats.GetValueOrDefault(boatId)))
            : CoroutineHandle.COMPLETEDCOROUTINE;
        return panToBoatRoutine;
    }

    /// <summary>Where the content has to lie for the boat to be in the middle.</summary>
    private Vector2 Centring(ClubRaceBoatView boat) =>
        contentRect.LocalPosition - contentRect.Parent!.InverseTransformPoint(boat.Transform.Position) - new Vector3(0, belowMiddle, 0);

    private void MoveContent(Vector2 to) => contentRect.LocalPosition = new Vector3(to.x, to.y, contentRect.LocalPosition.z);

    private IEnumerator DoPanToBoat(ClubRaceBoatView? boat)
    {
        if (!boat.Exists())
        {
            HOKU.Error("DoPanToBoatfailed as boatRT is null", HOKU.Topic.CLUB_RACE);
            yield return null;
            yield break;
        }
        var destination = Centring(boat);
        var velocity = Vector3.zero;
        for (var time = 0f; ((Vector2)contentRect.LocalPosition - destination).sqrMagnitude > NearEnough; time += Clock.Delta)
        {
            if (time > LongestPan)
            {
                HOKU.Warn("DoPanToBoat timeout. Repositioning boat to destination.", HOKU.Topic.CLUB_RACE);
                break;
            }
            MoveContent(Vector3.SmoothDamp((Vector2)contentRect.LocalPosition, destination, ref velocity, SmoothTime, float.PositiveInfinity, Clock.Delta));
            yield return null;
        }
        MoveContent(destination);
        yield return null;
    }

    private IEnumerator DoPanToBoatDuringMove(Move move)
    {
        zoomableScrollRect.Enabled = false;
        for (var remaining = move.Duration + extraPanTime; remaining > 0 && !move.IsInterrupted(); remaining -= Clock.Delta)
        {
            MoveContent(Ease.Towards((Vector2)contentRect.LocalPosition, Centring(move.Boat), cameraPanFractionPerSecond));
            yield return null;
        }
        MoveContent(Centring(move.Boat));
        zoomableScrollRect.Enabled = true;
    }
}

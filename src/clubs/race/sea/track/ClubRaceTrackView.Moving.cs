/*
 * Sails a boat along the track frame by frame. MoveBoatAsync packs its arguments into a Move and
 * starts DoMoveBoat, which grows the line of the player's own boat, sails, reports the end and
 * only then shrinks the line. Put hands each place on to Place, which keeps the boats apart. The
 * pan runs beside it, and IsInterrupted cuts short the loops of both.
 */
using System.Collections;

/// <summary>Lets boats sail. A line shows where the player's own one is going: it grows ahead of it and shrinks behind it.</summary>
public sealed partial class ClubRaceTrackView
{
    public void MoveBoatAsync(ClubRaceTrack track, float startingDistance, float stoppingDistance, string clubId, bool isPlayersBoat, float duration,
        Action? uponFinished, Func<bool>? interruptedFn)
    {
        if (boats.TryGetValue(clubId, out var boat))
        {
            var move = new Move(track, boat, clubId, isPlayersBoat, startingDistance, stoppingDistance, duration, interruptedFn ?? (static () => false));
            UpdateMgr.Inst.StartSequence(GameObject, DoMoveBoat(move, uponFinished));
            return;
        }
        HOKU.Error("ClubRaceTrackView.MoveBoat does NOT have a boat to move for clubId:" + clubId, HOKU.Topic.CLUB_RACE);
        // Whoever waits for the end goes on even when there was no boat to move.
        uponFinished?.Invoke();
    }

    private IEnumerator DoMoveBoat(Move move, Action? uponFinished)
    {
        // Taken once, so boats step aside the same way throughout the move, even round a bend.
        var angle = Controller!.AngleOfTrackDirection(move.Start);
        var hasLine = move.IsPlayersBoat && move.Start != move.Stop;
        var line = move.Start <= move.Stop ? moveLineRenderer : moveBackLineRenderer;
        if (hasLine)
        {
            // With extraPanTime at 0.8 the line takes 0.4 seconds to grow and 0.4 to shrink, so
            // this pan lasts about as long as the whole move.
            UpdateMgr.Inst.StartSequence(GameObject, DoPanToBoatDuringMove(move));
            for (var part = 0f; part < 1 && !move.IsInterrupted(); part += LineSpeed * Clock.Delta)
            {
                ShowMoveLine(line, move.Track, move.Start, Maths.Lerp(move.Start, move.Stop, part));
                yield return null;
            }
            ShowMoveLine(line, move.Track, move.Start, move.Stop);
        }

        // A duration of 0 skips the loop, so nothing is divided by it.
        for (var sailed = 0f; sailed < move.Duration && move.Start != move.Stop && !move.IsInterrupted(); sailed += Clock.Delta)
        {
            Put(move, Maths.Lerp(move.Start, move.Stop, sailed / move.Duration), angle);
            yield return null;
        }
        // The loop ends short of the goal or is interrupted; this sets the boat down exactly
        // there.
        Put(move, move.Stop, angle);
        uponFinished?.Invoke();

        if (!hasLine)
            yield break;
        for (var part = 0f; part < 1 && !move.IsInterrupted(); part += LineSpeed * Clock.Delta)
        {
            ShowMoveLine(line, move.Track, Maths.Lerp(move.Start, move.Stop, part), move.Stop);
            yield return null;
        }
        line.GameObject.SetActive(false);
    }

    private void Put(Move move, float distance, double angle) =>
        Place(move.Boat, move.ClubId, trackUtils.PointOnTrack(move.Track, distance, this), angle, move.IsPlayersBoat);

    private sealed record Move(
        ClubRaceTrack Track, ClubRaceBoatView Boat, string ClubId, bool IsPlayersBoat, float Start, float Stop, float Duration, Func<bool> IsInterrupted);
}

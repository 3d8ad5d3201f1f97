using System.Collections;

/// <summary>Mini mokus leave the table: who is found flies to the event's counter, who is lost falls off.</summary>
public partial class Lorvane
{
    private const string CounterName = "InGameSeasonalEventScoreHUD";
    private const float LongestDeparture = 3;

    /// <summary>The departures that are going on.</summary>
    private readonly List<string> methodDebouncing = [];

    public static string miniMokuKey(string operation, Card card) => $"{operation}_{card.faceValue}{card.suit}_{card.InstanceId}";

    public void ClearMiniMokuFromPFToHUD(Card card, bool skipAnimDelays)
    {
        if (!TryLeave(card, nameof(DoClearMiniMokuFromPFToHUD), nameof(ClearMiniMokuFromPFToHUD), out var arrive))
            return;
        LorvaneAudio.Inst?.PlaySFXMiniMokuSaved();
        UpdateMgr.Inst.StartSequence(DoClearMiniMokuFromPFToHUD(card, AtTableDepth(HUDPositionRegistry.Inst.GlobalPosition(CounterName)), arrive, false));
    }

    public void ExpireMiniMokuFromPF(Card miniMokuCard)
    {
        // Who was found in the same frame is not lost.
        if (miniMokuCard.MiniMokuCardHasAlreadyBeenCleared()
            || !TryLeave(miniMokuCard, nameof(ExpireMiniMokuFromPF), nameof(ExpireMiniMokuFromPF), out var arrive))
            return;
        LorvaneAudio.Inst?.PlaySFXMiniMokuFail();
        UpdateMgr.Inst.StartSequence(DoExpireMiniMokuFromPF(miniMokuCard, new Vector3(-0.7f, 3.2f, -3.1f), arrive, -0.5f, 0, false));
        miniMokuCardsAlreadyFoundOrGone++;
    }

    public IEnumerator DoClearMiniMokuFromPFToHUD(Card card, Vector3 toGlobalPos, Action? uponCompletion, bool superFast)
    {
        const float seconds = 0.5f, turnsPerSecond = 4, smallest = 0.5f;
        yield return new RunAfterCurrentCoroutine(error => EndDeparture(card, nameof(DoClearMiniMokuFromPFToHUD), uponCompletion, error));
        card.isMoving = true;
        card.AnimPlayer_Action("Abort");
        var place = card.root;
        var (start, end) = (place.LocalPosition, place.Parent?.InverseTransformPoint(toGlobalPos) ?? toGlobalPos);
        var way = new CubicBezier(start, start + new Vector3(0, 0.9f, 0), end + new Vector3(0, 0.6f, 0), end);
        var movement = card.GetCardMovementTransform();
        for (var spent = 0f; spent < seconds;)
        {
            spent += Clock.Delta;
            var part = MathF.Min(spent / seconds, 1);
            place.LocalPosition = way.ValueAt(part);
            place.LocalScale = Vector3.one * Maths.Lerp(1, smallest, part * part);
            movement?.LocalEulerAngles = new Vector3(0, 0, spent * turnsPerSecond * 360);
            if (spent > LongestDeparture)
            {
                HOKU.Error("DoClearMiniMokuFromPFToHUD Fail Safe", HOKU.Topic.SOLITAIRE_GAME);
                break;
            }
            yield return null;
        }
        place.LocalPosition = end;
        card.isMoving = false;
        InGameSeasonalEventScoreController().ScoreMiniMokuCard();
        miniMokuCardsAlreadyFoundOrGone++;
        card.MiniMokuTearDown();
    }

    public IEnumerator DoExpireMiniMokuFromPF(Card card, Vector3 toLocalPos, Action? uponCompletion, float zMod, float yMod, bool superFast)
    {
        yield return new RunAfterCurrentCoroutine(error => EndDeparture(card, nameof(DoExpireMiniMokuFromPF), uponCompletion, error));
        var fall = MoveCardAsync(card, toLocalPos, 3, zMod, yMod, 0, true, superFast);
        for (var spent = 0f; fall is { IsDone: false }; spent += Clock.Delta)
        {
            if (spent > LongestDeparture)
            {
                HOKU.Error("DoExpireMiniMokuFromPF Fail Safe waiting on DoMoveCard....", HOKU.Topic.SOLITAIRE_GAME);
                fall.StopIncludingAllWaitHandles();
                break;
            }
            yield return null;
        }
        card.MiniMokuTearDown();
    }

    /// <summary>A card leaves only once, and touches wait until it has gone.</summary>
    private bool TryLeave(Card card, string operation, string caller, out Action arrive)
    {
        var key = miniMokuKey(operation, card);
        arrive = () =>
        {
            CheckInputOn(key);
            methodDebouncing.Remove(key);
            // It may have been the last move, or have left nothing but totems.
            if (isPlayingGame && !IsGameEnding)
                CheckGameOver(false, false);
        };
        if (methodDebouncing.Contains(key))
        {
            HOKU.Error($"{caller} debounced, nooping call", HOKU.Topic.SEASONAL_EVENT, key);
            return false;
        }
        methodDebouncing.Add(key);
        CheckInputOff(key);
        RemoveMiniMokuCardsFromCollections(card);
        FlipOpenMiniMokuCoveredCards(card);
        return true;
    }

    private static void EndDeparture(Card card, string sequence, Action? uponCompletion, Exception? error)
    {
        card.isMoving = false;
        uponCompletion?.Invoke();
        if (error != null)
            HOKU.Error(sequence, HOKU.Topic.SOLITAIRE_GAME, error);
    }

    /// <summary>The counter hangs near the camera. Seen from there, this point of the table lies below it.</summary>
    private Vector3 AtTableDepth(Vector3 point)
    {
        if (Camera.Main is not { } camera || !cardsRoot.Exists())
            return point;
        var eye = camera.Transform;
        var seen = eye.InverseTransformPoint(point);
        return seen.z <= 0 ? point : eye.TransformPoint(seen * (eye.InverseTransformPoint(cardsRoot.Position).z / seen.z));
    }
}

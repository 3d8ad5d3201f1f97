/*
 * Lets a card tumble face down into the stock in three legs, stepped frame by frame by
 * ReduceNToZero. PlayFaceDownIntroStreakMeterDrop turns it face down and starts Drop, where the
 * root holds the resting place and the depth while the movement object inside it flies, spins and
 * grows. The legs hand on the running turn and elapsed. Both objects get their resting values back
 * at the end, so a sequence that is cut short leaves the card displaced.
 */
using System.Collections;

/// <summary>A card earned at the streak meter tumbles down from there into the stock.</summary>
public partial class Card
{
    /// <summary>
    /// The sum of the three legs in Drop, 0.8, 0.4 and 0.5 seconds; change them together, or the
    /// card doesn't end at full size.
    /// </summary>
    private const float DropSeconds = 1.7f;
    private const float DropTurnSpeed = 75;

    /// <summary>
    /// Wraps to 0 and drops the excess: 359 plus 0.02 seconds at 75 is 360.5, which gives 0.
    /// </summary>
    public static float UpdateRightRotationValue(float value, float frameTime, float speed) =>
        value + frameTime * speed is var turned && turned > 360 ? 0 : turned;

    public static float UpdateLeftRotationValue(float value, float frameTime, float speed) =>
        value - frameTime * speed is var turned && turned < 0 ? 360 : turned;

    /// <summary>Counts a value down to about 0 in the given time, a step a frame.</summary>
    public static IEnumerator ReduceNToZero(float n, float seconds, Action<float, float> doSomething)
    {
        var (start, duration) = (n, seconds);
        // The test comes before the subtraction, so there is a step past the end and n turns
        // negative. From 1 in 0.5 seconds, with frames of 0.25, the callback gets 0.5, 0 and -0.5.
        // The duration must not be zero, as it divides.
        while (seconds >= 0)
        {
            seconds -= Clock.Delta;
            n -= start * Clock.Delta / duration;
            doSomething(n, Clock.Delta);
            yield return null;
        }
    }

    public CoroutineHandle? PlayFaceDownIntroStreakMeterDrop(Func<bool> isInGameFn)
    {
        LieFaceDown();
        return GetCardMovementTransform() is { } movement ? UpdateMgr.Inst.StartSequence(Drop(movement, isInGameFn)) : null;
    }

    private void LieFaceDown()
    {
        faceUp = false;
        if (!GameObject.ActiveSelf)
            GameObject.SetActive(true);
        ShowCardBack();
    }

    private IEnumerator Drop(Transform movement, Func<bool> isInGameFn)
    {
        var end = root.LocalPosition;
        var scale = movement.LocalScale;
        var faceDown = Quaternion.Euler(0, 180, 0);
        movement.LocalRotation = faceDown;
        movement.LocalPosition = new Vector3(3.6f, 7.33f, 0);
        movement.LocalScale = new Vector3(scale.x / 2, scale.y / 2, scale.z);
        root.LocalPosition = new Vector3(end.x, end.y, -0.999f);

        const float width = 2.6f, firstSeconds = 0.8f;
        float x = width, turn = 0, elapsed = 0;
        var hasLanded = false;

        // From the meter down a steep curve, ...
        yield return ReduceNToZero(0.498f, firstSeconds, (n, delta) =>
        {
            x = MathF.Max(0, x - width * delta / firstSeconds);
            turn = UpdateRightRotationValue(turn, delta, DropTurnSpeed);
            // The logarithm needs n below 0.5, hence the start at 0.498: ln(0.998 / 0.002) is
            // about 6.2, so the height begins near 7.2 and sinks to 1.
            Place(x + 1, MathF.Max(0, MathF.Log((0.5f + n) / (0.5f - n))) + 1, delta);
            movement.LocalRotation *= Quaternion.Euler(0, 0, turn);
        });
        // ... along the row of the stock, ...
        yield return ReduceNToZero(1, 0.4f, (n, delta) => Place(n, 1, delta));
        // ... and under it.
        yield return ReduceNToZero(1, 0.5f, (n, delta) =>
        {
            turn = UpdateLeftRotationValue(turn, delta, DropTurnSpeed);
            // The root gives up its raised depth halfway, where the curve is furthest to the side,
            // at x = -0.25.
            if (n < 0.5f && !hasLanded)
            {
                hasLanded = true;
                root.LocalPosition = end;
            }
            Place((n - 0.5f) * (n - 0.5f) - 0.25f, n, delta);
            movement.LocalRotation *= Quaternion.Euler(0, 0, turn);
        });

        root.LocalPosition = end;
        movement.LocalPosition = Vector3.zero;
        movement.LocalScale = scale;
        movement.LocalRotation = faceDown;
        if (isInGameFn())
            LieFaceDown();

        void Place(float atX, float atY, float delta)
        {
            elapsed += delta;
            // Half size at the start, three quarters at 0.85 seconds, full at 1.7.
            var size = 0.5f + 0.5f * elapsed / DropSeconds;
            movement.LocalPosition = new Vector3(atX, atY, 0);
            movement.LocalScale = new Vector3(size * scale.x, size * scale.y, scale.z);
        }
    }
}

/*
 * Carries the dog in an arc to a new level node. MoveZuv hangs him on the node first, and DoJump
 * then moves his anchored position from wherever that leaves him to defaultPos. The chest shrinks
 * away before the flight and grows back after it, and the public fields tune heights, times and
 * animations.
 */
using System.Collections;

/// <summary>Nobody has come in time: he takes the treasure to another level.</summary>
public partial class ZuvIslandController
{
    public float initialJumpHeight = 500;
    public string jumpStartAnimName = "jumpVertically3";
    public string jumpMidAnimName = "jumpLanding";
    public string jumpEndAnimName = "idle2";
    /// <summary>
    /// This and the next are fractions of the flight from 0 to 1. At 0 the start animation begins
    /// on the second frame, because t has to be greater.
    /// </summary>
    public float jumpStartPercentage;
    public float jumpMidPercentage = 0.6f;
    public float jumpEndWaitTime = 0.2f;
    public float jumpHeight = 200;
    public float minJumpTime = 0.5f;
    public float maxJumpTime = 1.5f;

    /// <summary>Both squared.</summary>
    public float minDistance = 5;
    /// <summary>
    /// Compared with a squared length, so 100 stands for a distance of 10.
    /// </summary>
    public float maxDistance = 100;

    public CoroutineHandle? MoveZuv(IMokuLevelNodeBase? levelNode)
    {
        if (levelNode == null)
        {
            HOKU.Warn("MoveZuv param: levelNode_ == null");
            return null;
        }
        // Has to be read before StandOn, which sets currentNode.
        var isFirst = currentNode == null;
        StandOn(levelNode, true);
        // With no level to come from he drops in from straight above, 500 units up by default.
        if (isFirst)
            Place.AnchoredPosition = defaultPos + new Vector3(0, initialJumpHeight, 0);
        return UpdateMgr.Inst.StartSequence(GameObject, DoJump());
    }

    private IEnumerator DoJump()
    {
        Vector2 start = Place.AnchoredPosition;
        Vector2 end = defaultPos;
        // Short hops take minJumpTime and long ones maxJumpTime: by default 0.5 seconds up to a
        // squared distance of 5, and 1.5 seconds from 100 on.
        var seconds = MathUtil.RescaleClamped((start - end).sqrMagnitude, minDistance, maxDistance, minJumpTime, maxJumpTime);
        Switch(starburst, false);
        yield return ScaleChest(1, 0);
        var hasLeft = false;
        var lands = false;
        for (var t = 0f; t < 1; t += Clock.Delta / seconds)
        {
            // The sine is 0 at both ends and 1 halfway, so he rises jumpHeight above the straight
            // line at t = 0.5.
            Place.AnchoredPosition = Vector2.Lerp(start, end, t) + new Vector2(0, MathF.Sin(t * MathF.PI) * jumpHeight);
            // The two flags let each animation start once, and the landing can't begin in the same
            // frame as the leap.
            if (!hasLeft && t > jumpStartPercentage)
            {
                BlendToIfExists(jumpStartAnimName);
                hasLeft = true;
            }
            else if (hasLeft && !lands && t > jumpMidPercentage)
            {
                BlendToIfExists(jumpMidAnimName);
                lands = true;
            }
            yield return null;
        }
        Place.AnchoredPosition = end;
        yield return jumpEndWaitTime;
        BlendToIfExists(jumpEndAnimName);
        yield return ScaleChest(0, 1);
        Switch(starburst, true);
    }

    private IEnumerator ScaleChest(float from, float to)
    {
        // Takes half a second by RealTime, whereas the flight goes by Clock. Without a chest it
        // ends at once.
        for (var t = 0f; chest.Exists() && t < 1; t += RealTime.DeltaTime * 2)
        {
            chest.Transform.LocalScale = Vector3.one * Maths.Lerp(from, to, t);
            yield return null;
        }
        chest.OrNull()?.Transform.LocalScale = Vector3.one * to;
    }
}

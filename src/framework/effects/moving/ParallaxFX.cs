/*
 * Moves its own panel by a share of the distance that the target has moved since the first step,
 * until either of them is gone.
 */
using System.Collections;

/// <summary>Follows a panel that is scrolled, by a part of its way.</summary>
public class ParallaxFX : Component
{
    public RectTransform? target;
    public float ratio = 1;

    protected override void OnFirstStep() => UpdateMgr.Inst.StartSequence(GameObject, Follow(), SequenceType.RealTime);

    private IEnumerator Follow()
    {
        if (!target.Exists())
        {
            Log.Error("Target is null", this);
            yield break;
        }
        var own = GameObject.RectTransform;
        var (targetStart, start) = (target.AnchoredPosition, own.AnchoredPosition);
        while (target.Exists() && own.Exists())
        {
            // With a ratio of 0.5, a target scrolled by 100 takes a panel that began at 20 to 70.
            var place = (target.AnchoredPosition - targetStart) * ratio + start;
            own.LocalPosition = new Vector3(place.x, place.y, own.LocalPosition.z);
            yield return null;
        }
    }
}

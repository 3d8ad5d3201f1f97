/*
 * Holds the world scale of its object at the value that its local scale had when pinning began.
 * OnEnabled starts the Pin sequence, which sets GlobalScale again in each round; OnDisabled stops
 * it and puts the stored scale back as the local one.
 */
using System.Collections;

/// <summary>Keeps its object as large as it was, whatever happens to the objects above.</summary>
public class PinLocalToWorldScale : Component
{
    private Vector3 desiredGlobalScale;
    private CoroutineHandle? coro;

    public Vector3 GlobalScale
    {
        get => Transform.LossyScale;
        set
        {
            var (local, world) = (Transform.LocalScale, Transform.LossyScale);
            var wanted = new Vector3(Scaled(0), Scaled(1), Scaled(2));
            if (!Maths.AreAlmostEqual(wanted.x, local.x) || !Maths.AreAlmostEqual(wanted.y, local.y) || !Maths.AreAlmostEqual(wanted.z, local.z))
                Transform.LocalScale = wanted;

            // World scale 4 at local 1 with 2 wanted gives 2 * 1 / 4 = 0.5. An axis with a world
            // scale near 0 can't be divided by, so it takes the value itself.
            float Scaled(int a) => Maths.AreAlmostEqual(world[a], 0) ? value[a] : value[a] * local[a] / world[a];
        }
    }

    protected override void OnEnabled() => UpdateMgr.Inst.StartSequence(ref coro, GameObject, Pin(), syncStart: false);

    protected override void OnDisabled()
    {
        coro?.StopIncludingAllWaitHandles();
        coro = null;
        // Without a parent Pin ends before it stores a scale, and writing that zero would make the
        // object vanish.
        if (Maths.AreAlmostEqual(desiredGlobalScale.sqrMagnitude, 0))
            return;
        Transform.LocalScale = desiredGlobalScale;
        desiredGlobalScale = Vector3.zero;
    }

    private IEnumerator Pin()
    {
        if (Transform.Parent == null)
            yield break;
        desiredGlobalScale = Transform.LocalScale;
        while (true)
        {
            GlobalScale = desiredGlobalScale;
            yield return null;
        }
    }
}

using System.Collections;

/// <summary>
/// Bushes grow over a place that is still locked. When it opens they lift away one after the other, in a burst of leaves, and the ground grows back.
/// </summary>
public class As_BlockedArea : Component
{
    public Animator? animator;

    /// <summary>What the ground looks like when it is open.</summary>
    public Transform regSubareaParent = null!;

    /// <summary>What has grown over it.</summary>
    public Transform OGSubareaParent = null!;

    /// <summary>How high a piece is on its way, and how much of it is to be seen.</summary>
    public Engine.Curve movementCurve = new(new(0, 0), new(0.4f, 60), new(1, 150));
    public Engine.Curve colorFadeCurve = new(new(0, 1), new(0.5f, 1), new(1, 0));

    [OptionalReference]
    public TileParticleSpawner? particleSpawner;
    public float perAreaTransitionTime = 0.8f;
    public float delayBetweenAreas = 0.6f;
    public float delayBetweenBushes = 0.2f;

    public void SetLocked()
    {
        particleSpawner.OrNull()?.ResetSpawner();
        foreach (var piece in OGSubareaParent.Children)
            Put(piece, 0, 1);
        AnimatorHelper.PlayAnimation(animator, "Locked");
    }

    public void SetUnlocked() => AnimatorHelper.PlayAnimation(animator, "Unlocked");

    /// <summary>Calls back also if the area goes away before.</summary>
    public void UnlockArea(Action? done) => UpdateMgr.Inst.StartSequence(GameObject, DoUnlockArea(done));

    private IEnumerator DoUnlockArea(Action? done)
    {
        yield return new RunAfterCurrentCoroutine(_ => done?.Invoke());
        foreach (var piece in OGSubareaParent.Children.ToArray())
        {
            yield return delayBetweenBushes;
            particleSpawner.OrNull()?.EnableParticleSystem(piece, piece.Position);
            UpdateMgr.Inst.StartSequence(GameObject, Move(piece, false));
        }
        yield return delayBetweenAreas;
        foreach (var piece in regSubareaParent.Children.ToArray())
        {
            yield return delayBetweenBushes;
            UpdateMgr.Inst.StartSequence(GameObject, Move(piece, true));
        }
        yield return delayBetweenAreas;
        AnimatorHelper.PlayAnimation(animator, "Unlock");
        yield return perAreaTransitionTime;
    }

    private IEnumerator Move(Transform piece, bool comes)
    {
        for (var passed = 0f; passed < perAreaTransitionTime && piece.Exists(); passed += Clock.Delta)
        {
            var t = passed / perAreaTransitionTime;
            Put(piece, comes ? 1 - t : t);
            yield return null;
        }
        if (piece.Exists())
            Put(piece, comes ? 0 : 1);
    }

    private void Put(Transform piece, float t) => Put(piece, movementCurve.Evaluate(t), colorFadeCurve.Evaluate(t));

    private static void Put(Transform piece, float height, float alpha)
    {
        piece.LocalPosition = new Vector3(piece.LocalPosition.x, height, piece.LocalPosition.z);
        foreach (var image in piece.GameObject.GetComponentsInChildren<Image>(true))
            image.Color = image.Color with { a = alpha };
    }
}

/// <summary>Bursts of leaves that are used by turns.</summary>
public class TileParticleSpawner : Component
{
    public GameObject? particlePrefab;
    public int particleSystemAmounts = 8;

    private readonly List<ParticleSystem> particleSystems = [];
    private int nextInLineIndex;

    public void ResetSpawner() => nextInLineIndex = 0;

    public void EnableParticleSystem(Transform newParent, Vector3 position)
    {
        if (particleSystems.Count == 0)
            return;
        var burst = particleSystems[nextInLineIndex];
        burst.Transform.SetParent(newParent);
        burst.Transform.Position = position;
        burst.Play();
        nextInLineIndex = (nextInLineIndex + 1) % particleSystems.Count;
    }

    protected override void OnEnabled()
    {
        nextInLineIndex = 0;
        while (particlePrefab.Exists() && particleSystems.Count < particleSystemAmounts)
            particleSystems.Add(Instantiate(particlePrefab, Transform).GetComponentInChildren<ParticleSystem>(true)!);
    }
}

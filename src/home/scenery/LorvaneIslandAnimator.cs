/*
 * Swaps the materials of an island's child renderers between their own and clones that carry the
 * locked effect. One pass, made at the first step or by an earlier Lock, stores each matching
 * renderer with its own material and its clone under a shared key. Lock puts the clones on at full
 * strength and Unlock puts the own materials back, while Popin locks first and then lets a
 * sequence weaken the clones until it unlocks.
 */
using System.Collections;

/// <summary>Takes the colours from an island in the world while it is locked, and fades them in when it opens. Called by wired events.</summary>
public class LorvaneIslandAnimator : Component
{
    /// <summary>What is drawn with this effect belongs to the island's look.</summary>
    public string unlockedShaderName = nameof(Effect.Tint);

    /// <summary>
    /// While this is null no clones are made: Lock only logs, and Unlock finds no renderers to go
    /// through.
    /// </summary>
    public Effect? lockedShader;

    /// <summary>The value of the locked effect that says how strong it is.</summary>
    public string lockedShaderColorPropertyName = "_Amount";
    /// <summary>
    /// Counted in the unit of RealTime.DeltaTime. At zero or less the fade loop is never entered,
    /// so nothing is divided by it and the own materials come back at once.
    /// </summary>
    public float popinDuration = 2;

    [NotStored]
    public List<Material>? newLockedMaterials;

    /// <summary>
    /// What the renderers wore before. OnDestroyed destroys only the clones in newLockedMaterials
    /// and leaves these alone.
    /// </summary>
    [NotStored]
    public List<Material>? unlockedMaterials;

    private readonly Dictionary<int, Renderer> rendererDict = [];
    private readonly Dictionary<int, Material> unlockedMaterialDict = [];
    private readonly Dictionary<int, Material> lockedMaterialDict = [];
    private bool materialsGenerated;

    public void Lock(Dispatcher? sender)
    {
        if (lockedShader == null)
        {
            Log.Warning("LorvaneIslandAnimator requires lockedShader to be set", this);
            return;
        }
        // A wired event may come before the first step, or lockedShader may have been set after
        // it, so the pass is offered again here.
        EnsureMaterials();
        SetMaterial(lockedMaterialDict, true);
    }

    public void Unlock(Dispatcher? sender) => SetMaterial(unlockedMaterialDict, false);

    public void Popin(Dispatcher? sender)
    {
        Lock(sender);
        UpdateMgr.Inst.StartSequence(GameObject, DoPopin());
    }

    /// <summary>
    /// EnsureMaterials adds to both lists without a null check, so this has to run before any Lock.
    /// </summary>
    protected override void OnCreated() => (newLockedMaterials, unlockedMaterials) = ([], []);

    protected override void OnFirstStep() => EnsureMaterials();

    protected override void OnDestroyed()
    {
        newLockedMaterials?.ForEach(static material => Destroy(material));
        newLockedMaterials = null;
    }

    private void EnsureMaterials()
    {
        // Leaving for want of an effect does not set the flag, so a later call can still do the
        // pass. Once done it is not repeated, and renderers added afterwards are not covered.
        if (materialsGenerated || lockedShader is not { } effect)
            return;
        materialsGenerated = true;
        foreach (var renderer in GetComponentsInChildren<Renderer>(true))
        {
            if (!renderer.Material.Exists() || renderer.Material.Effect.ToString() != unlockedShaderName)
                continue;
            var key = renderer.GameObject.InstanceId;
            var locked = renderer.Material.Clone();
            // Only the clone gets the effect; the renderer's own material keeps its effect for
            // Unlock.
            locked.Effect = effect;
            (rendererDict[key], unlockedMaterialDict[key], lockedMaterialDict[key]) = (renderer, renderer.Material, locked);
            unlockedMaterials!.Add(renderer.Material);
            newLockedMaterials!.Add(locked);
        }
    }

    private void SetMaterial(Dictionary<int, Material> materials, bool resetAlpha)
    {
        foreach (var (key, renderer) in rendererDict)
        {
            if (!materials.TryGetValue(key, out var material))
            {
                Log.Warning("LorvaneIslandAnimator cannot find material to set", this);
                continue;
            }
            renderer.Material = material;
            // A former fade leaves the clones weak: with a duration of 2, a last step at 1.5
            // leaves 0.25. Locking again has to bring them back to 1.
            if (resetAlpha)
                material.SetFloat(lockedShaderColorPropertyName, 1);
        }
    }

    /// <summary>Goes on while the game is paused.</summary>
    private IEnumerator DoPopin()
    {
        // Strength falls in a straight line: with a duration of 2 it is 1 at time 0 and 0.75 at
        // 0.5. The loop ends before it reaches 0, and the swap after it finishes the change.
        for (var time = 0f; time < popinDuration; time += RealTime.DeltaTime)
        {
            foreach (var material in lockedMaterialDict.Values)
                material.SetFloat(lockedShaderColorPropertyName, 1 - time / popinDuration);
            yield return null;
        }
        SetMaterial(unlockedMaterialDict, false);
    }
}

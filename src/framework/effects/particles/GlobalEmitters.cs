/*
 * Keeps one live system per effect and replays it wherever it is wanted. OnCreated duplicates the
 * prefabs under this object, puts the copies to sleep and then publishes Inst. Callers pass one of
 * the Emitter records to EmitAt or EmitEx, which both lead to EmitGradually, where SetEnabled
 * wakes the system before it plays. The enabled flag of a record mirrors the active state of its
 * object, and Watch, started by Initialize, clears it once the system is gone.
 */
using System.Collections;

/// <summary>
/// Ready-made particle effects for the whole scene: they are moved to the spot and switched on, and nothing is made while the game plays.
/// </summary>
public class GlobalEmitters : Component
{
    public Emitter blockBreak = new();
    public Emitter blockBreakSmall = new();
    public Emitter blockUnBreak = new();
    public Emitter blockUnBreakSmall = new();
    public Emitter zapBurst = new();
    public Emitter zapBurstBig = new();
    public Emitter land = new();
    public Emitter bigLand = new();
    public Emitter jump = new();
    public Emitter kaboom = new();
    public Emitter smashShockwave = new();
    public Emitter bubbles = new();
    public Emitter blockBreakLarge = new();
    public Emitter blockBreakHuge = new();
    public Emitter blockUnBreakLarge = new();
    public Emitter blockUnBreakHuge = new();
    public Emitter splash = new();
    public Emitter sparkBurstDark = new();
    public Emitter wetLand = new();
    public Emitter checkpoint = new();
    public Emitter gearGet = new();
    public Emitter bigGearGet = new();
    public Emitter spring = new();
    public Emitter bumper2 = new();
    public Emitter bumperBlue = new();

    public static GlobalEmitters? Inst { get; protected set; }

    /// <summary>The named ones in their order, then those that were registered later.</summary>
    [NotStored]
    public Emitter[] emitters = [];

    /// <summary>Keeps watch over effects that destroy themselves.</summary>
    public void Initialize() => UpdateMgr.Inst.StartSequence(Watch());

    public void EmitAt(Emitter emitter, Vector3 position)
    {
        // Local to the system's parent, which is this object for the copies made in OnCreated but
        // may be another for a registered system.
        if (emitter.transform.Exists())
            emitter.transform.LocalPosition = position;
        EmitGradually(emitter);
    }

    /// <param name="extraVelocity">Not used.</param>
    public void EmitEx(Emitter emitter, Vector3 position, Vector3 upVector, Vector3 extraVelocity)
    {
        EmitAt(emitter, position);
        if (emitter.transform.Exists())
            emitter.transform.Up = upVector;
    }

    /// <summary>A burst that is over begins anew.</summary>
    public void EmitGradually(Emitter emitter)
    {
        SetEnabled(emitter, true);
        if (emitter.emitter.Exists())
            emitter.emitter.Play();
    }

    public void SetEnabled(Emitter emitter, bool enabled)
    {
        // SetActive is reached only when the flag changes, so code that writes the flag by itself
        // can make the next call return early.
        if (emitter.enabled == enabled)
            return;
        emitter.enabled = enabled;
        if (emitter.emitter.Exists())
            emitter.emitter.GameObject.SetActive(enabled);
    }

    public void ClearParticles(Emitter emitter)
    {
    }

    /// <summary>Takes over a system that stands in the scene already.</summary>
    public Emitter? RegisterExtraEmitter(ParticleSystem? particleEmitter)
    {
        if (!particleEmitter.Exists())
            return null;
        var emitter = new Emitter();
        SetUp(emitter, particleEmitter);
        // Watch reads this field anew each frame, so it takes in the longer array as well.
        emitters = [.. emitters, emitter];
        return emitter;
    }

    protected override void OnCreated()
    {
        emitters =
        [
            blockBreak, blockBreakSmall, blockUnBreak, blockUnBreakSmall, zapBurst, zapBurstBig, land, bigLand, jump, kaboom, smashShockwave,
            bubbles, blockBreakLarge, blockBreakHuge, blockUnBreakLarge, blockUnBreakHuge, splash, sparkBurstDark, wetLand, checkpoint, gearGet,
            bigGearGet, spring, bumper2, bumperBlue,
        ];
        // Where Duplicate yields nothing, the record keeps a null emitter and transform, and
        // emitting through it only changes the flag.
        foreach (var emitter in emitters)
            if (SceneHelper.Duplicate(emitter.emitterPrefab, Transform) is { } copy)
                SetUp(emitter, copy);
        Inst = this;
    }

    protected override void OnDestroyed()
    {
        // A newer instance may have taken over Inst, and that must outlast the end of this one.
        if (Inst == this)
            Inst = null;
    }

    /// <summary>
    /// The flag starts as true so that the closing SetEnabled sees a change and really switches the
    /// object off; from false it would return early. AutoDestroy is disabled because the system is
    /// to be played again.
    /// </summary>
    private void SetUp(Emitter emitter, ParticleSystem system)
    {
        (emitter.emitter, emitter.transform, emitter.enabled) = (system, system.Transform, true);
        if (system.GetComponent<AutoDestroy>() is { } autoDestroy)
            autoDestroy.Enabled = false;
        SetEnabled(emitter, false);
    }

    private IEnumerator Watch()
    {
        // Checks one record per frame. The index also reaches Length itself, hence the bounds
        // check below: 25 records make a round of 26 frames.
        for (var i = 0; this.Exists(); i = i < emitters.Length ? i + 1 : 0)
        {
            if (i < emitters.Length && emitters[i].enabled && !emitters[i].emitter.Exists())
                emitters[i].enabled = false;
            yield return null;
        }
    }

    [Serializable]
    public class Emitter
    {
        public ParticleSystem? emitterPrefab;

        /// <summary>The live copy.</summary>
        [NotStored]
        public ParticleSystem? emitter;

        [NotStored]
        public Transform? transform;

        [NotStored]
        public bool enabled;
    }
}

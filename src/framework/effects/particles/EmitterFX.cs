/// <summary>Lets off an effect with a sound when its object comes, wakes or goes, or when an event asks for it.</summary>
public class EmitterFX : Component
{
    private const int StillEnabled = int.MaxValue;

    /// <summary>One of them is chosen each time.</summary>
    public EmitterId[] emitterPrefabs = [];

    /// <summary>Not used.</summary>
    public Vector3 extraWorldVelocity;
    public Vector3 worldPositionOffset;

    /// <summary>The effect turns with the object.</summary>
    public bool oriented;
    public bool parented;
    public string sndId = "";
    public float sndPitch = 1;
    public bool emitOnEnable;
    public bool emitOnCreate;
    public bool emitOnDestroy;

    private int disabledFrame = StillEnabled;
    private EmitterFXHelper? mEmitterFXHelper;

    public void Emit(Dispatcher? sender = null)
    {
        if (emitterPrefabs.Length == 0)
            return;
        var chosen = emitterPrefabs[Chance.Range(0, emitterPrefabs.Length)];
        var place = Transform.Position + worldPositionOffset;
        if (chosen.globalEmitterPrefab is { } emitter)
            GlobalEmitters.Inst!.EmitEx(emitter, place, oriented ? Transform.Up : Vector3.up, extraWorldVelocity);
        if (chosen.otherPrefab.Exists())
            Instantiate(chosen.otherPrefab, place, oriented ? Transform.Rotation : Quaternion.identity, parented ? Transform : null);
        if (sndId != "")
            Jukebox.InstNoCreate?.PlaySFX(sndId, sndPitch);
    }

    protected override void OnCreated() => mEmitterFXHelper = GetComponentInChildren<EmitterFXHelper>();

    protected override void OnFirstStep()
    {
        if (!emitOnCreate)
            return;
        Emit();
        mEmitterFXHelper.OrNull()?.EmitOnCreate();
    }

    protected override void OnEnabled()
    {
        if (emitOnEnable)
        {
            Emit();
            mEmitterFXHelper.OrNull()?.EmitOnEnable();
        }
        disabledFrame = StillEnabled;
    }

    protected override void OnDisabled() => disabledFrame = Clock.Frame;

    /// <summary>Only what was there until now goes with a bang.</summary>
    protected override void OnDestroyed()
    {
        if (!emitOnDestroy || disabledFrame < Clock.Frame)
            return;
        Emit();
        mEmitterFXHelper?.EmitOnDestroy();
    }

    protected override void OnAppQuit() => emitOnCreate = emitOnDestroy = false;
}

/// <summary>An effect of the scene, by its place in <see cref="GlobalEmitters"/>, or a template of its own, or both.</summary>
[Serializable]
public class EmitterId
{
    public int globalEmitterIndex = -1;
    public Transform? otherPrefab;

    public GlobalEmitters.Emitter? globalEmitterPrefab =>
        globalEmitterIndex >= 0 && GlobalEmitters.Inst.Exists() ? GlobalEmitters.Inst.emitters.ElementAtOrDefault(globalEmitterIndex) : null;
}

/// <summary>Tells others when an <see cref="EmitterFX"/> above it lets off by itself.</summary>
public class EmitterFXHelper : Dispatcher
{
    public event Callback? onEmitOnEnable;

    public event Callback? onEmitOnCreate;

    public event Callback? onEmitOnDestroy;

    public void EmitOnEnable() => onEmitOnEnable?.Invoke(this);

    public void EmitOnCreate() => onEmitOnCreate?.Invoke(this);

    public void EmitOnDestroy() => onEmitOnDestroy?.Invoke(this);
}

using System.Collections;

namespace Engine;

/// <summary>
/// A part of a <see cref="GameObject"/>. Hooks come in this order: <see cref="OnCreated"/> once, inside the call that first makes
/// the object active; <see cref="OnEnabled"/>; <see cref="OnFirstStep"/> right before the first frame in which the component is
/// enabled and active; <see cref="OnStep"/> and <see cref="OnLateStep"/> each frame; <see cref="OnDisabled"/>; <see cref="OnDestroyed"/>.
/// A component that was never created hears nothing of its end.
/// </summary>
public abstract class Component : EngineObject
{
    [Stored("enabled")]
    private bool enabled = true;

    private RoutineRunner? routines;

    public GameObject GameObject { get; private set; } = null!;

    public Transform Transform => GameObject.Transform;

    public override string Name
    {
        get => GameObject?.Name ?? "";
        set => GameObject.Name = value;
    }

    public virtual bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;
            enabled = value;
            Activation.Sync(this);
        }
    }

    public bool IsActiveAndEnabled => enabled && GameObject.ActiveInHierarchy && !IsDestroyed;

    internal bool WasCreated { get; set; }

    internal bool HeardEnabled { get; set; }

    internal bool HadFirstStep { get; set; }

    /// <summary>Places in the lists of <see cref="FrameHooks"/>; -1 while not listed.</summary>
    internal int StepSlot = -1;
    internal int LateSlot = -1;

    internal void Attach(GameObject owner) => GameObject = owner;

    public T? GetComponent<T>() where T : class => GameObject.GetComponent<T>();

    public T[] GetComponents<T>() where T : class => GameObject.GetComponents<T>();

    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class => GameObject.GetComponentInChildren<T>(includeInactive);

    public T[] GetComponentsInChildren<T>(bool includeInactive = false) where T : class => GameObject.GetComponentsInChildren<T>(includeInactive);

    public T? GetComponentInParent<T>(bool includeInactive = false) where T : class => GameObject.GetComponentInParent<T>(includeInactive);

    /// <summary>
    /// Runs a routine of this component's own, outside the game's scheduler: its first stretch at once, the rest after the frame hooks.
    /// It ends when the object goes inactive or away. It may yield nothing, a <see cref="Wait"/>, another routine or its handle.
    /// </summary>
    public Routine StartRoutine(IEnumerator steps) => (routines ??= new RoutineRunner(this)).Start(steps);

    public void StopRoutine(Routine? routine) => routine?.Stop();

    public void StopAllRoutines() => routines?.StopAll();

    protected internal virtual void OnCreated()
    {
    }

    protected internal virtual void OnEnabled()
    {
    }

    protected internal virtual void OnFirstStep()
    {
    }

    protected internal virtual void OnStep()
    {
    }

    protected internal virtual void OnLateStep()
    {
    }

    protected internal virtual void OnDisabled()
    {
    }

    protected internal virtual void OnDestroyed()
    {
    }

    /// <summary>Minimising the window pauses, bringing it back resumes.</summary>
    protected internal virtual void OnAppPause(bool paused)
    {
    }

    protected internal virtual void OnAppFocus(bool focused)
    {
    }

    /// <summary>The program is ending; destruction follows.</summary>
    protected internal virtual void OnAppQuit()
    {
    }

    /// <summary>The stored values have just been filled in, from a template or a copy; no other hook has run yet.</summary>
    protected internal virtual void OnLoaded()
    {
    }

    /// <summary>The parent, or one further up, has changed.</summary>
    protected internal virtual void OnParentChanged()
    {
    }
}

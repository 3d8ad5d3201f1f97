namespace Jorn.V1_1;

/// <summary>Runs its calls when its object is created.</summary>
public class OnAwakeEvent : Component
{
    public EventCallback onAwakeEvent = new();

    protected override void OnCreated() => onAwakeEvent.Invoke();
}

/// <summary>Runs its calls right before the first frame in which it is enabled.</summary>
public class OnStartEvent : Component
{
    public EventCallback onStart = new();

    protected override void OnFirstStep() => onStart.Invoke();
}

/// <summary>Runs its calls each time it becomes enabled and active.</summary>
public class OnEnableEvent : Component
{
    public EventCallback onEnableEvent = new();

    protected override void OnEnabled() => onEnableEvent.Invoke();
}

/// <summary>Runs its calls each time it becomes disabled or inactive.</summary>
public class OnDisableEvent : Component
{
    public EventCallback onDisableEvent = new();

    protected override void OnDisabled() => onDisableEvent.Invoke();
}

/// <summary>Runs its calls when its object is destroyed.</summary>
public class OnDestroyEvent : Component
{
    public EventCallback onDestroy = new();

    protected override void OnDestroyed() => onDestroy.Invoke();
}

/// <summary>Does nothing; older scenes carry it.</summary>
public class OnGuiEvent : Component;

public class EventLogger;

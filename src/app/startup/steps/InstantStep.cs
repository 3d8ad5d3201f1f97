using System.Collections;

/// <summary>A step that does its work at once and costs no frame.</summary>
public abstract class InstantStep : StartupStep
{
    public sealed override IEnumerator RunStep(IStartupServiceBridge startupServiceBridge)
    {
        Run();
        yield break;
    }

    protected abstract void Run();
}

/// <summary>Calls one action.</summary>
public sealed class SSSimpleAction(Action action) : InstantStep
{
    protected override void Run() => action();
}

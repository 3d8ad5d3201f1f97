namespace Jorn.V1_1;

/// <summary>The calls that one event of a component triggers, in their order.</summary>
public class EventCallback
{
    /// <summary>Runs the calls; answers the run that waits for the rest, or null if none waits.</summary>
    public CoroutineHandle? Invoke() => throw new NotImplementedException();

    public CoroutineHandle? Invoke<T>(T firstArgument) => throw new NotImplementedException();
}

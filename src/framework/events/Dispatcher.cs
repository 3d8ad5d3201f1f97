namespace Jorn.V1_0;

/// <summary>A component whose events are wired by name in scenes; each handler gets the sender.</summary>
public class Dispatcher : Component
{
    public delegate void Callback(Dispatcher sender);
}

/// <summary>
/// Marks the button that leads on from a screen and costs nothing, where it isn't called close, ok, cancel, collect or exit. Whoever only wants to get
/// past, such as a test, presses it.
/// </summary>
public sealed class WayOut : Component;

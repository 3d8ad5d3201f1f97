/// <summary>
/// A component that adds no timeout; attaching it changes nothing by its own code.
/// </summary>
[NotBuilt]
public class ScreenTimeouter : Component;

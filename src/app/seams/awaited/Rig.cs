/// <summary>
/// An empty class without a base class or any state.
/// </summary>
[NotBuilt]
public class Rig;

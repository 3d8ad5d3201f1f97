/// <summary>
/// An empty class, unrelated by inheritance to the IAnimateToTarget interface.
/// </summary>
[NotBuilt]
public class AnimateToTarget;

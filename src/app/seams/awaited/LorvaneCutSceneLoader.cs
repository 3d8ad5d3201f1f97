/// <summary>
/// An empty class that offers no loading call yet.
/// </summary>
[NotBuilt]
public class LorvaneCutSceneLoader;

/// <summary>
/// A parameter class without parameters, listed by SeamReport as not built.
/// </summary>
[NotBuilt]
public class WorldTransitionParams;

/// <summary>
/// A plain class without members, which SeamReport counts as not built.
/// </summary>
[NotBuilt]
public class Anim2dPlayer;

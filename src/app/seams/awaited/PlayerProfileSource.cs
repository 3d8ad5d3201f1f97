/// <summary>
/// An enum with None alone, which is zero and thus the default.
/// </summary>
[NotBuilt]
public enum PlayerProfileSource
{
    None,
}

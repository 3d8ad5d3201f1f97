/// <summary>
/// Tells callers the platform's category as a single read-only string.
/// </summary>
[GameService]
public interface IPlatformCategoryDetector
{
    string PlatformCategory { get; }
}

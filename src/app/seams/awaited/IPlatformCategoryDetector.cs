/// <summary>Says what kind of platform the game runs on, such as "android" or "amazon".</summary>
[GameService]
public interface IPlatformCategoryDetector
{
    [WhenAbsent("android")]
    string PlatformCategory { get; }
}

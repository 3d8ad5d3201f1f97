/// <summary>Names the kind of device.</summary>
public interface IPlatformCategoryDetector
{
    string PlatformCategory { get; }
}

/// <summary>Phones and their relatives have names of their own; a desktop goes by its system's.</summary>
public sealed class PlatformCategoryDetector : IPlatformCategoryDetector
{
    public string PlatformCategory { get; } = Device.Platform.ToString().ToLowerInvariant();
}

namespace Jorn.V1_1.Networking;

/// <summary>The segments that the backend counts the player in.</summary>
[NotBuilt]
public partial class UserTargetSegments : BaseNetConfig
{
    public const string DATA_BLOCK_KEY = "segments";

    public static bool Enabled = true;

    public bool IsInSegment(string segment) => false;

    public bool IsSegmentKnown(string segment) => false;

    public object? GetSegmentData(string segment, string key) => null;

    public override ConfigureResult ApplyConfiguration(IReadOnlyDictionary<string, object?>? data) => default;
}

/*
 * Answers false for each segment, both for membership and for being known.
 */
namespace Jorn.V1_1.Networking;

[NotBuilt]
public class UserTargetSegments : BaseNetConfig
{
    public bool IsInSegment(string segment) => false;

    public bool IsSegmentKnown(string segment) => false;

    /// <summary>
    /// Discards incoming data, so configuring can't change those answers.
    /// </summary>
    protected override ConfigureResult ApplyConfiguration(IDictionary<string, object?>? data) => ConfigureResult.ConfigurationUnmodified;
}

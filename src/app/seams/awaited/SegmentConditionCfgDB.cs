/// <summary>
/// Holds no conditions, so no segment can be evaluated from it.
/// </summary>
[NotBuilt]
public class SegmentConditionCfgDB : DataAsset;

/// <summary>
/// A data asset without segments; UserTargetSegments answers segment questions separately.
/// </summary>
[NotBuilt]
public class SegmentDB : DataAsset;

[NotBuilt]
public partial class SegmentDB : DataAsset
{
    public static SegmentDB Inst => LorvaneGlobals.Inst?.segmentDB ?? new();

    public static bool liveOpsSet { get; set; }

    public static bool evaluateAllSegmentTypesOnStartup { get; set; }

    public void EvaluateAllSegmentTypes()
    {
    }
}

/// <summary>
/// A data asset without sequences, listed by SeamReport.
/// </summary>
[NotBuilt]
public class StorySequenceCfgDB : DataAsset;

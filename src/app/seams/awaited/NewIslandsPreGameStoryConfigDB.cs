/// <summary>
/// A data asset without story entries, reported through its NotBuilt mark.
/// </summary>
[NotBuilt]
public class NewIslandsPreGameStoryConfigDB : DataAsset;

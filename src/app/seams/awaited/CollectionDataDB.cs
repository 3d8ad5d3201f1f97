/// <summary>
/// A data asset without collections, found by SeamReport through its mark.
/// </summary>
[NotBuilt]
public class CollectionDataDB : DataAsset;

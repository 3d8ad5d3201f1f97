/// <summary>
/// A data asset without fields, counted by SeamReport as not built.
/// </summary>
[NotBuilt]
public class AnnouncementButtonsCfgCollection : DataAsset;

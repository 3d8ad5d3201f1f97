/// <summary>
/// Gives references to this asset a type, though it carries no data.
/// </summary>
[NotBuilt]
public class AnnouncementCfgCollection : DataAsset;

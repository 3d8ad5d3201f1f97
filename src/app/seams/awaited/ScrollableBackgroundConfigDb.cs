/// <summary>
/// An asset type without backgrounds, named by SeamReport through its mark.
/// </summary>
[NotBuilt]
public class ScrollableBackgroundConfigDb : DataAsset;

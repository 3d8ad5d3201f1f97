/// <summary>
/// An asset without dialog entries, which SeamReport lists as not built.
/// </summary>
[NotBuilt]
public class GenericDialogCfgDb : DataAsset;

/// <summary>
/// An asset without retry settings, marked so that SeamReport lists it.
/// </summary>
[NotBuilt]
public class FastRetryCfg : DataAsset;

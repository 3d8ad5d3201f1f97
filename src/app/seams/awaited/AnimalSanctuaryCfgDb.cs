/// <summary>
/// Holds no settings yet; SeamReport lists the type through its mark.
/// </summary>
[NotBuilt]
public class AnimalSanctuaryCfgDb : DataAsset;

/// <summary>
/// An empty asset, which doesn't implement IDadideZevuzConfigWrapper and so answers no flag.
/// </summary>
[NotBuilt]
public class DadideZevuzConfig : DataAsset;

/// <summary>
/// An empty asset; no languages are declared in it.
/// </summary>
[NotBuilt]
public class LanguageSelectionConfig : DataAsset;

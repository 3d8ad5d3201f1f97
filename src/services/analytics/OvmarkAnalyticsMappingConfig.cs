/// <summary>How the older events' fields are renamed.</summary>
[NotBuilt]
public partial class OvmarkAnalyticsMappingConfig
{
    public static OvmarkAnalyticsMappingConfig FromJson(string text) => new();
}

[NotBuilt]
public static partial class OvmarkToLorvaneEventAdapter
{
    public static OvmarkAnalyticsMappingConfig DefaultMappingConfig => new();
}

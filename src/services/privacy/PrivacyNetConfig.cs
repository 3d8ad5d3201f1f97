[NotBuilt]
public partial class PrivacyNetConfig : BaseNetConfig
{
    public static int VersionOfTermsAndPrivacyPolicy => 0;

    /// <summary>
    /// The data is ignored, null included, and the result is the default value.
    /// </summary>
    public override ConfigureResult ApplyConfiguration(IReadOnlyDictionary<string, object?>? data) => default;
}

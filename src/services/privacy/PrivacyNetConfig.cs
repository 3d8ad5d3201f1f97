[NotBuilt]
public partial class PrivacyNetConfig
{
    public static int VersionOfTermsAndPrivacyPolicy => 0;
}

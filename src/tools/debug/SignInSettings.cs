namespace Tessick.Authorization;

/// <summary>Where operators of the test automation sign in.</summary>
public sealed class SignInSettings : DataAsset
{
    public string GatlinUrl = "";
    public string GatlinClientId = "";
    public string GatlinCodeChallengeMethod = "S256";
    public string GatlinRedirectUri = "localhost";
    public int GatlinRedirectPort = 27832;

    /// <summary>Where the browser goes afterwards.</summary>
    public string PortalUrl = "";

    /// <summary>Stands for an operator on a farm of devices, where nobody can sign in.</summary>
    public string AwsDeviceFarmAuthToken = "";

    public static SignInSettings Inst => Resources.Load<SignInSettings>("settings/operator");
}

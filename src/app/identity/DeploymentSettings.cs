/// <summary>Where this build of the game lives and what it proves itself with. The program may set other values before the start.</summary>
public sealed class DeploymentSettings : DataAsset
{
    private const string Asset = "settings/deployment";

    /// <summary>Scheme and host, without a path; the others are whole addresses.</summary>
    public string backend = "";
    public string backendDev = "";
    public string analytics = "";
    public string analyticsDev = "";
    public string indexService = "";
    public string indexServiceDev = "";

    /// <summary>Where downloaded content comes from.</summary>
    public string contentHost = "";

    public string packageId = "";
    public string appleStoreId = "";
    public string sisterAppPage = "";
    public string storeAccountPage = "";

    /// <summary>The customer support's host, and the game's name there. Without it players read the help that comes with the program.</summary>
    public string supportDomain = "";
    public string supportPlatformId = "";

    /// <summary>The pages of the web on which players write to the maker; the same help takes their place.</summary>
    public string faqPage = "";
    public string feedbackForm = "";
    public string gdprForm = "";
    public string ccpaForm = "";
    public string contactPage = "";
    public string companyName = "";

    /// <summary>The address below which the social network shows its users' photos. Without it there are none.</summary>
    public string socialNetwork = "";

    /// <summary>Eight small letters or digits with which the name of every guest begins.</summary>
    public string guestUserPrefix = "";

    /// <summary>Checks what the backend signs, as an RSAKeyValue element. Made with the backend, so no file of the game holds it.</summary>
    [NotStored]
    public string serverPublicKey = "";

    /// <summary>Signs the game's requests.</summary>
    [NotStored]
    public string requestSigningKey = "";

    /// <summary>The backend keeps its store beside the game's. If it doesn't know the player, the store is gone and not the account.</summary>
    [NotStored]
    public bool hasOwnBackend;

    public static DeploymentSettings Inst => Resources.Load<DeploymentSettings>(Asset);
}

/// <summary>What all consents stand in: where the player is, what the configuration wants, and the texts that fit both.</summary>
public sealed class ConsentContext(IPrivacyFlowManager flowManager, IPrivacyNetConfig netConfig, IATTController tracking, string variantName,
    Func<IConsentConfig> texts)
{
    private IConsentConfig? loadedTexts;

    public IPrivacyFlowManager FlowManager => flowManager;

    public IPrivacyNetConfig NetConfig => netConfig;

    public IRegionIdentifier Region { get; } = new RegionIdentifier();

    public IATTController Tracking => tracking;

    /// <summary>Empty for the game's own texts.</summary>
    public string VariantName => variantName;

    /// <summary>Read for those alone who have to be asked.</summary>
    public IConsentConfig Texts => loadedTexts ??= texts();

    public GDPRLocalizationConfig TextsOfPlayer => Texts.GetLocalizationConfigForLanguage(Region.GetLanguage());

    public bool IsBrontalVariant => flowManager.IsBrontalVariant(variantName);

    public static void Save() => PlayerData.GetPlayerData().Save();
}

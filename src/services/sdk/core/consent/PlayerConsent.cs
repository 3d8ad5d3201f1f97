namespace Brontal;

public enum PlayerConsentStatus
{
    Unknown = -1,
    Revoked = 0,
    Granted = 1,
}

/// <summary>What a player can agree to.</summary>
public sealed class PlayerConsentData
{
    private PlayerConsentData(string name) => Name = name;

    /// <summary>That his data goes to other companies. It counts as granted until he says otherwise.</summary>
    public static PlayerConsentData DataSharing { get; } = new("share_data");

    public static PlayerConsentData Coppa { get; } = new("COPPA");

    public static PlayerConsentData Gdpr { get; } = new("GDPR");

    public static IReadOnlyList<PlayerConsentData> ConsentsData { get; } = [DataSharing, Coppa, Gdpr];

    public string Name { get; }

    /// <summary>None before the SDK has been set up.</summary>
    public ConsentProvider? Provider { get; internal set; }
}

public sealed record Consent(PlayerConsentData Data, bool IsGranted);

/*
 * Loads a consent from the preferences when constructed, then stores and announces each change.
 * SetGranted is the overridable way in for a decision made in the game, while
 * TryNotifyConsentValue does the work and can be called directly to skip what an override adds.
 * Unknown is only a starting state, since both ways in write Granted or Revoked.
 */
namespace Brontal;

/// <summary>Keeps one of the player's consents.</summary>
public class ConsentProvider
{
    private readonly IMirandelPlayerPrefs prefs;
    private readonly string preferencesKey;
    private bool isInitialValue = true;

    public ConsentProvider(PlayerConsentData kind, string keyPart, PlayerConsentStatus otherwise, IMirandelPlayerPrefs prefs)
    {
        Kind = kind;
        this.prefs = prefs;
        preferencesKey = $"Mirandel.PlayerProfile.{keyPart}Consent";
        var stored = (PlayerConsentStatus)prefs.GetInt(preferencesKey, (int)otherwise);
        // A stored number outside the enum, such as 7, becomes Unknown and not the given default.
        Status = Enum.IsDefined(stored) ? stored : PlayerConsentStatus.Unknown;
    }

    public event Action<Consent>? OnConsentStatusChanged;

    public PlayerConsentData Kind { get; }

    public PlayerConsentStatus Status { get; private set; }

    public bool IsConsentGranted => Status == PlayerConsentStatus.Granted;

    public virtual void SetGranted(bool isGranted) => TryNotifyConsentValue(isGranted);

    /// <summary>The first value after a start is always told, so that everybody hears of it once.</summary>
    public void TryNotifyConsentValue(bool isGranted)
    {
        var status = isGranted ? PlayerConsentStatus.Granted : PlayerConsentStatus.Revoked;
        if (status == Status && !isInitialValue)
            return;
        isInitialValue = false;
        // Status and preferences are updated before the event, so handlers already read the new
        // value.
        Status = status;
        prefs.SetInt(preferencesKey, (int)status);
        OnConsentStatusChanged?.Invoke(new Consent(Kind, isGranted));
    }
}

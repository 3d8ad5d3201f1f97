namespace Brontal;

/// <summary>The SDK's copy of the player's consents. The game sets it; the clips and all that is reported go by it.</summary>
public interface IConsentApi
{
    /// <summary>A consent of any kind has changed.</summary>
    event Action<Consent> OnConsentStatusChanged;

    void SetCoppaGranted(bool isGranted);

    void SetGdprGranted(bool isGranted);

    void SetDataSharingGranted(bool isGranted);

    bool IsGranted(PlayerConsentData data);

    PlayerConsentStatus GetStatus(PlayerConsentData data);
}

public sealed class ConsentApi : IConsentApi
{
    public event Action<Consent> OnConsentStatusChanged
    {
        add
        {
            foreach (var data in PlayerConsentData.ConsentsData)
                data.Provider!.OnConsentStatusChanged += value;
        }
        remove
        {
            foreach (var data in PlayerConsentData.ConsentsData)
                data.Provider!.OnConsentStatusChanged -= value;
        }
    }

    public void SetCoppaGranted(bool isGranted) => PlayerConsentData.Coppa.Provider!.SetGranted(isGranted);

    public void SetGdprGranted(bool isGranted) => PlayerConsentData.Gdpr.Provider!.SetGranted(isGranted);

    public void SetDataSharingGranted(bool isGranted) => PlayerConsentData.DataSharing.Provider!.SetGranted(isGranted);

    public bool IsGranted(PlayerConsentData data) => GetStatus(data) == PlayerConsentStatus.Granted;

    public PlayerConsentStatus GetStatus(PlayerConsentData data) => data.Provider?.Status ?? PlayerConsentStatus.Unknown;
}

/*
 * Starts one network adapter and hands it consents and user data. Init either skips a network that
 * is switched off or starts the adapter, whose success or failure event then ends in Finish, which
 * sets the flags and tells the listeners. SetConsent drops what comes before the adapter takes
 * consents, so its effect depends on when it is called.
 */
namespace Brontal.Ads;

/// <summary>The start of one network, and what it learns of the player's consents. One that fails or isn't configured has finished, too.</summary>
internal sealed class ProviderManager
{
    private bool isSkipped;

    public ProviderManager(MediatorAdapter adapter)
    {
        Adapter = adapter;
        adapter.Events.InitializationSucceeded += () => Finish(true);
        adapter.Events.InitializationFailed += () => Finish(false);
    }

    /// <summary>With whether the network has started.</summary>
    public event Action<bool>? InitializationFinished;

    public MediatorAdapter Adapter { get; }

    public bool IsInitialized { get; private set; }

    public bool IsFinished => IsInitialized || isSkipped;

    private bool TakesConsents => Adapter.Demand.IsProviderEnabled && (IsInitialized || Adapter.AsksConsentFirst);

    public void Init(UserInfo user, bool isDebug)
    {
        if (IsFinished)
            return;
        if (!Adapter.Demand.IsProviderEnabled)
        {
            // Raises InitializationFinished before Init returns, so a listener has to subscribe
            // before Init is called.
            SetInitializationSkipped();
            return;
        }
        // Such an adapter gets the known answers ahead of its start, a refusal as false. Unknown
        // is left out, since as a bool it would look like a refusal.
        if (Adapter.AsksConsentFirst)
            foreach (var kind in PlayerConsentData.ConsentsData)
                if (CorePackage.ConsentApi!.GetStatus(kind) is not PlayerConsentStatus.Unknown and var status)
                    SetConsent(kind, status == PlayerConsentStatus.Granted);
        Adapter.Init(user, isDebug);
    }

    /// <summary>It will not start in this run of the program.</summary>
    public void SetInitializationSkipped() => Finish(false);

    public void SetUserInfo(UserInfo user)
    {
        if (Adapter.Demand.IsProviderEnabled)
            Adapter.SetUserInfo(user);
    }

    public void SetConsent(PlayerConsentData kind, bool isGranted)
    {
        if (!TakesConsents)
            return;
        if (kind == PlayerConsentData.DataSharing)
            Adapter.SetDataSharingConsentStatus(isGranted);
        else if (kind == PlayerConsentData.Gdpr)
            Adapter.SetGdprConsent(isGranted);
        else if (kind == PlayerConsentData.Coppa)
            Adapter.SetIsAgeRestricted(isGranted);
    }

    private void Finish(bool isStarted)
    {
        // Has to come before SetConsent: for an adapter that doesn't ask first, TakesConsents
        // stays false until IsInitialized is true, and the consent would be dropped.
        IsInitialized |= isStarted;
        isSkipped |= !isStarted;
        if (isStarted && !Adapter.AsksConsentFirst)
            SetConsent(PlayerConsentData.DataSharing, CorePackage.ConsentApi!.IsGranted(PlayerConsentData.DataSharing));
        InitializationFinished?.Invoke(isStarted);
    }
}

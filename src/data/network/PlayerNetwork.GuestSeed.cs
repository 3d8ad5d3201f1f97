using System.Collections;

public sealed partial class PlayerNetwork
{
    private const string RecoveredSeedKey = "recoveredGuestSeed";
    private const string DeviceSeedKey = "guestModeSeed";
    private const string UnknownSeed = "not_found";
    private const float SeedRetryDelay = 3;

    /// <summary>The text from which the device makes its guest's account. A computer has no such service, so the game keeps it.</summary>
    public static string GuestModeSeed
    {
        get => PermanentStorage.GetObfuscated(DeviceSeedKey) ?? "";
        set => PermanentStorage.StoreObfuscated(DeviceSeedKey, value);
    }

    /// <summary>Brings back the seed from its copy, or asks the backend for as long as it takes.</summary>
    public void RecoverGuestModeSeed(float delay, Action? onComplete)
    {
        var (seed, copy) = (GuestModeSeed, PermanentStorage.GetObfuscated(RecoveredSeedKey) ?? "");
        if (seed.Length == 0 && copy.Length == 0)
        {
            _updateMgrService.StartSequence(DoRecoverGuestModeSeed(delay, onComplete));
            return;
        }
        if (seed.Length == 0)
            GuestModeSeed = copy;
        else if (copy.Length == 0)
            PermanentStorage.StoreObfuscated(RecoveredSeedKey, seed);
        onComplete?.Invoke();
    }

    private IEnumerator DoRecoverGuestModeSeed(float delay, Action? onComplete)
    {
        yield return delay;
        if (isDestroyed)
        {
            onComplete?.Invoke();
            yield break;
        }
        if (GetRequest.CollectIdentifiers(Locator.Inst.GetService<INativeInterface>()) is not { } query)
        {
            Retry("no_ids_to_send");
            yield break;
        }
        network.Api<lorvane.identifier.seed>().Get(query).Call(reply =>
        {
            if (!isDestroyed && !(reply.Success && reply.response?.seed is { Length: > 0 }))
            {
                // Without a backend the game goes on, and the seed may come later.
                if (!reply.Success)
                    Interlocked.Exchange(ref onComplete, null)?.Invoke();
                Retry(reply.Success ? "invalid_response_will_retry" : reply.Exception!.Message);
                return;
            }
            if (!isDestroyed && reply.response!.seed is var seed && seed != UnknownSeed)
            {
                GuestModeSeed = seed;
                PermanentStorage.StoreObfuscated(RecoveredSeedKey, seed);
            }
            onComplete?.Invoke();
        }, RetryPolicy.ZOZ_NOTIMEOUT);

        void Retry(string reason)
        {
            UIAnalyticHelper.SendLegacyUIEvent("device_id_error", "recover_guest_mode_seed", reason);
            RecoverGuestModeSeed(SeedRetryDelay, onComplete);
        }
    }
}

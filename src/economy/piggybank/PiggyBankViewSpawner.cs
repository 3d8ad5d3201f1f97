/// <summary>
/// Creates the piggy bank's button, main screen and break sequence from prefabs picked by the
/// version strings in the configuration. On creation the component claims the single instance,
/// registers itself as the service behind this interface and queues the button to run after the
/// barrier. The views share one path: Choose picks a prefab, and Spawn passes it on with a check
/// for a living instance and the action to run on the view. Where a new onboarding is active the
/// queued step leaves the button out, and a later call after the map load can bring it.
/// </summary>
public interface IPiggyBankViewSpawner
{
    void SpawnMainUI();

    void SpawnBreakSequence(int val, RewardItem? rewardItem, string animState);
}

/// <summary>Brings the bank's button, its screen and its end, each in the version that the configuration names.</summary>
public class PiggyBankViewSpawner : Component, IPiggyBankViewSpawner
{
    public PrefabInstanceThemeEntry[] HudIcons = [];
    public PrefabInstanceThemeEntry[] mainUiVersions = [];
    public PrefabInstanceThemeEntry[] breakSequenceVersions = [];

    private IServiceContainer? _serviceContainer;

    public static PiggyBankViewSpawner? Inst => Sole<PiggyBankViewSpawner>.Inst;

    private static IPiggyBankFeatureConfig Config => Locator.Inst.GetRequiredService<IPiggyBankFeatureConfig>();

    /// <summary>From then on it comes and goes with the other buttons.</summary>
    public bool HasPiggyBankSpawnedAlready() => PiggyBankHUDIconView.Inst.Exists();

    public void TrySpawnPiggyBankAfterMapLoadForNewOnboarding()
    {
        if (HasPiggyBankSpawnedAlready() || !Config.HasActiveAndValidPiggyBankEventData())
            return;
        // Settled before the button is spawned, so the flag already holds the outcome of the call
        // to the map when the button appears.
        Config.SetCanShowHudFtueOnIsland(Config.TryCallToMap());
        SpawnHudIcon();
    }

    public void SpawnMainUI() => Spawn<PiggyBankMainView>(Choose(mainUiVersions, Config.GetMainUiVersion(), nameof(PiggyBankMainView)),
        static () => PiggyBankMainView.Inst, static view => view.Show());

    public void SpawnBreakSequence(int val, RewardItem? rewardItem, string animState) => Spawn<PiggyBankBreakSequence>(
        Choose(breakSequenceVersions, Config.GetBreakSequenceVersion(), nameof(PiggyBankBreakSequence)), static () => PiggyBankBreakSequence.Inst,
        view => view.ShowBreakSequence(val, rewardItem, animState));

    protected override void OnCreated()
    {
        // A duplicate that loses the claim registers nothing. OnDestroyed checks Leave in the same
        // way, so destroying a duplicate does not remove the service of the instance in use.
        if (!Sole<PiggyBankViewSpawner>.Claim(this))
            return;
        _serviceContainer = Locator.Inst.GetRequiredService<IServiceContainer>();
        _serviceContainer.AddService<IPiggyBankViewSpawner>(this);
        Lorvane.RunAfterBarrier(() =>
        {
            // After a restart somebody else may play.
            Config.SetCanShowHudFtueOnIsland(false);
            // The barrier may open after this component is gone, hence the existence check.
            if (this.Exists() && !LorvaneOnboardingConfig.IsActiveNewIntroIsland() && !LorvaneOnboardingConfig.IsNewOnboardingPath())
                SpawnHudIcon();
        });
    }

    protected override void OnDestroyed()
    {
        if (!Sole<PiggyBankViewSpawner>.Leave(this))
            return;
        _serviceContainer?.RemoveService<IPiggyBankViewSpawner>();
    }

    /// <summary>
    /// The instance is passed as a delegate because it is only known once the prefab exists. The
    /// action relies on it being there, which is why failures are not reported to it.
    /// </summary>
    private static void Spawn<T>(PrefabInstance? placeholder, Func<T?> instance, Action<T> action, bool activityIndicator = true) where T : Component =>
        PrefabInstance.InstantiatePrefabInstance(placeholder, typeof(T), () => instance().Exists(), () => action(instance()!), callOnFailure: false, activityIndicator);

    /// <summary>
    /// The array needs at least one entry, since the first serves as the default when no ThemeID
    /// equals the version.
    /// </summary>
    private static PrefabInstance? Choose(PrefabInstanceThemeEntry[] versions, string version, string what)
    {
        if (Array.Find(versions, entry => entry.ThemeID == version) is { } found)
            return found.ThemedPrefabInstance;
        HOKU.Error($"Unable to get {what} PrefabInstance for version = {version}, versions.Length = {versions.Length}, using default!", HOKU.Topic.NONE);
        return versions[0].ThemedPrefabInstance;
    }

    private void SpawnHudIcon() =>
        Spawn<PiggyBankHUDIconView>(Choose(HudIcons, Config.GetHudIconVersion(), nameof(PiggyBankHUDIconView)), static () => PiggyBankHUDIconView.Inst, static _ => { }, false);
}

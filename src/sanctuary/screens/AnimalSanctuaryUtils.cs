/*
 * Serves the sanctuary's screens with alerts, tests on decorations and guides, the parsing of
 * decoration texts and the slots a habitat has opened. The tests on decorations judge by the model
 * they are given, so that model must carry its dates and prices. The four guides share Introduce,
 * and both slot lists share Unlocked. From construction until Dispose it also listens to the
 * network detector and passes on each status other than Online as NetworkStatusNotOnline.
 */
using System.Globalization;
using static AnimalSanctuaryDecoModel;

/// <inheritdoc cref="IAnimalSanctuaryUtils"/>
public sealed class AnimalSanctuaryUtils : IAnimalSanctuaryUtils, IDisposable
{
    private readonly IAnimalSanctuaryManager _manager;
    private readonly IAnimalSanctuaryFTUEService _animalSanctuaryFTUEService;
    private readonly IAnimalSanctuaryAnalytics _analytics;
    private readonly IIntegratedNetwork _network;
    private readonly ITextWrapper _text;
    private readonly IGameStateMachine _gameStateMachine;
    private readonly IChatManagerWrapper _chatManager;
    private bool _disposedValue;

    public AnimalSanctuaryUtils(IAnimalSanctuaryManager manager, IAnimalSanctuaryFTUEService animalSanctuaryFTUEService, IAnimalSanctuaryAnalytics analytics,
        IIntegratedNetwork network, ITextWrapper text, IGameStateMachine gameStateMachine, IChatManagerWrapper chatManager)
    {
        (_manager, _animalSanctuaryFTUEService, _analytics) = (manager, animalSanctuaryFTUEService, analytics);
        (_network, _text, _gameStateMachine, _chatManager) = (network, text, gameStateMachine, chatManager);
        // There may be no detector; then the event is never raised, and IsNetworkStatusOnline
        // answers true.
        if (network.NetworkStatusDetector is { } detector)
            detector.CurrentStatusChanged += OnStatusChanged;
    }

    public event Action? NetworkStatusNotOnline;

    public void ShowAlert(string title, string msg, Action? callback)
    {
        try
        {
            // Translated before the dialog is loaded, since the comparison below is with the
            // message on display, which is translated too.
            var message = _text.TranslateIfContains(msg, []);
            AnimalSanctuaryDialogInstance.LoadAndCall(dialog =>
            {
                // A connection goes in several steps, and each would tell the same.
                if (dialog.Exists() && dialog.PeekCfg()?.message != message)
                    dialog.Alert(title, message, "OK", callback);
            }, false, true);
        }
        catch (Exception exception)
        {
            // An alert that fails is logged and not thrown on, so it can't break the caller, who
            // may be handling another error.
            HOKU.Error("AnimalSanctuaryUtils.ShowAlert() - Exception thrown", HOKU.Topic.ANIMAL_SANCTUARY, exception);
        }
    }

    /// <summary>
    /// Owned if granted, if it has no price at all, or if purchased; &amp;&amp; binds before ||.
    /// With 0 paws and no ProductId it is owned without any date. At 50 paws it needs one of the
    /// two dates. DateTime.MinValue stands for a date that isn't set.
    /// </summary>
    public bool IsDecoOwned(IAnimalSanctuaryDecoModel deco) => deco.GrantedDateUTC > DateTime.MinValue
        || deco.PawsToPurchase <= 0 && string.IsNullOrEmpty(deco.ProductId) || deco.PurchaseDateUTC > DateTime.MinValue;

    public bool IsDecoRedeemable(IAnimalSanctuaryDecoModel deco) => deco.State is not (DecoState.unavailable or DecoState.comingSoon);

    /// <summary>
    /// A price below 1 means that paws can't buy it. A decoration with both a price in paws and a
    /// ProductId passes this test and the next.
    /// </summary>
    public bool IsDecoPurchasableByPaws(IAnimalSanctuaryDecoModel deco) => deco.PawsToPurchase >= 1 && deco.PurchaseDateUTC == DateTime.MinValue;

    public bool IsDecoPurchasableByIAP(IAnimalSanctuaryDecoModel deco) =>
        !string.IsNullOrEmpty(deco.ProductId) && deco.PurchaseDateUTC == DateTime.MinValue;

    public bool IsRescueFtueSequenceUnfinished() =>
        !_animalSanctuaryFTUEService.IsFtueCategoryFinished(AnimalSanctuaryFTUEService.FTUE_CATEGORY_RESCUE_PURCHASE_FREE);

    public bool IsPandaHabitatIntroFtueSequenceUnfinished() =>
        !_animalSanctuaryFTUEService.IsFtueCategoryFinished(AnimalSanctuaryFTUEService.FTUE_CATEGORY_HABITAT_INTRO);

    /// <summary>
    /// True just between two guides, when the one for the event center's button is finished and the
    /// one for the quest isn't, and only for a player who came from the sanctuary.
    /// </summary>
    public bool IsQuestFtueSequenceUnfinished() => _gameStateMachine.GetStateOrigin() == GameStateMachine.State.AnimalSanctuary
        && _animalSanctuaryFTUEService.IsFtueCategoryFinished(AnimalSanctuaryFTUEService.FTUE_CATEGORY_EVENT_CENTER_HUD)
        && !_animalSanctuaryFTUEService.IsFtueCategoryFinished(AnimalSanctuaryFTUEService.FTUE_CATEGORY_EVENT_CENTER_QUEST);

    /// <summary>
    /// Expects "habitat,slot,deco,rarity,xp" and trims the blanks around each part. Further parts
    /// are ignored; with fewer than five it warns and returns null. A null text is treated as
    /// empty, which splits into a single part and so gives null as well.
    /// </summary>
    public IAnimalSanctuaryDecoModel? CreateDecoModelFromString(string? decoString)
    {
        if ((decoString ?? "").Split(',', StringSplitOptions.TrimEntries) is not [var habitat, var slot, var deco, var rarity, var xp, ..])
        {
            HOKU.Warn("AnimalSanctuaryUtils.CreateDecoModelFromString() - no decoration: " + decoString, HOKU.Topic.ANIMAL_SANCTUARY);
            return null;
        }
        // Bad details don't reject the whole: an unknown habitat gets an empty id, and points that
        // aren't a whole number become 0. So "20" gives 20, "-5" gives -5 and "12.5" gives 0.
        // Dates and prices aren't in the text and aren't set here.
        return new AnimalSanctuaryDecoModel
        {
            habitatType = habitat, habitatId = _manager.GetHabitat(habitat)?.HabitatId ?? "", slotId = slot, decoId = deco, rarity = rarity,
            decoGainHabitatXp = int.TryParse(xp, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var gain) ? gain : 0,
        };
    }

    public void ShowAnimalSanctuaryXP_FTUE(Action? onHide) => Introduce(FtueType.FTUE_ANIMAL_SANCTUARY_XP, onHide, _analytics.GrowYourHabitatFtue);

    /// <summary>
    /// Alone among the guides in offering a way out, to the quests. The habitat view is looked up
    /// inside that callback, and if there is none, nothing happens.
    /// </summary>
    public void ShowAnimalSanctuaryPaws_FTUE(Action? onHide) => Introduce(FtueType.FTUE_ANIMAL_SANCTUARY_PAWS, onHide, _analytics.LowOnPawsFtue,
        static view => view.OfferWay("quests_label", static () => AnimalHabitatView.Inst.OrNull()?.Controller.GoToQuests()));

    public void ShowAnimalSanctuaryMap_FTUE(Action? onHide) => Introduce(FtueType.FTUE_ANIMAL_SANCTUARY_MAP, onHide, _analytics.MapScreenFtue);

    public void ShowAnimalSanctuaryHabitat_FTUE(Action? onHide) =>
        Introduce(FtueType.FTUE_ANIMAL_SANCTUARY_HABITAT, onHide, _analytics.HabitatScreenFtue);

    /// <summary>
    /// Collects the slots of levels 1 to the present one, in order. At level 3 these are the slots
    /// of 1, 2 and 3, and a level without a config adds none. No habitat, or a level of 0 or less,
    /// gives an empty list; negative levels are raised to 0 because Enumerable.Range throws on a
    /// negative count.
    /// </summary>
    public IReadOnlyList<string> GetUnlockedDecoSlotIds(IAnimalSanctuaryHabitatModel? habitat) => Unlocked(habitat, static level => level.EnabledDecoSlots);

    public IReadOnlyList<string> GetUnlockedAnimalSlotIds(IAnimalSanctuaryHabitatModel? habitat) =>
        Unlocked(habitat, static level => level.EnabledAnimalSlots);

    public IDisposable CreateSpinningWheel() => new ActivityIndicator();

    /// <summary>The backend may live within the program, which no device can be cut off from. What its requests meet is told by the event.</summary>
    public bool IsNetworkStatusOnline() => _network.NetworkStatusDetector is not { CurrentStatus: NetworkStatus.Offline };

    public void TryShowClubChatTray() => _chatManager.TryShow();

    public void TryHideClubChat() => _chatManager.TryHide();

    public void Dispose()
    {
        // Unsubscribes so that the detector no longer calls or holds on to this object. The flag
        // makes a second Dispose harmless.
        if (!_disposedValue && _network.NetworkStatusDetector is { } detector)
            detector.CurrentStatusChanged -= OnStatusChanged;
        _disposedValue = true;
    }

    private static void Introduce(
        FtueType type, Action? onHide, Action report, Action<BottomHudFtueUIController>? furnish = null) => BottomHudFtueUIController.LoadAndCall(view =>
    {
        if (!view.Exists())
            return;
        // The guide is set up first, then furnished, and reported last, so a guide whose view
        // couldn't be had isn't counted as seen.
        view.InitializeFtueAndShow(type, true, onHide);
        furnish?.Invoke(view);
        report();
    }, true, true);

    /// <summary>What the levels up to the present one have opened, one after the other.</summary>
    private static IReadOnlyList<string> Unlocked(IAnimalSanctuaryHabitatModel? habitat, Func<IAnimalSanctuaryHabitatUnlockModel, IReadOnlyList<string>> what) =>
        habitat == null ? [] : [.. Enumerable.Range(1, Math.Max(habitat.HabitatLevel, 0))
            .SelectMany(level => habitat.UnlockConfigs.TryGetValue(level, out var opened) ? what(opened) : [])];

    private void OnStatusChanged(object? sender, NetworkStatus status)
    {
        // Stricter than IsNetworkStatusOnline, which denies only Offline: a status that is neither
        // Online nor Offline raises the event while that method still says true. The event may
        // also come several times for one lost connection, so handlers must bear repeats.
        if (status != NetworkStatus.Online)
            NetworkStatusNotOnline?.Invoke();
    }
}

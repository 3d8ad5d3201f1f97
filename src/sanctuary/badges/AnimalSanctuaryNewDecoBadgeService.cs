/*
 * Tracks which decorations still deserve a badge, in two stored sets: bare ids for owned ones, and
 * id with state for the others. SetDecosSeen moves each decoration into the set that fits its
 * ownership now, and IsDecoSeen asks the same ownership question to choose the set to look in.
 * Buying a decoration therefore makes it unseen once more, until it is marked again. The badge
 * queries also stay false until the decoration guide is complete.
 */
using DecoState = AnimalSanctuaryDecoModel.DecoState;
using Decos = System.Collections.Generic.IReadOnlyList<IAnimalSanctuaryDecoModel>;

/// <summary>An owned decoration is seen once; any other again whenever its state changes.</summary>
public sealed class AnimalSanctuaryNewDecoBadgeService(IOwnPrefsService playerPrefs, IAnimalSanctuaryUtils _animalUtils,
    IAnimalSanctuaryFTUEService _ftueService, IAnimalSanctuaryDecoEventRewardsCache _rewardsCache, ICustomLogger logger) : IAnimalSanctuaryNewDecoBadgeService
{
    private const string OWNED_BADGE_KEY = "as_decos_seen";
    private const string UNOWNED_BADGE_KEY = "as_unowned_decos_seen";

    private readonly SeenTexts _ownedDecosSeen = new(playerPrefs, logger, OWNED_BADGE_KEY);
    private readonly SeenTexts _unownedDecosSeen = new(playerPrefs, logger, UNOWNED_BADGE_KEY);

    public bool IsInitialized() => !_ownedDecosSeen.IsEmpty && !_unownedDecosSeen.IsEmpty;

    public void Init(Decos allDecos) => SetDecosSeen(allDecos);

    public void SetDecoSeen(IAnimalSanctuaryDecoModel deco) => SetDecosSeen([deco]);

    public void SetDecosSeen(Decos decos)
    {
        foreach (var deco in decos)
        {
            // Drops the earlier state, so at most one is kept for each decoration and a return to
            // an older state counts as new. The signs around the id keep "<d1|" from also matching
            // "<d10|".
            _unownedDecosSeen.RemoveThoseWith($"<{deco.DecoId}|");
            if (_animalUtils.IsDecoOwned(deco))
                _ownedDecosSeen.Add(deco.DecoId);
            else
                _unownedDecosSeen.Add(StateOf(deco));
        }
        _unownedDecosSeen.Write();
        _ownedDecosSeen.Write();
        playerPrefs.Save();
    }

    /// <summary>
    /// Default, unavailable and coming-soon decorations do not count here. ShouldDecoBadgeShow has
    /// no such filter, so its callers choose which decorations to ask about.
    /// </summary>
    public bool HasUnseenDecos(Decos decos) => IsDecoBadgingAllowed()
        && decos.Any(deco => !deco.IsDefault && deco.State is not (DecoState.unavailable or DecoState.comingSoon) && !IsDecoSeen(deco));

    public bool IsDecoSeen(IAnimalSanctuaryDecoModel deco) =>
        _animalUtils.IsDecoOwned(deco) ? _ownedDecosSeen.Contains(deco.DecoId) : _unownedDecosSeen.Contains(StateOf(deco));

    public bool ShouldDecoBadgeShow(IAnimalSanctuaryDecoModel deco) => IsDecoBadgingAllowed() && !IsDecoSeen(deco);

    public bool IsDecoBadgingAllowed() => _ftueService.IsAllDecoFtueComplete();

    private string StateOf(IAnimalSanctuaryDecoModel deco)
    {
        // For an event reward the text also tells whether the cache has event data, as in
        // "<d1|eventReward:True>", so the decoration becomes unseen when its event comes or goes
        // although its state stays the same.
        var atEvent = deco is { IsEventReward: true, State: DecoState.eventReward } ? $":{_rewardsCache.GetDecoEventDataForDecoId(deco.DecoId) != null}" : "";
        return $"<{deco.DecoId}|{deco.State}{atEvent}>";
    }
}

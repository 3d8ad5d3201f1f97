/// <summary>
/// Keeps a slot's badge in step with whether it offers decorations the player hasn't seen. Init
/// stores the slot's model and ties the view's badge to a key made from the slot id;
/// UpdateNotificationCounts then sets the count under the same key. Init must therefore run first,
/// and the count must be updated again whenever decorations have been marked as seen.
/// </summary>
public interface IAnimalHabitatDecoSlotNotificationController
{
    void Init(IAnimalHabitatDecoSlotView? view, IAnimalSanctuaryDecoModel? decoModel);

    void UpdateNotificationCounts();
}

/// <summary>Tells that a place has decorations that the player hasn't seen.</summary>
public sealed class AnimalHabitatDecoSlotNotificationController(IBadgeNotificationTracker badgeTracker, IAnimalSanctuaryManager manager,
    IAnimalSanctuaryNewDecoBadgeService newDecoBadgeService, IAnimalSanctuaryUtils utils, ICustomLogger logger) : IAnimalHabitatDecoSlotNotificationController
{
    private IAnimalSanctuaryDecoModel? _decoModel;

    public string HAS_UNSEEN_DECO_NOTIFICATION_KEY => "has_unseen_deco_for_" + _decoModel?.SlotId;

    public void Init(IAnimalHabitatDecoSlotView? view, IAnimalSanctuaryDecoModel? decoModel)
    {
        if (view == null || decoModel == null)
        {
            logger.ErrorLog($"AnimalHabitatDecoSlotNotificationController.Init() - {(view == null ? "hud button view" : "deco model")} is null");
            return;
        }
        // Must precede Track, because the key reads the slot id from this field.
        _decoModel = decoModel;
        if (!SanctuaryBadges.Track(view.GetNotificationBadgeController(), HAS_UNSEEN_DECO_NOTIFICATION_KEY))
            logger.ErrorLog("AnimalHabitatDecoSlotNotificationController.TrackNotifications() - badge notification controller is null");
    }

    /// <summary>
    /// The count is only a flag: three unseen decorations still give 1.
    /// </summary>
    public void UpdateNotificationCounts() => badgeTracker.SetNotificationCount(HAS_UNSEEN_DECO_NOTIFICATION_KEY, HasNews() ? 1 : 0);

    /// <summary>
    /// The slot must also be open in some habitat, so a locked one shows no badge even if it has
    /// unseen decorations.
    /// </summary>
    private bool HasNews() => _decoModel != null && newDecoBadgeService.IsDecoBadgingAllowed()
        && manager.GetSanctuary() is { } sanctuary && sanctuary.Habitats.Values.Any(IsOpenIn)
        && manager.GetDecosForSlot(_decoModel.HabitatType, _decoModel.SlotId) is { } decos && newDecoBadgeService.HasUnseenDecos(decos);

    /// <summary>
    /// Relies on HasNews having checked _decoModel for null first.
    /// </summary>
    private bool IsOpenIn(IAnimalSanctuaryHabitatModel habitat) =>
        habitat.HabitatState == AnimalSanctuaryHabitatModel.AnimalHabitatState.Unlocked && utils.GetUnlockedDecoSlotIds(habitat).Contains(_decoModel!.SlotId);
}

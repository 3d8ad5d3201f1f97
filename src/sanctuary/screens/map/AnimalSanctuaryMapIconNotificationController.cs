/*
 * Keeps three badge counts for one habitat on the map: feeding, new decorations and changed
 * happiness. Init binds them to a habitat type and has the icon's badge controller track their
 * keys, and UpdateNotificationCounts works out the numbers and writes them to the tracker. As the
 * keys are built from the habitat type, Init has to come first.
 */
using AnimalHabitatState = AnimalSanctuaryHabitatModel.AnimalHabitatState;

public interface IAnimalSanctuaryMapIconNotificationController
{
    void Init(IAnimalSanctuaryMapIconView? view, string habitatType);

    void UpdateNotificationCounts();
}

/// <summary>Counts what waits in one habitat.</summary>
public sealed class AnimalSanctuaryMapIconNotificationController(IBadgeNotificationTracker badgeTracker, IAnimalSanctuaryManager manager,
    IAnimalSanctuaryNewDecoBadgeService newDecoBadgeService, IAnimalSanctuaryAnimalStateBadgeService animalStateBadgeService, IAnimalSanctuaryUtils utils,
    ICustomLogger logger) : IAnimalSanctuaryMapIconNotificationController
{
    private string _habitatType = "";

    /// <summary>
    /// Put together on each read, so it follows the last Init: "panda" gives "panda_can_feed".
    /// </summary>
    public string CAN_FEED_ANIMAL_NOTIFICATION_KEY => _habitatType + "_can_feed";

    public string HAS_UNSEEN_DECO_NOTIFICATION_KEY => _habitatType + "_has_unseen_deco";

    public string ANIMAL_HAPPINESS_STATE_CHANGED_NOTIFICATION_KEY => _habitatType + "_happiness_state_changed";

    public void Init(IAnimalSanctuaryMapIconView? view, string habitatType)
    {
        if (view == null)
        {
            logger.ErrorLog("AnimalSanctuaryMapIconNotificationController.Init() - map icon view is null");
            return;
        }
        // Set before Track, as the three keys passed to it read this field. If tracking fails, an
        // error is logged and the type stays set.
        _habitatType = habitatType;
        if (!SanctuaryBadges.Track(view.GetNotificationBadgeController(),
            CAN_FEED_ANIMAL_NOTIFICATION_KEY, HAS_UNSEEN_DECO_NOTIFICATION_KEY, ANIMAL_HAPPINESS_STATE_CHANGED_NOTIFICATION_KEY))
            logger.ErrorLog("AnimalSanctuaryMapIconNotificationController.TrackNotifications() - badge notification controller is null");
    }

    public void UpdateNotificationCounts()
    {
        var habitat = manager.GetSanctuary()?.Habitats.GetValueOrDefault(_habitatType);
        // Treats a habitat that isn't unlocked like a missing one, so all three counts become 0
        // and earlier badges are cleared instead of left standing.
        if (habitat?.HabitatState != AnimalHabitatState.Unlocked)
            habitat = null;
        // Either 1 or 0, not a number of animals: kibbles have to be in stock and the feeding
        // state of some animal still unseen.
        Count(CAN_FEED_ANIMAL_NOTIFICATION_KEY,
            habitat != null && manager.HasInventory("kibbles") && animalStateBadgeService.HasUnseenAnimalFeedingState(habitat.Animals) ? 1 : 0);
        // Passes on the number it gets from SlotsWithNewDecos, where the other two counts only say
        // yes or no.
        Count(HAS_UNSEEN_DECO_NOTIFICATION_KEY, habitat == null ? 0 : SanctuaryBadges.SlotsWithNewDecos(habitat, manager, newDecoBadgeService, utils));
        Count(ANIMAL_HAPPINESS_STATE_CHANGED_NOTIFICATION_KEY,
            habitat != null && animalStateBadgeService.HasUnseenAnimalHappinessState(habitat.Animals) ? 1 : 0);
    }

    private void Count(string key, int count) => badgeTracker.SetNotificationCount(key, count);
}

using AnimalHabitatState = AnimalSanctuaryHabitatModel.AnimalHabitatState;
using MissionState = AnimalSanctuaryManager.MissionState;

public interface IAnimalSanctuaryHudButtonNotificationController
{
    void Init(IAnimalSanctuaryHudButtonView? view);

    void UpdateNotificationCounts();
}

/// <summary>Counts what waits in the whole sanctuary.</summary>
public sealed class AnimalSanctuaryHudButtonNotificationController(IBadgeNotificationTracker badgeTracker, IAnimalSanctuaryManager manager,
    IAnimalSanctuaryNewDecoBadgeService newDecoBadgeService, IAnimalSanctuaryNewHabitatBadgeService newHabitatBadgeService,
    IAnimalSanctuaryAnimalStateBadgeService animalBadgeService, IAnimalSanctuaryUtils utils, ICustomLogger logger)
    : IAnimalSanctuaryHudButtonNotificationController
{
    public const string CAN_FEED_ANIMAL_NOTIFICATION_KEY = "can_feed";
    public const string HAS_UNSEEN_DECO_NOTIFICATION_KEY = "has_unseen_deco";
    public const string NEW_HABITAT_AVAILABLE_NOTIFICATION_KEY = "new_habitat_available";
    public const string CAN_RESCUE_ANIMAL_NOTIFICATION_KEY = "can_rescue_or_adopt";
    public const string HAS_ANIMAL_TO_GREET_NOTIFICATION_KEY = "has_animal_to_greet";

    public void Init(IAnimalSanctuaryHudButtonView? view)
    {
        if (view == null)
            logger.ErrorLog("AnimalSanctuaryHudButtonNotificationController.Init() - hud button view is null");
        else if (!SanctuaryBadges.Track(view.GetNotificationBadgeController(), CAN_FEED_ANIMAL_NOTIFICATION_KEY, HAS_UNSEEN_DECO_NOTIFICATION_KEY,
            NEW_HABITAT_AVAILABLE_NOTIFICATION_KEY, CAN_RESCUE_ANIMAL_NOTIFICATION_KEY, HAS_ANIMAL_TO_GREET_NOTIFICATION_KEY))
            logger.ErrorLog("AnimalSanctuaryHudButtonNotificationController.TrackNotifications() - badge notification controller is null");
    }

    public void UpdateNotificationCounts()
    {
        IAnimalSanctuaryHabitatModel[] open =
            [.. (manager.GetSanctuary()?.Habitats.Values ?? []).Where(static habitat => habitat.HabitatState == AnimalHabitatState.Unlocked)];
        Count(CAN_FEED_ANIMAL_NOTIFICATION_KEY, manager.HasInventory("kibbles")
            && Array.Exists(open, habitat => animalBadgeService.HasUnseenAnimalFeedingState(habitat.Animals)) ? 1 : 0);
        // To who has never been there everything is new.
        var known = Array.FindAll(open, newHabitatBadgeService.IsHabitatSeen);
        Count(HAS_UNSEEN_DECO_NOTIFICATION_KEY, known.Sum(habitat => SanctuaryBadges.SlotsWithNewDecos(habitat, manager, newDecoBadgeService, utils)));
        Count(NEW_HABITAT_AVAILABLE_NOTIFICATION_KEY, known.Length == 0 ? 0 : open.Length - known.Length);
        var mission = manager.GetMissionState();
        Count(CAN_RESCUE_ANIMAL_NOTIFICATION_KEY, mission == MissionState.ReadyToRescue && manager.HasInventory("crates") ? 1 : 0);
        Count(HAS_ANIMAL_TO_GREET_NOTIFICATION_KEY, mission == MissionState.ReadyToAdoptAnimal ? 1 : 0);
    }

    private void Count(string key, int count) => badgeTracker.SetNotificationCount(key, count);
}

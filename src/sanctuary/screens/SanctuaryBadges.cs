/// <summary>What the badges on the map of islands and on that of the sanctuary have in common.</summary>
internal static class SanctuaryBadges
{
    /// <summary>False if there is no badge.</summary>
    public static bool Track(IBadgeNotificationController? badge, params ReadOnlySpan<string> keys)
    {
        if (badge == null)
            return false;
        foreach (var key in keys)
            if (!badge.IsNotificationTypeTracked(key))
                badge.TrackNotificationType(key);
        return true;
    }

    public static int SlotsWithNewDecos(IAnimalSanctuaryHabitatModel habitat, IAnimalSanctuaryManager manager, IAnimalSanctuaryNewDecoBadgeService badges,
        IAnimalSanctuaryUtils utils) => badges.IsDecoBadgingAllowed()
        ? utils.GetUnlockedDecoSlotIds(habitat).Count(slot => manager.GetDecosForSlot(habitat.HabitatType, slot) is { } decos && badges.HasUnseenDecos(decos))
        : 0;
}

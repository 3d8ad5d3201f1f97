/// <summary>The places for quests.</summary>
public static class GoalSlotKeys
{
    public const string DEFAULT = "default_slot";
    public const string CLUBS = "club_slot";
    public const string DIPS = "dips_slot";
    public const string SPECIAL_EVENT = "special_event_slot";
    public const string DEEPLINK = "deeplink_slot";

    /// <summary>Quests that show in the album alone. They run beside all others and take nobody's place.</summary>
    public const string ALBUM = "album_slot";
    public const string ADDITIONAL_SPECIAL_EVENT_SLOTS = "additional_special_event_slots";
}

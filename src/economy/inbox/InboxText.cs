/// <summary>The text keys of the inbox's rows.</summary>
public static class InboxText
{
    /// <summary>
    /// The values are looked up, not shown, so a changed one has to match a key that the texts
    /// contain.
    /// </summary>
    public static string DAILY_BONUS = "daily_bonus";
    public static string DAILY_PERKS = "daily_perks";
    /// <summary>
    /// The key without a number is for a bonus that is ready; the one with _1 is for a bonus
    /// already collected.
    /// </summary>
    public static string DAILY_BONUS_READY_DESC = "daily_bonus_desc";
    public static string DAILY_BONUS_COLLECTED_DESC = "daily_bonus_desc_1";
    public static string PERK_DAILY_REWARDS_DESC = "daily_perk_bonus_desc";
    public static string PERK_DAILY_ERUPTED_DESC = "daily_perk_bonus_erupted";
    public static string PERK_DAILY_NOEVENT_DESC = "daily_perk_bonus_no_event";
    public static string PERK_DAILY_NONE_COMPLETE_DESC = "daily_perk_bonus_none_completed";
    public static string PERK_DAILY_GENERAL_DESC = "daily_perk_bonus_desc_general";
    public static string PERK_DAILY_AD_DESC = "daily_perk_bonus_benefits";
    /// <summary>
    /// Not the same text as DAILY_PERKS: the keys are daily_club_perks and daily_perks.
    /// </summary>
    public static string PERK_DAILY_TITLE = "daily_club_perks";
    public static string EVENTEND_TITLE = "eventend_title";
    public static string EVENTEND_DESC = "eventend_desc";
    public static string INBOX_UPGRADE_CLIENT = "inbox_upgrade_client";
    public static string UPGRADE = "upgrade";
    public static string BTN_COLLECT = "collect_text";
    /// <summary>
    /// The key ends in _old although the field's name does not, so search for the key when looking
    /// for its text.
    /// </summary>
    public static string JOIN_CLUB_TITLE = "daily_perk_bonus_join_club_old";
    public static string JOIN_CLUB_MSG = "daily_perk_bonus_join_club_msg";
    public static string GOT_A_GIFT = "got_a_gift";
    public static string GOT_GIFTBOX = "got_giftbox";
    public static string THANK_MSG = "thank_msg";
    public static string THANK_MSG_COMBINED = "thank_msg_combined";
}

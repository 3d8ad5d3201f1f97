public static partial class FirebaseIntegration
{
    /// <summary>What a message between players is about.</summary>
    public enum Notification
    {
        /// <summary>
        /// Each member has its number written out, so moving lines changes no value; a new member
        /// needs a number not yet taken, such as 12.
        /// </summary>
        CLUB_PURCHASE = 0,
        VOLCANO_ERUPTION = 1,
        INACTIVE_LEADER_WARNING = 2,
        INACTIVE_LEADER_FINAL_WARNING = 3,
        PERK_COMPLETION = 4,
        VOLCANO_IGNITED = 5,
        CLUB_FREE_GIFT_START = 6,
        CLUB_FREE_GIFT_READY = 7,
        CLUB_QUEST_CTA = 8,
        FC_FRIEND_ACCEPTED = 9,
        FC_FRIEND_RECEIVED = 10,
        FC_COIN_SHARE = 11,
    }
}

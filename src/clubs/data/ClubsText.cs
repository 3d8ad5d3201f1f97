public static partial class ClubsText
{
    public const string FACEBOOK_GETNAME_ERROR_MSG = "facebook_getname_error_msg_label";
    public const string CLUB_KICK_NOTIFY = "club_kick_notify";
    public const string NO_INTERNET_MSG = "club_internet_connection_error";
    public const string TIMEOUT_MSG = "timeout_msg_label";
    public const string REWARD_ALREADY_CLAIMED = "reward_already_claimed";
}

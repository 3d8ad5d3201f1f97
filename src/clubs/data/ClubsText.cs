public static partial class ClubsText
{
    public const string FACEBOOK_GETNAME_ERROR_MSG = "facebook_getname_error_msg_label";
    public const string CLUB_KICK_NOTIFY = "club_kick_notify";
}

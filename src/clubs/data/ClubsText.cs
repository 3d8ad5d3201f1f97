/// <summary>
/// The words of the clubs' screens: keys of the text table, and a few sentences that stand as they are. As a service it also knows what to ask somebody
/// who is about to leave a club.
/// </summary>
public class ClubsText(IClubSeasonalEventManager clubSeasonalEventManager)
{
    // Connection and general errors.
    public const string NO_INTERNET_MSG = "club_internet_connection_error";
    /// <summary>
    /// The value is the key under which the words are found, so the constant may be renamed freely,
    /// while a changed value needs an entry of the same name in the text table. Being const, it is
    /// also copied into other assemblies when they are compiled, and they keep the old value until
    /// they are rebuilt.
    /// </summary>
    public const string RECONNECT_LABEL = "reconnect_label";
    public const string GENERAL_CLUB_ERROR_TITLE = "general_club_error_title_label";
    public const string NO_RECOMMENDED_CLUB_MSG = "no_recommended_club_msg_label";
    public const string UNKNOWN_ERROR_MSG = "unknown_error_msg_label";
    public const string FACEBOOK_GETNAME_ERROR_TITLE = "facebook_getname_error_title_label";
    public const string FACEBOOK_GETNAME_ERROR_MSG = "facebook_getname_error_msg_label";
    public const string TIMEOUT_TITLE = "timeout_title_label";
    public const string TIMEOUT_MSG = "timeout_msg_label";
    public const string SERVER_BUSY_MSG = "server_busy_msg_label";

    // Join, create, management, reward and daily-perk errors.
    public const string CLUB_TO_JOIN_NON_EXIST = "club_to_join_non_exist_label";
    public const string CLUB_NON_EXIST = "club_non_exist_label";
    public const string CLUB_TO_JOIN_FULL = "club_to_join_full_label";
    public const string CLUB_NOT_ENABLE = "club_not_enable";
    /// <summary>
    /// A finished sentence among keys: it holds the words themselves, so it is edited here, and
    /// code that expects a key must not treat it as one.
    /// </summary>
    public const string CLUB_INVITE_ONLY = "Sorry, the club you want to join is invite only.";
    public const string CLUB_INVITE_NOT_AUTHORIZED = "club_invite_not_authorized";
    public const string MEMBER_ALREADY_JOINED = "member_already_joined_label";
    public const string MEMBER_ALREADY_LEFT = "member_already_left_label";
    public const string CREATE_MISSING_INFO = "create_missing_info_label";
    public const string CREATE_NOT_ENOUGH_COINS = "create_not_enough_coins_label";
    public const string CLUB_NOT_FOUND = "club_not_found_label";
    public const string CLUB_AUTH_FAIL_MANAGE = "club_auth_fail_manage_label";
    public const string CLUB_AUTH_FAIL_PROMOTE = "club_auth_fail_promote_label";
    public const string CLUB_PROMOTE_INVALID = "club_promote_invalid_label";
    public const string CLUB_AUTH_FAIL_KICK = "club_auth_fail_kick_label";
    public const string CLUB_MEMBER_CLUB_MISMATCH = "club_member_club_mismatch_label";
    public const string CLUB_JOIN_NOT_QUALIFIED = "club_join_not_qualified_label";
    public const string CLUB_NAME_BAD_WORD_SINGLE = "club_name_bad_word_single_label";
    public const string CLUB_NAME_BAD_WORD_PLURAL = "club_name_bad_word_plural_label";
    public const string CLUB_MOTTO_BAD_WORD_SINGLE = "club_motto_bad_word_single_label";
    public const string CLUB_MOTTO_BAD_WORD_PLURAL = "club_motto_bad_word_plural_label";
    public const string CLUB_MGMT_PLAYER_ERROR1 = "club_mgmt_player_error1";
    public const string CLUB_MGMT_PLAYER_ERROR2 = "club_mgmt_player_error2";
    public const string CLUB_MGMT_PLAYER_ERROR3 = "club_mgmt_player_error3";
    /// <summary>
    /// Name and key differ in wording here and in the next two lines, so look for a text by its
    /// value: MGR stands beside "manager", and the key for CLUB_MGMT_CLUB_FULL ends in 2 though its
    /// name doesn't.
    /// </summary>
    public const string CLUB_MGMT_MGR_ERROR = "club_mgmt_manager_error";
    public const string CLUB_MGMT_NOT_EXISTS = "club_mgmt_exists_error";
    /// <summary>
    /// A different entry from CLUB_TO_JOIN_FULL above, so a new wording for a full club has to be
    /// made in both texts if both are to say the same.
    /// </summary>
    public const string CLUB_MGMT_CLUB_FULL = "club_mgmt_club_full_error2";
    public const string CLUB_MGMT_REQ_ERROR1 = "club_mgmt_req_error1";
    public const string CLUB_MGMT_REQ_ERROR2 = "club_mgmt_req_error2";
    public const string CLUB_MGMT_REQ_ERROR3 = "club_mgmt_req_error3";
    /// <summary>
    /// From here on the keys of this group drop the "_label" ending that many of the earlier ones
    /// have. A key therefore can't be worked out from the constant's name by a rule; copy it as it
    /// is.
    /// </summary>
    public const string REWARD_NOT_FOUND = "reward_not_found";
    public const string REWARD_NOT_AVAILABLE = "reward_not_available";
    public const string REWARD_ALREADY_CLAIMED = "reward_already_claimed";
    public const string DAILY_PERK_ERROR_VOLCANO = "daily_perk_error_volcano";
    public const string DAILY_PERK_ERROR_COLLECTED = "daily_perk_error_collected";
    public const string DAILY_PERK_ERROR_CLUB = "daily_perk_error_club";

    // Success messages, leave confirmations, roles, kicks and friend recommendations.
    public const string GENERAL_CLUB_SUCCESS_TITLE = "general_club_success_title_label";
    public const string JOIN_CLUB_SUCCESS_MSG = "join_club_success_msg_label";
    public const string CREATE_CLUB_SUCCESS_MSG = "create_club_success_msg_label";
    /// <summary>
    /// The name speaks of joining and creating, the key of joining alone. Whoever rewords this text
    /// should keep in mind that both uses may show it.
    /// </summary>
    public const string JOIN_CREATE_CONFIRM_BTN_MSG = "join_club_confirm_btn_msg_label";
    /// <summary>
    /// This and the owner's version below are entries of their own. The methods at the end of the
    /// class return CLUB_LEAVE_MSG, CLUB_OWNER_LEAVE_MSG and their relatives instead, so a change
    /// to these two texts doesn't alter what those methods give.
    /// </summary>
    public const string LEAVE_CONFIRM_MSG = "leave_confirm_msg_label";
    public const string OWNER_LEAVE_CONFIRM_MSG = "owner_leave_confirm_msg_label";
    public const string LEAVE_TITLE = "leave_title_label";
    public const string LEAVE_SUCCESS_MSG = "leave_success_msg_label";
    public const string CLUB_OWNER = "club_owner_label";
    public const string CLUB_CO_LEADER = "club_co_leader";
    public const string CLUB_MEMBER = "club_member_label";
    public const string CLUB_MANAGE_SUCCESS = "club_manage_success_label";
    public const string CLUB_PROMOTION_SUCCESS = "club_promotion_success_label";
    public const string CLUB_DEMOTION_SUCCESS = "club_demotion_success_label";
    public const string CLUB_CO_PROMOTION_SUCCESS = "club_co_promotion_success_label";
    public const string CLUB_KICK_SUCCESS = "club_kick_success_label";
    public const string CLUB_KICK_NOTIFY = "club_kick_notify";
    public const string CLUB_KICK_NOTIFY_CLUBNAME = "club_kick_notify_clubname";
    /// <summary>
    /// One, two or more friends have a text each. Nothing in this class picks among the three; the
    /// caller has to count the friends and choose.
    /// </summary>
    public const string CLUB_FB_REC_ONE_FRD = "club_fb_rec_one_frd";
    public const string CLUB_FB_REC_TWO_FRD = "club_fb_rec_two_frd";
    public const string CLUB_FB_REC_MORE_FRD = "club_fb_rec_more_frd";

    // Club inbox messages.
    public const string CLUB_INBOX_GENERIC_TITLE_SUCCESS = "club_mgmt_generic_title_success";
    /// <summary>
    /// Differs from the key of CLUB_INBOX_RECOMMEND_SENT_SUCCESS by a single letter, "rec" against
    /// "reco". They are two texts, and a slip between them compiles without complaint.
    /// </summary>
    public const string CLUB_INBOX_RECOMMEND_SUCCESS = "club_mgmt_generic_rec_success";
    public const string CLUB_INBOX_JOIN_SUCCESS = "club_mgmt_generic_join_success";
    public const string CLUB_INBOX_INVITE_SENT_SUCCESS = "club_mgmt_generic_invite_success";
    public const string CLUB_INBOX_RECOMMEND_SENT_SUCCESS = "club_mgmt_generic_reco_success";
    public const string CLUB_INBOX_REQUEST_JOIN = "club_mgmt_inbox_request";
    /// <summary>
    /// The V2 keys stand beside the older ones and don't replace them: each is an entry of its own,
    /// and the caller decides which to use. A change to the wording of one leaves the other as it
    /// was.
    /// </summary>
    public const string CLUB_INBOX_REQUEST_JOIN_V2 = "club_mgmt_inbox_request_v2";
    public const string CLUB_INBOX_REQUEST_JOIN_WITH_REF = "club_mgmt_inbox_recommends";
    public const string CLUB_INBOX_REQUEST_JOIN_WITH_REF_V2 = "club_mgmt_inbox_recommends_v2";
    public const string CLUB_INBOX_INVITE = "club_mgmt_inbox_invite";
    public const string CLUB_INBOX_INVITE_V2 = "club_mgmt_inbox_invite_v2";
    public const string CLUB_INBOX_PENDING = "club_mgmt_inbox_pending";
    /// <summary>
    /// This key and some after it contain capitals. C# tells upper from lower case when it compares
    /// strings, unless asked not to, so keep the spelling exactly as in the text table.
    /// </summary>
    public const string CLUB_INBOX_RECTOCLUB = "club_mgmt_inbox_recoToClub";
    public const string CLUB_INBOX_RECTOCLUB_V2 = "club_mgmt_inbox_recoToClub_v2";
    public const string CLUB_INBOX_RECCONFIRM = "club_mgmt_inbox_recoConfirm";
    public const string CLUB_INBOX_COMBINED_MSG = "club_mgmt_inbox_combined_msg";
    public const string CLUB_INBOX_COMBINED_B_MSG = "club_mgmt_inbox_combined_b_msg";
    public const string CLUB_INBOX_REJECT = "club_mgmt_inbox_rejected";

    // Level requirements, entry banner and buttons.
    public const string CLUB_HOUSE_LEVEL_REQ_TITLE = "club_house_level_req_title_label";
    public const string CLUB_HOUSE_LEVEL_REQ_MSG = "club_house_level_req_msg_label";
    public const string CLUB_ENTRY_BANNER_WHAT_REWARDS = "what_rewards_label";
    public const string CLUB_ENTRY_BANNER_TITLE = "club_entry_banner_title";
    public const string CLUB_ENTRY_BANNER_SUBTITLE = "club_entry_banner_subtitle";
    public const string BTN_JOIN_CLUB = "btn_join_club";
    public const string BTN_REQUEST_CLUB = "btn_request_club";
    public const string BTN_FIND_CLUB = "btn_find_club";
    public const string BTN_CREATE_CLUB = "btn_create_club";
    public const string BTN_SEARCH_CLUB = "btn_search_club";
    public const string BTN_SHOW_ME = "show_me_label";
    /// <summary>
    /// A second text for joining, with its own key: "btn_join_club_single_word" here,
    /// "btn_join_club" for BTN_JOIN_CLUB. Choose by the room that the button has.
    /// </summary>
    public const string BTN_JOIN = "btn_join_club_single_word";
    public const string COMPLETE_ISLAND_MSG = "complete_island_msg";
    public const string COMPLETE_LEVEL_TO_CREATE_MSG = "complete_level_msg";
    /// <summary>
    /// Has the same value as BTN_JOIN_CLUB, so both buttons read alike, and a new wording under
    /// "btn_join_club" changes both at once. The two constants can't be told apart by comparing
    /// their values.
    /// </summary>
    public const string BTN_INVITE_CLUB = "btn_join_club";
    public const string BTN_RECOMMEND_CLUB = "btn_recommend_club";

    // Lists, creation form, member actions and confirmations.
    public const string CLUBS_COMPLETION = "club_race_clubs_completion";
    public const string TAB_RECOMMEND_LABEL = "tab_recommend_label";
    public const string TAB_FRIEND_LABEL = "tab_friend_label";
    /// <summary>
    /// The key lacks the club wording of its neighbours. Look for other users of "socialui_search"
    /// before its text is changed for the sake of this tab.
    /// </summary>
    public const string TAB_SEARCH_LABEL = "socialui_search";
    public const string MEMBER_LABEL = "member_label";
    public const string ISLAND_LABEL = "island_label";
    public const string MEMBERSHIP_LABEL = "membership_label";
    public const string MEMBERSHIP_INVITE = "membership_invite_only";
    public const string MEMBERSHIP_PUBLIC = "membership_public";
    public const string TAP_BROWSE_LABEL = "tap_browse_label";
    public const string CLUB_ICON_LABEL = "club_icon_label";
    public const string CLUB_NAME_LABEL = "club_name_label";
    public const string CLUB_MOTTO_LABEL = "club_motto_label";
    public const string MIN_ISLAND_LABEL = "min_island_label";
    public const string ENTER_CLUB_NAME = "enter_club_name";
    public const string ENTER_CLUB_MOTTO = "enter_club_motto";
    public const string COST_LABEL = "cost_label";
    public const string CLUB_CREATION_DATA_LOSS = "club_creation_data_loss_label";
    public const string CLUB_CREATION_NAME_SHORT = "club_creation_name_short_label";
    public const string CLUB_CREATION_MOTTO_SHORT = "club_creation_motto_short_label";
    public const string TAP_MEMBER_LABEL = "tap_member_label";
    /// <summary>
    /// Without a further word in its name, this is the promotion to leader; the one to co-leader is
    /// PROMOTE_CO_LABEL. The confirmations follow the same pattern: PROMOTE_MEMBER_CONFIRM and
    /// PROMOTE_MEMBER_CO_CONFIRM.
    /// </summary>
    public const string PROMOTE_LABEL = "promote_to_leader_label";
    public const string PROMOTE_CO_LABEL = "promote_to_coleader_label";
    /// <summary>
    /// The name says co-leader, but the key speaks of promotion in general, so its words should fit
    /// any promotion that shows them.
    /// </summary>
    public const string PROMOTE_CO_SUCCESS_TITLE = "club_promotion_success_title_label";
    public const string DEMOTE_LABLE = "demote_to_member_label";
    public const string DEMOTE_SUCCESS_TITLE = "club_demotion_success_title_label";
    public const string KICK_LABEL = "kick_label";
    public const string MUTE_LABEL = "mute_label";
    public const string LEAVE_LABEL = "leave_label";
    public const string MANAGE_LABEL = "manage_label";
    public const string KICK_MEMBER_CONFIRM = "kick_member_confirm_label";
    public const string PROMOTE_MEMBER_CONFIRM = "promote_member_confirm_label";
    public const string DEMOTE_CO_CONFIRM = "demote_co_confirm_label";
    public const string PROMOTE_MEMBER_CO_CONFIRM = "promote_member_co_confirm_label";

    // Idle times, kick limit, event and perk texts, system messages.
    public const string IDLE_TIME_ACTIVE = "idle_time_active";
    /// <summary>
    /// Minutes, hours and days have a key each, and a recently active member has IDLE_TIME_ACTIVE.
    /// Where one unit gives way to the next isn't settled here but by whoever picks the key.
    /// </summary>
    public const string IDLE_TIME_MINUTES = "idle_time_minutes";
    public const string IDLE_TIME_HOURS = "idle_time_hours";
    public const string IDLE_TIME_DAYS = "idle_time_days";
    public const string CLUB_KICK_LIMIT_TITLE = "title_kickLimit";
    public const string CLUB_KICK_LIMIT_BODY = "content_kickLimit";
    public const string EVENT_TIME_REMAINING = "time_left";
    public const string EVENT_START_IN = "time_to_next_event";
    public const string PERK_MAIN_REMAINING_TIME = "perk_main_remaining_time";
    /// <summary>
    /// The levels are counted from 1 to 5, so level 3 is "perk_difficulty_3". There is no key for 0
    /// or 6; a caller that counts from zero has to add one first.
    /// </summary>
    public const string PERK_DIFFICULTY_LEVEL_1 = "perk_difficulty_1";
    public const string PERK_DIFFICULTY_LEVEL_2 = "perk_difficulty_2";
    public const string PERK_DIFFICULTY_LEVEL_3 = "perk_difficulty_3";
    public const string PERK_DIFFICULTY_LEVEL_4 = "perk_difficulty_4";
    public const string PERK_DIFFICULTY_LEVEL_5 = "perk_difficulty_5";
    public const string PERK_VOLCANO_ERUPTION_TITLE = "perk_volcano_eruption_title";
    public const string PERK_VOLCANO_ERUPTION = "perk_volcano_eruption";
    public const string PERK_NO_ACTIVE_EVENT = "perk_no_active_event";
    public const string PERK_DAILY_PERK_ALREADY_CLAIMED = "perk_daily_perk_already_claimed";
    /// <summary>
    /// The body of a message whose title is the next constant. Both keys speak of gems already
    /// collected, though the names speak of a rank reward, so search for them by value.
    /// </summary>
    public const string PERK_RANK_LB_ALREADY_CLAIMED = "content_gemsCollectedAlready";
    public const string PERK_RANK_LB_ALREADY_CLAIMED_TITLE = "title_gemsCollectedAlready";
    public const string PERK_VOLCANO_COUNTER = "perk_volcano_counter";
    public const string PERK_WAIT_NEXT_EVENT = "perk_wait_next_event";
    /// <summary>
    /// Going by the key, this text belongs to a request to upgrade the client, and the next one is
    /// the word on its button.
    /// </summary>
    public const string NEW_SYSTEM_MESSAGE_TYPE = "inbox_upgrade_client";
    public const string NEW_SYSTEM_MESSAGE_BTN_TEXT = "upgrade";
    /// <summary>
    /// Words to be shown as they are, not a key, in spite of the keys around it.
    /// </summary>
    public const string UNKNOWN_CHAT_MESSAGE_TYPE = "Unknown message type!";

    // Club unlock, gift thanks and the top-clubs button.
    public const string CLUB_FEATURE_UNLOCKED_HEADER = "club_unlock_header";
    public const string CLUB_FEATURE_UNLOCKED = "club_unlock_message";
    /// <summary>
    /// This and the next three constants hold finished words. They skip the text table, so they are
    /// the same in every language unless the caller translates them itself.
    /// </summary>
    public const string CLUB_GIFT_ALREADY_THANKED = "You already thanked this person!";
    public const string CLUB_GIFT_NOT_FOUND = "Can't find the gift you tried to thank to!";
    public const string CLUB_GIFT_CHAT_MSG = "Sent you a gift!";
    /// <summary>
    /// Plain text for a button. Nothing in this class ties the number in it to the length of a
    /// list, so the two have to be kept in step by hand.
    /// </summary>
    public const string CLUB_TOP5_BTN = "Top 50";

    // Leave and leave-to-join dialogs.
    public const string CLUB_LEAVE_JOIN_TITLE = "club_leave_join_title";
    public const string CLUB_LEAVE_JOIN_MSG = "club_leave_join_msg";
    /// <summary>
    /// The ending CSE marks the version for the time when IsClubSeasonalEventActive is true. Each
    /// such key has a partner without the ending, and a change to one usually calls for a look at
    /// the other.
    /// </summary>
    public const string CLUB_LEAVE_JOIN_MSG_CSE = "club_leave_join_msg_cse";
    public const string CLUB_LEAVE_MSG = "club_leave_msg";
    /// <summary>
    /// Takes precedence over owner and season: with a memberCount of 1 or 0, GetClubLeaveMessageKey
    /// returns this for an owner as well, and doesn't ask for the season at all. From 2 members on,
    /// the other four keys apply.
    /// </summary>
    public const string CLUB_LEAVE_LAST_MSG = "club_leave_last_msg";
    public const string CLUB_LEAVE_MSG_CSE = "club_leave_msg_cse";
    public const string CLUB_LEAVE_TITLE = "club_leave_title";
    public const string CLUB_OWNER_LEAVE_MSG = "club_owner_leave_msg";
    public const string CLUB_OWNER_LEAVE_MSG_CSE = "club_owner_leave_msg_cse";
    /// <summary>
    /// For an owner who leaves in order to join another club. GetClubLeaveToJoinMessageKey returns
    /// it, whereas CLUB_OWNER_LEAVE_MSG is for one who just leaves.
    /// </summary>
    public const string CLUB_OWNER_LEAVE_JOIN_MSG = "club_owner_leave_join_msg";
    public const string CLUB_OWNER_LEAVE_JOIN_MSG_CSE = "club_owner_leave_join_msg_cse";
    public const string CLUB_OWNER_LEAVE_TITLE = "club_owner_leave_title";

    // Inactive-player removal: inbox messages and the returning member's dialog.
    public const string LRP_MEMBER_REMOVED_TITLE = "lpr_inbox_player_removed_title";
    public const string LRP_CLUB_FLAGGED_TITLE = "lpr_inbox_flagged_title";
    public const string LPR_CLUB_FLAGGED_BODY = "lpr_inbox_flagged_body";
    public const string LPR_NAMES2 = "lpr_inbox_names_2";
    public const string LPR_NAMES3_AND = "lpr_inbox_names_3_and";
    public const string LPR_NAMES3_COMMA = "lpr_inbox_names_3_comma";
    /// <summary>
    /// Singular and plural are separate entries, and the caller chooses by the number of members
    /// removed.
    /// </summary>
    public const string LPR_CLUB_REMOVED_BODY_SINGULAR = "lpr_inbox_club_removed_body_singular";
    public const string LPR_CLUB_REMOVED_BODY_PLURAR = "lpr_inbox_club_removed_body_plural";
    public const string LPR_MEMBER_REMOVED_BODY_A = "lpr_dialog_returned_body_A";
    public const string LPR_MEMBER_REMOVED_BODY_B = "lpr_dialog_returned_body_B";
    public const string LPR_MEMBER_REMOVED_BODY_C = "lpr_dialog_returned_body_C";
    /// <summary>
    /// This key and the next four don't begin with "lpr_" as the rest of the group does. Check who
    /// else uses such general keys as "error" before changing their words.
    /// </summary>
    public const string LPR_LOADING = "socialui_loading";
    public const string LPR_REQUEST_SENT = "fc_invite_sent_title";
    public const string LPR_ERROR = "error";
    public const string LPR_ERROR_UNKNOWN = "error_unexpected_msg";
    public const string LPR_GUEST_NAME = "guest_name_label";
    /// <summary>
    /// Mind the first letters: LRP_MEMBER_REMOVED_TITLE, at the top of this group, is the title of
    /// the inbox message, while this one is the title of the returning member's dialog. Both
    /// compile in either place.
    /// </summary>
    public const string LPR_MEMBER_REMOVED_TITLE = "lpr_dialog_returned_title";
    public const string LRP_MEMBER_REMOVED_OPTION_REJOIN = "lpr_dialog_returned_option_rejoin";
    public const string LPR_MEMBER_REMOVED_OPTION_FIND_NEW = "lpr_dialog_returned_option_find_new";
    public const string LPR_MEMBER_REMOVED_OPTION_REQUEST_JOIN = "lpr_dialog_returned_option_request_invite";
    public const string LPR_MANAGEMENT_INFO_TITLE = "lpr_inbox_managing_title";
    public const string LPR_MANAGEMENT_INFO_BODY = "lpr_inbox_managing_body";

    // Club competition.
    public const string CLUB_NO_COMP_EVENT = "Please be patient for next event!";
    /// <summary>
    /// Like the other two texts of the competition, this is a whole sentence and not a key.
    /// </summary>
    public const string CLUB_COMP_EVENT_ONGOING = "Current competition event is still ongoing!";
    public const string CLUB_COMP_EVENT_SIGNUP_EXPIRED = "Current competition is no longer accepting participants!";

    /// <summary>
    /// No season, that is null from the manager, counts as inactive. The manager is asked anew at
    /// each call and nothing is kept, so two calls around the end of a season can differ; a dialog
    /// that needs several matching texts should ask once and hold on to the answer.
    /// </summary>
    public bool IsClubSeasonalEventActive() => clubSeasonalEventManager.TryGetCurrentSeason() != null;

    /// <summary>The owner of a club with members hands it on, and should know.</summary>
    public string GetClubLeaveMessageKey(bool owner, ClubModel club) => club.memberCount < 2 ? CLUB_LEAVE_LAST_MSG : (owner, IsClubSeasonalEventActive()) switch
    {
        (false, false) => CLUB_LEAVE_MSG,
        (false, true) => CLUB_LEAVE_MSG_CSE,
        (true, false) => CLUB_OWNER_LEAVE_MSG,
        (true, true) => CLUB_OWNER_LEAVE_MSG_CSE,
    };

    /// <summary>
    /// Knows nothing of the club's size, so there is no case for the last member: an owner alone in
    /// his club gets CLUB_OWNER_LEAVE_JOIN_MSG out of season, where GetClubLeaveMessageKey would
    /// give CLUB_LEAVE_LAST_MSG. The four arms cover each pair of the two flags, so none can fall
    /// through; a member during a season, (false, true), gets CLUB_LEAVE_JOIN_MSG_CSE. The result
    /// is a key that the caller still has to look up.
    /// </summary>
    public string GetClubLeaveToJoinMessageKey(bool owner) => (owner, IsClubSeasonalEventActive()) switch
    {
        (false, false) => CLUB_LEAVE_JOIN_MSG,
        (false, true) => CLUB_LEAVE_JOIN_MSG_CSE,
        (true, false) => CLUB_OWNER_LEAVE_JOIN_MSG,
        (true, true) => CLUB_OWNER_LEAVE_JOIN_MSG_CSE,
    };
}

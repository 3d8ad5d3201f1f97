/*
 * Holds one inbox message and reads the fields that depend on its type out of the JSON text in
 * data. The getters go through GetCSMsgData, which parses the text once and keeps the result in
 * read until data is given another string. The type looks up a row in Kinds, which names the UI
 * item that shows the message and says whether it is a reward; for cs_msg, the data itself decides
 * the latter. Missing fields, absent data and malformed JSON come back as null, not as exceptions.
 */
using System.Globalization;
using Halcyra.Utils.Json;

/// <summary>A message as the backend keeps it. What each type says beyond that stands in the text of its data.</summary>
public class InboxMessageModel : ZOZMetaDataModel, IInboxMsgModel
{
    /// <summary>
    /// These strings are compared exactly with the type of a message and are the keys of Kinds, so
    /// a changed value no longer matches messages that carry the old one.
    /// </summary>
    public const string TYPE_INVITE = "invite";
    public const string TYPE_RECOMMEND = "recommend";
    public const string TYPE_PENDING_REQ = "pending_request";
    public const string TYPE_REQUEST = "request";
    public const string TYPE_REQ_CONFIRM = "request_confirm";
    public const string TYPE_REJECT = "reject";
    public const string TYPE_GENERIC = "generic";
    public const string TYPE_GIFT = "gift";
    public const string TYPE_GIFT_THANK = "gift_thank";
    public const string TYPE_FREE_GIFT = "club_free_gift";
    public const string TYPE_FREE_GIFT_WEB = "web_club_free_gift";
    public const string TYPE_CLUB_KICKED = "club_kicked";
    public const string TYPE_CLUB_LAPSED = "club_lapsed";
    public const string TYPE_CLUB_MEMBER_LAPSED_WARNING = "club_member_lapsed_warning";
    public const string TYPE_CLUB_MEMBERS_LAPSED = "club_members_lapsed";
    public const string TYPE_CLUB_MANAGING_INFO = "club_managing_info";
    public const string TYPE_CS_MSG = "cs_msg";
    public const string TYPE_PURCHASE = "purchase";
    public const string TYPE_OFFERWALL_REWARD = "offerwall_reward";
    public const string TYPE_WEB_STORE_DAILY_GIFT = "web_gift";
    public const string TYPE_WEB_STORE_DAILY_STREAK_GIFT = "web_daily_bonus";
    public const string TYPE_WEB_STORE_FIRST_TIME_GIFT = "web_first_login_reward";
    public const string TYPE_WEB_STORE_DIP_REWARD = "web_dip_reward";
    public const string TYPE_WEB_STORE_ZUVS_BOUNTY_REWARD = "web_zuvs_bounty_reward";
    public const string TYPE_WEB_CLUB_GIFT = "web_club_gift";
    public const string TYPE_WEB_CLUB_GIFT_THANK = "web_club_gift_thank";
    public const string TYPE_WEB_PURCHASE = "web_bogo_purchase";
    public const string TYPE_WEB_WATERFALL_SALE = "web_waterfall_sale";
    public const string TYPE_WEB_CLUB_GIFT_BONUS = "web_club_gift_bonus";
    public const string TYPE_WEB_ANIMAL_SANCTUARY_PURCHASE = "web_animal_sanctuary_purchase";

    /// <summary>Before a club's id: whose inbox it is that its leaders read.</summary>
    public const string ClubInbox = "club_";

    private const string RewardsTab = "rewards";

    /// <summary>
    /// One row for each known type: the item that shows it, and whether it is a reward. A type
    /// without a row is shown by InboxUnknownMsgUIController and is no reward, so a new constant
    /// needs a row here as well. Club gifts and thanks share their item with their web variants. A
    /// key written twice would not fail; the later row would win.
    /// </summary>
    private static readonly Dictionary<string, (Type Item, bool IsReward)> Kinds = new()
    {
        [TYPE_INVITE] = (typeof(InboxInvitationUIController), false),
        [TYPE_RECOMMEND] = (typeof(InboxRecommendUIController), false),
        [TYPE_PENDING_REQ] = (typeof(InboxPendingRequestUIController), false),
        [TYPE_REQUEST] = (typeof(InboxRequestUIController), false),
        [TYPE_REQ_CONFIRM] = (typeof(InboxReqConfirmUIController), false),
        [TYPE_REJECT] = (typeof(InboxRejectUIController), false),
        [TYPE_GENERIC] = (typeof(InboxGenericMsgUIController), false),
        [TYPE_GIFT] = (typeof(InboxClubGiftBoxUIController), true),
        [TYPE_GIFT_THANK] = (typeof(InboxThanksMsgUIController), true),
        [TYPE_FREE_GIFT] = (typeof(InboxGiftboxUiCtrl), true),
        [TYPE_FREE_GIFT_WEB] = (typeof(InboxGiftboxUiCtrl), true),
        [TYPE_CLUB_KICKED] = (typeof(InboxKickMsgUIController), false),
        [TYPE_CLUB_LAPSED] = (typeof(InboxClubLapsedMemberRemovedUIController), false),
        [TYPE_CLUB_MEMBER_LAPSED_WARNING] = (typeof(InboxClubMemberLapsedUIController), false),
        [TYPE_CLUB_MEMBERS_LAPSED] = (typeof(InboxClubLapsedMembersRemovedUIController), false),
        [TYPE_CLUB_MANAGING_INFO] = (typeof(InboxClubManagingInfoUIController), false),
        [TYPE_CS_MSG] = (typeof(InboxCSMsgUIController), false),
        [TYPE_PURCHASE] = (typeof(InboxPurchaseUIController), false),
        [TYPE_OFFERWALL_REWARD] = (typeof(InboxOfferwallRewardUIController), true),
        [TYPE_WEB_STORE_DAILY_GIFT] = (typeof(InboxWebStoreDailyGiftUIController), true),
        [TYPE_WEB_STORE_DAILY_STREAK_GIFT] = (typeof(InboxWebStoreDailyGiftStreakUIController), true),
        [TYPE_WEB_STORE_FIRST_TIME_GIFT] = (typeof(InboxWebStoreFirstTimeGiftUIController), true),
        [TYPE_WEB_STORE_DIP_REWARD] = (typeof(InboxWebStoreDipRewardUIController), true),
        [TYPE_WEB_STORE_ZUVS_BOUNTY_REWARD] = (typeof(InboxWebStoreZuvsBountyRewardUIController), true),
        [TYPE_WEB_CLUB_GIFT] = (typeof(InboxClubGiftBoxUIController), true),
        [TYPE_WEB_CLUB_GIFT_THANK] = (typeof(InboxThanksMsgUIController), true),
        [TYPE_WEB_PURCHASE] = (typeof(InboxWebstoreBogoRewardUIController), true),
        [TYPE_WEB_WATERFALL_SALE] = (typeof(InboxWebStoreWaterfallRewardUIController), true),
        [TYPE_WEB_CLUB_GIFT_BONUS] = (typeof(InboxWebStoreClubGiftBonusUIController), true),
        [TYPE_WEB_ANIMAL_SANCTUARY_PURCHASE] = (typeof(InboxWebStoreAnimalSanctuaryPurchaseUIController), true),
    };

    public string? msgId;

    /// <summary>Whose inbox holds it.</summary>
    public string? userId;
    public string? timestamp;
    public string? type;
    public bool archive;
    public string? status;
    public string? data;

    /// <summary>The server has paid what it brings.</summary>
    public bool rewarded;

    /// <summary>
    /// The string that was parsed last, with its result. Values is null when the text was no JSON
    /// object, and that is remembered too, so bad text is not parsed again for every field. At the
    /// start both parts are null, which matches a null data without any parsing.
    /// </summary>
    private (string? Text, Dictionary<string, object?>? Values) read;

    public string? SenderId => TextOf("senderId");

    /// <summary>
    /// Implemented explicitly, so it is reached only through the interface.
    /// </summary>
    string? IInboxMsgModel.EntryId => msgId;

    /// <summary>
    /// The row of cs_msg says false but is not consulted: such a message is a reward exactly when
    /// its data has "tab":"rewards". A null or unknown type gives the default row, whose IsReward
    /// is false.
    /// </summary>
    public bool IsReward => type == TYPE_CS_MSG ? GetCSMsgData("tab") is RewardsTab : Kinds.GetValueOrDefault(type ?? "").IsReward;

    /// <summary>
    /// Reads "userId" inside data, which is not the field userId above: that one names the owner of
    /// the inbox.
    /// </summary>
    public string? GetUserId() => TextOf("userId");

    public string? GetRequesterId() => TextOf("requesterId");

    public string? GetIAPId() => TextOf("iapId");

    public string? GetBundleId() => TextOf("iapId");

    public string? GetUserPicId() => TextOf("picId");

    public string? GetUserFbId() => TextOf("facebookId");

    public string? GetUserName() => TextOf("userName");

    public string? GetReceiptId() => TextOf("receiptId");

    public string? GetClubName() => TextOf("clubName");

    public string? GetClubId() => TextOf("clubId");

    public string? GetThankId() => TextOf("thankId");

    /// <summary>
    /// Returns the raw JSON value, so callers must check its type. The cache is tested by
    /// reference, which costs nothing for long texts; assigning another string to data is enough to
    /// have it parsed again.
    /// </summary>
    public object? GetCSMsgData(string fieldName)
    {
        // A row asks for some thirty values of one message.
        if (!ReferenceEquals(read.Text, data))
            read = (data, JsonText.TryParse(data, out var value) ? value as Dictionary<string, object?> : null);
        // A field that is missing and one that is null in the JSON look the same from here.
        var told = read.Values?.GetValueOrDefault(fieldName);
        // Strings under a field that ends in "Name", such as userName and clubName, pass through
        // Plain first. The test is case-sensitive, so "name" or "title" come back as they were
        // sent.
        return told is string name && fieldName.EndsWith("Name", StringComparison.Ordinal) ? WrittenByPlayersAttribute.Plain(name) : told;
    }

    /// <summary>
    /// An icon that is not a string counts as none.
    /// </summary>
    public string? GetImageUrl() => GetCSMsgData("icon") as string;

    public DateTime GetCreatedTime() => TimeUtils.GetDateTimeFromString(timestamp, TimeUtils.DefaultTimeZone.UTC);

    /// <summary>
    /// Never null: a null type is looked up as "" and, like any type without a row, gets the item
    /// for unknown messages.
    /// </summary>
    public Type GetUiCtrlType() => Kinds.TryGetValue(type ?? "", out var kind) ? kind.Item : typeof(InboxUnknownMsgUIController);

    /// <summary>
    /// Turns numbers into text without regard to the locale, so an id sent as 12345 and one sent as
    /// "12345" both give "12345". Null stays null and does not become "".
    /// </summary>
    private string? TextOf(string field) =>
        GetCSMsgData(field) is { } value ? Convert.ToString(value, CultureInfo.InvariantCulture) : null;
}

/*
 * Works out the state of a time-locked reward from its stored fields. Both time strings pass
 * through one parser, the countdowns measure the parsed times against the current time, and the
 * lock and expiry flags test the sign of those countdowns. The ordering is built on the same
 * flags. Nothing is cached, so each read parses again and can answer differently as time passes.
 */
using System.Globalization;

/// <summary>A time-locked reward as the backend keeps it, and as the inbox lists it.</summary>
public class RewardTimelockModel : ZOZMetaDataModel, IComparable<RewardTimelockModel>, IInboxMsgModel
{
    public const int UNRESOLVED = 0;
    public const int DISMISSED = 1;
    public const int COLLECTED = 2;

    public const string UNLOCK_NOW = "Now";
    public const string UNLOCK_AT_START_OF_DAY_AFTER_DELAY_DAYS_LOCAL = "StartOfDayAfterDelayDays_Local";
    public const string UNLOCK_AT_START_OF_DAY_AFTER_DELAY_DAYS_PACIFIC = "StartOfDayAfterDelayDays_Pacific";
    public const string UNLOCK_AT_START_OF_DAY_AFTER_DELAY_DAYS_UTC = "StartOfDayAfterDelayDays_UTC";
    public const string UNLOCK_OR_EXPIRE_AFTER_DELAY = "AfterDelay";
    public const string UNLOCK_OR_EXPIRE_AT_DATE_AND_TIME = "AtDateAndTime";
    public const string EXPIRE_NEVER = "Never";
    public const string TIMEZONE_TYPE_LOCAL = "Local";
    public const string TIMEZONE_TYPE_PACIFIC = "Pacific";
    public const string TIMEZONE_TYPE_UTC = "UTC";
    public const string DATETIME_PATTERN = "MM/dd/yyyy HH:mm:ss";
    public const string KEY_SEPARATOR = "_";

    public string? userId;
    public string? timelockGuid;
    public string? id;
    public string? childId;
    public int status;
    public bool isUnlockDelayed;
    public string? unlockTime;
    public bool hasExpiration;
    public string? expirationTime;

    /// <summary>Local. What can't be read stays locked.</summary>
    public DateTime UnlockTime => Parse(unlockTime, DateTime.MaxValue, "parse unlockTime error {info1}");

    public TimeSpan UnlockCountdown => TimeUtils.SubtractTimes(UnlockTime, CurrentTime.Now());

    /// <summary>
    /// Without isUnlockDelayed the time isn't looked at. At a countdown of exactly zero the reward
    /// is unlocked.
    /// </summary>
    public bool IsLocked => isUnlockDelayed && UnlockCountdown > TimeSpan.Zero;

    /// <summary>Local. What can't be read has expired.</summary>
    public DateTime ExpirationTime => Parse(expirationTime, DateTime.MinValue, "parse expirationTime error {info1}");

    public TimeSpan ExpirationCountdown => TimeUtils.SubtractTimes(ExpirationTime, CurrentTime.Now());

    /// <summary>
    /// At a countdown of exactly zero the reward still counts as unexpired. Without hasExpiration a
    /// missing time has no effect.
    /// </summary>
    public bool IsExpired => hasExpiration && ExpirationCountdown < TimeSpan.Zero;

    public string Status => status switch
    {
        UNRESOLVED => "UNRESOLVED",
        DISMISSED => "DISMISSED",
        COLLECTED => "COLLECTED",
        _ => "UNKNOWN",
    };

    string? IInboxMsgModel.EntryId => timelockGuid;

    public static string CreateKey(string userId, string guid) => userId + KEY_SEPARATOR + guid;

    /// <summary>
    /// Needs exactly one separator: "u1_g1" gives "u1", while "u1_g_1" splits in three and gives
    /// null, as does a key without a separator.
    /// </summary>
    public static string? GetUserIdFromKey(string key) => key.Split(KEY_SEPARATOR) is [var user, _] ? user : null;

    public static string? GetTimelockGuidFromKey(string key) => key.Split(KEY_SEPARATOR) is [_, var guid] ? guid : null;

    public string GetImageUrl() => "";

    public Type GetUiCtrlType() => typeof(InboxRewardTimelockUIController);

    /// <summary>First what can be taken, the soonest to expire before what stays for ever, then what has expired, at last what is locked.</summary>
    public int CompareTo(RewardTimelockModel? other)
    {
        if (other == null)
            return 1;
        // False sorts before true, so an unlocked reward goes ahead of a locked one; two locked
        // ones go by the earlier unlock time. Expiry isn't looked at here.
        if (IsLocked || other.IsLocked)
            return IsLocked && other.IsLocked ? UnlockTime.CompareTo(other.UnlockTime) : IsLocked.CompareTo(other.IsLocked);
        if (IsExpired != other.IsExpired)
            return IsExpired.CompareTo(other.IsExpired);
        // The operands are swapped to put the expiring reward first: if this one expires and the
        // other doesn't, false.CompareTo(true) gives -1. Two expired rewards also end here, the
        // earlier expiration first.
        return hasExpiration != other.hasExpiration ? other.hasExpiration.CompareTo(hasExpiration)
            : hasExpiration ? ExpirationTime.CompareTo(other.ExpirationTime)
            : 0;
    }

    private static DateTime Parse(string? time, DateTime otherwise, string complaint)
    {
        if (time == null)
            return otherwise;
        // A text without an offset is read as UTC, and the result is converted to local time: at
        // UTC+2, 10:00 becomes 12:00.
        if (DateTime.TryParse(time, CultureInfo.CurrentCulture, DateTimeStyles.AssumeUniversal, out var parsed))
            return parsed;
        HOKU.Error(complaint, HOKU.Topic.REWARDS, time);
        return otherwise;
    }
}

public class RewardTimelockArrayModel : ZOZMetaDataModel
{
    public RewardTimelockModel[]? rewardTimelockModels;
}

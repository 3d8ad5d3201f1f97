/*
 * Holds one note with its text, rights, times and signature, and answers who may edit it, how it
 * reads and when it last changed. Rights are compared as numbers, and the edit level also decides
 * whether a note is the game's own, so it must be set before UpdatePlayerData signs the note.
 * Signing writes the time as UTC text; GetLastChangeTimeString picks the latest such text and
 * GetDateTimeFromString turns it into local time. Two notes are equal by their contents, while
 * club id and guid together make the key that identifies one.
 */
using System.Globalization;

/// <summary>A note on the club's board. The game's own notes can be edited by nobody in the club.</summary>
public partial class ClubBulletinModel : ZOZMetaDataModel, IEquatable<ClubBulletinModel>
{
    /// <summary>
    /// GetPrivilegeLevel yields 1 to 3, so a note that requires 0 can't be edited by any role.
    /// </summary>
    public const int PRIVILEGE_LEVEL_ADMIN = 0;
    public const int PRIVILEGE_LEVEL_OWNER = 1;
    public const int PRIVILEGE_LEVEL_COORDINATOR = 2;
    public const int PRIVILEGE_LEVEL_MEMBER = 3;
    /// <summary>
    /// Must not occur in a club id or guid, as a key is only read back if it splits into exactly
    /// two parts.
    /// </summary>
    public const char KEY_SEPARATOR = '_';
    public const string ADMIN_USER_ID = "ADMIN";
    public const string ADMIN_USERNAME = "Solitaire Lorvane";
    public const string ADMIN_PIC_ID = "000_Admin";

    public string clubId = "";
    public string bulletinGuid = "";

    [WrittenByPlayers]
    public string? bulletinTitle = "";

    [WrittenByPlayers]
    public string? bulletinMessage = "";
    /// <summary>
    /// Values for the placeholders in the message. Null or empty leaves the message as it is.
    /// </summary>
    public List<string>? bulletinMessageArgs;

    /// <summary>The weakest level that may see the note. The stronger a level, the smaller its number.</summary>
    public int requiredViewPrivilege;

    /// <summary>The weakest level that may edit it.</summary>
    public int requiredEditPrivilege;

    public bool isHidden;
    public string? showTime = "";
    public string? hideTime = "";
    public string? deleteTime = "";
    public string? creationUserId = "";
    public string? editUserId = "";

    [WrittenByPlayers]
    public string? userName = "";
    public string? picId = "";
    public string? facebookId = "";
    public string? creationTime = "";
    public string? editTime = "";

    public ClubBulletinModel()
    {
    }

    /// <summary>A new note of the player's.</summary>
    public ClubBulletinModel(string clubId, string title, string message, int editPrivilege)
    {
        this.clubId = clubId;
        bulletinGuid = Guid.NewGuid().ToString();
        bulletinTitle = title;
        bulletinMessage = message;
        requiredViewPrivilege = PRIVILEGE_LEVEL_MEMBER;
        requiredEditPrivilege = editPrivilege;
        // Comes last, because the signature depends on the edit level set just above.
        UpdatePlayerData(true);
    }

    /// <summary>
    /// Gives a snapshot to go back to: saving takes one before it changes the note.
    /// </summary>
    public ClubBulletinModel(ClubBulletinModel other) => CopyFrom(other);

    /// <summary>Who has no name yet is called a guest.</summary>
    public string Author => string.IsNullOrEmpty(userName) ? ChatTexts.GuestName : userName;

    /// <summary>
    /// Writes into the existing object, so that the club's array and others that hold this note see
    /// the restored values too.
    /// </summary>
    public void CopyFrom(ClubBulletinModel other)
    {
        clubId = other.clubId;
        bulletinGuid = other.bulletinGuid;
        bulletinTitle = other.bulletinTitle;
        bulletinMessage = other.bulletinMessage;
        requiredViewPrivilege = other.requiredViewPrivilege;
        requiredEditPrivilege = other.requiredEditPrivilege;
        isHidden = other.isHidden;
        (showTime, hideTime, deleteTime) = (other.showTime, other.hideTime, other.deleteTime);
        (creationUserId, editUserId) = (other.creationUserId, other.editUserId);
        (userName, picId, facebookId) = (other.userName, other.picId, other.facebookId);
        (creationTime, editTime) = (other.creationTime, other.editTime);
    }

    /// <summary>
    /// Club "c1" and guid "g1" give "c1_g1".
    /// </summary>
    public static string CreateKey(string clubId, string bulletinGuid) => $"{clubId}{KEY_SEPARATOR}{bulletinGuid}";

    public static string? GetClubIdFromKey(string? key) => PartOf(key, 0);

    public static string? GetBulletinGuidFromKey(string? key) => PartOf(key, 1);

    /// <summary>
    /// A user with any other role, or none, counts as a plain member.
    /// </summary>
    public static int GetPrivilegeLevel(ClubModel club, string? userId) => club.GetRole(userId) switch
    {
        ClubModel.Role.Owner => PRIVILEGE_LEVEL_OWNER,
        ClubModel.Role.Coordinator => PRIVILEGE_LEVEL_COORDINATOR,
        _ => PRIVILEGE_LEVEL_MEMBER,
    };

    public static bool IsEmptyMessageString(string? text) => string.IsNullOrWhiteSpace(text);

    /// <summary>Local time, for display. Without a readable stamp the earliest date.</summary>
    public static DateTime GetDateTimeFromString(string? text)
    {
        // A missing stamp is normal, for instance the edit time of a new note, and so isn't logged
        // as an error.
        if (string.IsNullOrEmpty(text))
            return DateTime.MinValue;
        // A stamp without a zone is read as UTC. The result stays UTC until ToLocalTime shifts it
        // once: 12:00 shows as 13:00 where the clock is one hour ahead.
        if (DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var time))
            return time.ToLocalTime();
        HOKU.Error($"parse error: dateTimeString_ = {text}", HOKU.Topic.CLUB_BULLETINS, "dateTimeString_ = " + text);
        return DateTime.MinValue;
    }

    /// <summary>What it says. The game's own notes are keys with values; nobody's markup counts.</summary>
    public string GetText()
    {
        // Translation comes first, since the message may be a key. The values go in last, into the
        // translated text.
        var message = ChatTexts.Plain(Text.Inst.TranslateIfContains(bulletinMessage ?? ""));
        return bulletinMessageArgs is { Count: > 0 } values ? ChatTexts.Fill(message, [.. values]) : message;
    }

    /// <summary>Only the game's own notes have one.</summary>
    public string GetTitle() => ChatTexts.Plain(Text.Inst.TranslateIfContains(bulletinTitle ?? ""));

    public string GetKey() => CreateKey(clubId, bulletinGuid);

    public bool IsAdminBulletin() => requiredEditPrivilege == PRIVILEGE_LEVEL_ADMIN;

    /// <summary>
    /// A note that requires 2 can be edited by the owner (2 &gt;= 1) and a coordinator (2 &gt;= 2),
    /// but not by a member (2 &gt;= 3 fails).
    /// </summary>
    public bool IsAllowedToEdit(ClubModel club, string? userId) => requiredEditPrivilege >= GetPrivilegeLevel(club, userId);

    /// <summary>Signs the note.</summary>
    public void UpdatePlayerData(bool isCreation)
    {
        // Name and picture are overwritten by an edit as well, so the paper shows who changed the
        // note last. The creator's id stays.
        var player = PlayerData.GetPlayerData();
        (userName, picId, facebookId) = IsAdminBulletin() ? (ADMIN_USERNAME, ADMIN_PIC_ID, "") : (player.playerName, player.picId, player.facebookId);
        var author = IsAdminBulletin() ? ADMIN_USER_ID : player.userId;
        // The invariant culture matches the parser above. A stamp in the device's own format could
        // be misread on another device.
        var now = CurrentTime.NowUTC().ToString(CultureInfo.InvariantCulture);
        if (isCreation)
            (creationUserId, creationTime) = (author, now);
        else
            (editUserId, editTime) = (author, now);
    }

    public DateTime GetCreationDateTime() => GetDateTimeFromString(creationTime);

    public DateTime GetEditDateTime() => GetDateTimeFromString(editTime);

    /// <summary>
    /// A note that was never edited falls back to its creation time.
    /// </summary>
    public string? GetLastChangeTimeString() => string.IsNullOrEmpty(editTime) ? creationTime : editTime;

    public DateTime GetLastChangeDateTime() => GetDateTimeFromString(GetLastChangeTimeString());

    public bool IsKeyEqual(ClubBulletinModel? other) => other?.GetKey() == GetKey();

    /// <summary>Who wrote it, and when, doesn't count.</summary>
    public bool Equals(ClubBulletinModel? other) => other != null && Contents == other.Contents;

    public override bool Equals(object? obj) => Equals(obj as ClubBulletinModel);

    /// <summary>
    /// Equal contents include equal guids, so equal notes share a hash. It also stays the same when
    /// the text is edited.
    /// </summary>
    public override int GetHashCode() => bulletinGuid.GetHashCode(StringComparison.Ordinal);

    /// <summary>
    /// Tuples compare value by value. What is left out here doesn't make two notes differ.
    /// </summary>
    private (string, string, string?, string?, int, int, bool, string?, string?, string?) Contents =>
        (clubId, bulletinGuid, bulletinTitle, bulletinMessage, requiredViewPrivilege, requiredEditPrivilege, isHidden, showTime, hideTime, deleteTime);

    /// <summary>
    /// Null for a missing key and for one with fewer or more than two parts.
    /// </summary>
    private static string? PartOf(string? key, int part) => key?.Split(KEY_SEPARATOR) is { Length: 2 } parts ? parts[part] : null;
}

public class ClubBulletinArrayModel : ZOZMetaDataModel
{
    public ClubBulletinModel[] ClubBulletinModels = [];
}

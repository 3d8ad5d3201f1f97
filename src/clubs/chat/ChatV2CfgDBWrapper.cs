/*
 * Hands the chat's settings and pictures to the rest of the game. Values are read from the
 * configuration in LorvaneGlobals at each access, and while there is none, switches are off,
 * numbers are 0 and pictures are null. The two switches for the chat's forms also depend on the
 * experiment of the player's club, and ChatManager.TryShow chooses the screen by them. Pictures
 * for news are found by matching the kind against a table.
 */
using static ChatCfgDBV2;

public interface IChatV2CfgDBWrapper
{
    bool IsEnabled { get; }

    bool IsV21Enabled { get; }

    bool IsReactionEnabled { get; }

    /// <summary>Whether the player's club has the chat.</summary>
    bool DataLoaded { get; }

    int ChatMessageFetchSize { get; }

    int ActivityMessageFetchSize { get; }

    int UpdateIntervalUIOpen { get; }

    int UpdateIntervalUIClosed { get; }

    int MaxChatMessagesForUI { get; }

    int MaxActivitiesForUI { get; }

    /// <summary>The picture for a kind of news; without a kind, that for what members write.</summary>
    Sprite? GetChatKindSpriteBySysType(string? sysType);

    Sprite? GetReactionSprite(ReactionKind kind);
}

public sealed class ChatV2CfgDBWrapper(IClubsCachedDataCenter _cachedDataCenter) : LiveOpsScriptableObjectConfigWrapper<IChatCfgDBV2>, IChatV2CfgDBWrapper
{
    /// <summary>The first one that a kind of news contains counts.</summary>
    private static readonly (string Part, ChatSpriteKind Kind)[] Kinds =
    [
        ("sys_chat_perk_", ChatSpriteKind.Perk), ("sys_chat_volcano_", ChatSpriteKind.Volcano), ("sys_chat_club_free_gift_", ChatSpriteKind.Gift),
        ("sys_chat_thank_club_gift", ChatSpriteKind.Gift), ("sys_chat_join", ChatSpriteKind.JoinClub), ("sys_chat_leave", ChatSpriteKind.LeaveClub),
        ("sys_chat_kick", ChatSpriteKind.Kicked), ("sys_chat_promote", ChatSpriteKind.Promoted), ("sys_chat_name_change", ChatSpriteKind.NameChanged),
        ("sys_chat_revoke_co", ChatSpriteKind.Demoted),
    ];

    public bool IsEnabled => GlobalConfigObject?.IsEnabled == true && IsInExperiment;

    public bool IsV21Enabled => GlobalConfigObject?.IsV21Enabled == true && IsInExperiment;

    /// <summary>
    /// Doesn't ask about the experiment, unlike the two switches above.
    /// </summary>
    public bool IsReactionEnabled => GlobalConfigObject?.IsReactionEnabled == true;

    /// <summary>
    /// Either form of the chat is enough; the switch for reactions plays no part.
    /// </summary>
    public bool DataLoaded => IsLoaded(true) && (IsEnabled || IsV21Enabled);

    public int ChatMessageFetchSize => GlobalConfigObject?.ChatMessageFetchSize ?? 0;

    public int ActivityMessageFetchSize => GlobalConfigObject?.ActivityMessageFetchSize ?? 0;

    public int UpdateIntervalUIOpen => GlobalConfigObject?.UpdateIntervalUIOpen ?? 0;

    public int UpdateIntervalUIClosed => GlobalConfigObject?.UpdateIntervalUIClosed ?? 0;

    public int MaxChatMessagesForUI => GlobalConfigObject?.MaxChatMessagesForUI ?? 0;

    public int MaxActivitiesForUI => GlobalConfigObject?.MaxActivitiesForUI ?? 0;

    protected override IChatCfgDBV2? GlobalConfigObject => LorvaneGlobals.Inst.OrNull()?.ChatCfgDBV2;

    /// <summary>
    /// Without the name of a test this is true for all clubs. With one, the player's club must be
    /// in the cohort "enabled", and a player without a club is left out.
    /// </summary>
    private bool IsInExperiment => GlobalConfigObject?.ClubExperiment is not { Length: > 0 } test || _cachedDataCenter.GetMyClub()?.IsInClubCohort(test, "enabled") == true;

    public Sprite? GetChatKindSpriteBySysType(string? sysType) => GlobalConfigObject?.GetChatKindSprite(KindOf(sysType));

    public Sprite? GetReactionSprite(ReactionKind kind) => GlobalConfigObject?.GetReactionKindSprite(kind);

    private static ChatSpriteKind KindOf(string? sysType)
    {
        if (string.IsNullOrEmpty(sysType))
            return ChatSpriteKind.MiniMoku;
        // Looks for the part anywhere in the kind, in the order of the table.
        // "sys_chat_promote_co" is found by "sys_chat_promote" and gives Promoted, while
        // "sys_chat_perks_order_change" doesn't contain "sys_chat_perk_" and falls back to
        // ClubHouse. A new part that contains another one must stand before it.
        var found = Array.FindIndex(Kinds, one => sysType.Contains(one.Part));
        return found < 0 ? ChatSpriteKind.ClubHouse : Kinds[found].Kind;
    }
}

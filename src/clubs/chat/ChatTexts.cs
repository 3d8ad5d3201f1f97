/// <summary>Members' words and names among the game's own texts.</summary>
public static class ChatTexts
{
    /// <summary>
    /// Stands for a missing name, both as a whole name and inside a finished text, where News looks
    /// for it once more.
    /// </summary>
    private const string NoName = "(_null_)";
    /// <summary>
    /// In characters, without the dots: a name of 11 is shown as its first 10 and "...".
    /// </summary>
    private const int LongestName = 10;

    /// <summary>Takes no room, and makes no tag of what follows an angle bracket.</summary>
    private const string Broken = "<\u200B";

    private static readonly TimeUtils.TimeFormatOptions OneUnit = new() { mode = TimeUtils.TimeFormatOptions.DisplayMode.Simple };

    /// <summary>
    /// Empty as long as there is no profile page data.
    /// </summary>
    public static string GuestName => ProfilePageData.Inst.OrNull()?.defaultGuestName ?? "";

    /// <summary>Draws tags as they were typed, and pictures as pictures.</summary>
    public static string Plain(string? words) => (words ?? "").Replace("<", Broken);

    /// <summary>How long ago something was written.</summary>
    public static string Age(string? lastUpdate) => TimeUtils.TryGetDateTimeFromString(lastUpdate, out var time, TimeUtils.DefaultTimeZone.UTC)
        ? TimeUtils.GetTimeString(TimeSpan.FromTicks(Math.Max(0, (CurrentTime.NowUTC() - time).Ticks)), OneUnit) : "";

    /// <summary>A name within a sentence.</summary>
    public static string Name(string? name)
    {
        // Brackets go before the length is measured, so a name can't bring tags into the sentence
        // and they don't count towards the limit: "<b>Alexandria</b>" becomes "bAlexandria/b" and
        // is shown as "bAlexandri...".
        var shown = string.IsNullOrWhiteSpace(name) || name == NoName ? GuestName : name.Replace("<", "").Replace(">", "");
        return $"<b><color=#ff7d54>{(shown.Length > LongestName ? shown[..LongestName] + "..." : shown)}</color></b>";
    }

    /// <summary>What has happened in the club.</summary>
    public static string News(ChatMessageModel news)
    {
        var format = global::Text.Inst.TranslateIfContains(news.sysType ?? "");
        // The kind decides who the sentence is about and what fills the gaps. Section 0 of the
        // content is skipped and values start at 1. A change of name takes both names from the
        // content, not from username: "sys_chat_name_change__Ann__Bea" puts Ann in front and Bea
        // into {0}. Kinds without a case of their own get their values in order, with no name in
        // front.
        var text = news.sysType switch
        {
            "sys_chat_join" or "sys_chat_leave" or "sys_chat_kick" or "sys_chat_promote" or "sys_chat_promote_co" or "sys_chat_revoke_co"
                or "sys_chat_motto_change" or "sys_chat_icon_change" or "sys_chat_membership_invite" or "sys_chat_membership_public"
                or "sys_chat_thank_club_gift" or "sys_chat_club_quest_cta" => Sentence(news.username, format),
            "sys_chat_perks_order_change" or "sys_chat_required_island" => Sentence(news.username, Fill(format, Plain(Section(news, 1)))),
            "sys_chat_name_change" => Sentence(Section(news, 1), Fill(format, Name(Section(news, 2)))),
            "sys_chat_perk_half_completion" or "sys_chat_perk_almost_completion" or "sys_chat_perk_completion" =>
                Sentence(news.username, Fill(format, "<sprite name=\"perk_special\"> ", $"<sprite name=\"perk{PerkOf(news)}\">")),
            "sys_chat_club_race_race_started" or "sys_chat_club_race_race_finished" or "sys_chat_club_race_qualification_started" => format,
            _ => Fill(format, [.. Sections(news).Skip(1).Select(Plain)]),
        };
        // Done after the filling, so that a missing name which came in with the content is
        // replaced too.
        return text.Replace(NoName, Name(null)).Replace("[[tribute]]", "<sprite name=\"tribute\"> ");
    }

    private static string Sentence(string? name, string rest) => $"{Name(name)} {rest}";

    /// <summary>
    /// The number picks a sprite by name, so it has to stay within 1 to 7; a missing, unreadable or
    /// larger one, such as 9, gives 1.
    /// </summary>
    private static int PerkOf(ChatMessageModel news) => int.TryParse(Section(news, 2), out var perk) && perk is >= 1 and <= 7 ? perk : 1;

    private static string[] Sections(ChatMessageModel news) => (news.content ?? "").Split("__");

    /// <summary>
    /// Null past the end. Plain makes that an empty string and Name the guest name, so short
    /// content doesn't throw.
    /// </summary>
    private static string? Section(ChatMessageModel news, int index) => Sections(news).ElementAtOrDefault(index);

    /// <summary>A text may ask for more than the server has told.</summary>
    internal static string Fill(string format, params string[] values)
    {
        // Tries at least ten indexes, even with fewer values, so that gaps without a value vanish
        // instead of being shown. With "{0} of {2}" and the single value "a", index 0 gives "a of
        // {2}", index 2 gives "a of ", and the loop ends as no brace is left.
        for (var i = 0; format.Contains('{') && i < Math.Max(values.Length, 10); i++)
            format = format.Replace($"{{{i}}}", values.ElementAtOrDefault(i) ?? "");
        return format;
    }
}

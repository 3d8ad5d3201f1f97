using System.Globalization;
using static ClubConditionalFtueV3Type;

/// <summary>The guide reminds a member who has settled in of what has waited long, of one thing at each visit.</summary>
public sealed class ClubReminders(IClubFtueManager guide, IClubPerkTributeManager tributes, IFlagInventory flags,
    IClubRaceSolitaireGameUIManager race, IClubCompetitionUIManager goldRush)
{
    private const int Week = 7 * 24 * 3600;

    public void Give(ClubPerksModel? perks)
    {
        if (!guide.CanTriggerConditionalFtue())
            return;
        var isAwake = perks?.IsVolcanoIgnited == true;
        _ = (race.CanPlayerQualify() || goldRush.IsInvited()) && guide.TryTriggerConditionalFtueOfType(CLUB_CC_CR_QUALIFICATION)
            || isAwake && perks!.IsVolcanoMeterNearFull() && guide.TryTriggerConditionalFtueOfType(CLUB_VOLCANO_NEAR_FULL)
            || isAwake && IsLongAgo(tributes.GetSecondsSinceLastTributeCollection(), Week) && guide.TryTriggerConditionalFtueOfType(CLUB_TRIBUTE_COLLECT_REMINDER)
            || IsLongAgo(GoalSyncNamespace.Inst.SecondsSincePlayerMaxedClubQuest, 2 * Week) && guide.TryTriggerConditionalFtueOfType(CLUB_QUEST_MAX_REMINDER)
            || IsLongAgo(SecondsSinceChat(), 30 * Week / 7) && guide.TryTriggerConditionalFtueOfType(CLUB_CHAT_REMINDER)
            || guide.TryTriggerConditionalFtueOfType(CLUB_SHOP_MAIN);
    }

    /// <summary>Who has never done it hears of it elsewhere.</summary>
    private static bool IsLongAgo(int seconds, int limit) => seconds > limit && seconds != int.MaxValue;

    private int SecondsSinceChat() =>
        DateTime.TryParse(flags.GetString(ChatManager.LAST_CHAT_UPDATE_TIME_ID, ""), CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal, out var last)
            ? (int)(CurrentTime.Now() - last).TotalSeconds : int.MaxValue;
}

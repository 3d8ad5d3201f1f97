/// <summary>What the club's home may explain once, when there is a reason to.</summary>
public enum ClubConditionalFtueV3Type
{
    CLUB_LEAGUE_NEW_EVENT = 0,
    CLUB_CC_CR_QUALIFICATION = 1,
    CLUB_VOLCANO_NEAR_FULL = 2,
    CLUB_TRIBUTE_COLLECT_REMINDER = 3,
    CLUB_QUEST_MAX_REMINDER = 4,
    CLUB_CHAT_REMINDER = 5,
    CLUB_SHOP_MAIN = 6,
}

/// <summary>Explains clubs to those who are new in them.</summary>
public interface IClubFtueManager
{
    /// <summary>The first time in the club's home.</summary>
    /// <param name="wasAway">The player comes back after a long time.</param>
    /// <returns>Whether the guide speaks instead of anything else.</returns>
    bool TryShowFtueIfShould(bool wasAway);

    /// <summary>Who opens the clubhouse needn't hear of it.</summary>
    void TryShowClubHouseFtueIfShould();

    bool CanTriggerConditionalFtue();

    /// <summary>Whether the guide has begun to speak.</summary>
    bool TryTriggerConditionalFtueOfType(ClubConditionalFtueV3Type type);

    /// <summary>The league's news waits until nobody speaks in the village, and what the guide has to say of it comes afterwards.</summary>
    void TellOfLeague(Action<ClubLeaguesPromotionView> begin);

    void TryTriggerClubHouseMaxedQuestFtue(GameObject maxedClubQuestHeaderColumn);

    void TryTriggerClubPerksFtue(Transform currPerkListItemTransform);

    bool TryTriggerPregameTributeIntroFtue();

    /// <summary>The results keep their buttons back while this is due.</summary>
    bool CanShowTributesResultFtue();

    bool TryTriggerTributeResultFtue();

    bool CanShowClubDips();

    bool CanTriggerClubPerksFtue();

    bool CanTriggerClubMaxedQuestFtue();
}

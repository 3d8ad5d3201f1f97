/// <summary>The categories of tutorials, as the tutorial dialog and its configuration know them.</summary>
public static class LorvaneFtueKeys
{
    /// <summary>
    /// The text has to equal a category's name in the configuration, apart from case. A text
    /// without a match raises no error: the controller treats the category as finished and nothing
    /// shows.
    /// </summary>
    public static readonly string WILD_TUTORIAL_CATEGORY = "ONBOARDING_WILD_TUTORIAL";
    public static readonly string UNDO_TUTORIAL_CATEGORY = "ONBOARDING_UNDO_TUTORIAL";
    /// <summary>
    /// Here text and field name agree. For the wild, undo, booster and surplus stock keys they
    /// differ, so search the configuration for the text and not for the field.
    /// </summary>
    public static readonly string MORECARDS_TUTORIAL_CATEGORY = "MORECARDS_TUTORIAL_CATEGORY";
    public static readonly string LAST_CARD_MATCH_TUTORIAL = "LAST_CARD_MATCH_TUTORIAL";
    public static readonly string ONBOARDING_VOLCANO_TUTORIAL = "ONBOARDING_VOLCANO_TUTORIAL";
    public static readonly string ONBOARDING_GOLDENMOKU_TUTORIAL = "ONBOARDING_GOLDENMOKU_TUTORIAL";
    public static readonly string BOOSTER_TUTORIAL_CATEGORY = "ONBOARDING_BOOSTER_TUTORIAL";
    public static readonly string SURPLUS_STOCK_GOAL_CATEGORY = "SURPLUS_STOCK_GOAL_TUTORIAL";
    /// <summary>
    /// The level keys name separate categories. Finishing one leaves the others open, unless their
    /// screens share ids.
    /// </summary>
    public static readonly string ONBOARDING_TUTORIAL_LEVEL_1_1 = "ONBOARDING_TUTORIAL_LEVEL_1_1";
    public static readonly string ONBOARDING_TUTORIAL_LEVEL_1_2 = "ONBOARDING_TUTORIAL_LEVEL_1_2";
    public static readonly string ONBOARDING_TUTORIAL_LEVEL_1_3 = "ONBOARDING_TUTORIAL_LEVEL_1_3";
    public static readonly string ONBOARDING_TUTORIAL_LEVEL_2_0 = "ONBOARDING_TUTORIAL_LEVEL_2_0";
    public static readonly string ONBOARDING_TUTORIAL_LEVEL_2_1 = "ONBOARDING_TUTORIAL_LEVEL_2_1";
    /// <summary>
    /// A category apart from WILD_TUTORIAL_CATEGORY, with progress of its own screens.
    /// </summary>
    public static readonly string WILD_TUTORIAL_INTRO_ISLANDS = "WILD_TUTORIAL_INTRO_ISLANDS";
    /// <summary>
    /// Keep the small letter in the island's name. The controller's lookup ignores case, but the
    /// dialog compares exactly when it cancels or hides a category.
    /// </summary>
    public static readonly string ISLAND0a_LEVEL_1_MATCHING_1 = "ISLAND0a_LEVEL_1_MATCHING_1";
    public static readonly string ISLAND0a_LEVEL_1_MATCHING_2 = "ISLAND0a_LEVEL_1_MATCHING_2";
    public static readonly string ISLAND0a_LEVEL_2_STOCK_1 = "ISLAND0a_LEVEL_2_STOCK_1";
    public static readonly string ISLAND0a_LEVEL_2_STOCK_2 = "ISLAND0a_LEVEL_2_STOCK_2";
    public static readonly string ISLAND0b_LEVEL_1_GOLDSTAR = "ISLAND0b_LEVEL_1_GOLDSTAR";
    public static readonly string ISLAND0b_LEVEL_3_GOLDSTAR = "ISLAND0b_LEVEL_3_GOLDSTAR";
    public static readonly string ISLAND0b_LEVEL_5_GOLDSTAR = "ISLAND0b_LEVEL_5_GOLDSTAR";
    public static readonly string ISLAND0a_MAP = "ISLAND0a_MAP";
    public static readonly string ISLAND0a_ZUV = "ISLAND0a_ZUV";
    /// <summary>
    /// Names are compared whole, so this one does not collide with ISLAND0a_ZUV, although it begins
    /// with it.
    /// </summary>
    public static readonly string ISLAND0a_ZUV_2 = "ISLAND0a_ZUV_2";
    public static readonly string ISLAND_INBOX = "ISLAND_INBOX";
    public static readonly string ONBOARDING_QUEST_TUTORIAL = "ONBOARDING_QUEST_TUTORIAL";
    public static readonly string ONBOARDING_LB_TUTORIAL = "ONBOARDING_LB_TUTORIAL";
    /// <summary>
    /// The text is that of ONBOARDING_LB_TUTORIAL with "_1" added, but it is written out. A change
    /// to that text has to be repeated here and in the next key.
    /// </summary>
    public static readonly string ONBOARDING_LB_TUTORIAL_FIRST_CFG_KEY = "ONBOARDING_LB_TUTORIAL_1";
    public static readonly string ONBOARDING_LB_TUTORIAL_SECOND_CFG_KEY = "ONBOARDING_LB_TUTORIAL_2";
    public static readonly string ONBOARDING_FC_TUTORIAL = "ONBOARDING_FC_TUTORIAL";
    public static readonly string ONBOARDING_MAGICEYE_TUTORIAL = "ONBOARDING_MAGICEYE_TUTORIAL";
    public static readonly string ONBOARDING_STREAKDOUBLER_TUTORIAL = "ONBOARDING_STREAKDOUBLER_TUTORIAL";
    public static readonly string ONBOARDING_TRAP_TUTORIAL = "ONBOARDING_TRAP_TUTORIAL";
    public static readonly string ONBOARDING_MORETIME_TUTORIAL = "ONBOARDING_MORETIME_TUTORIAL";
    public static readonly string ONBOARDING_SHARK_TUTORIAL = "ONBOARDING_SHARK_TUTORIAL";
    public static readonly string ONBOARDING_BOMB_TUTORIAL = "ONBOARDING_BOMB_TUTORIAL";
    public static readonly string ONBOARDING_WAVE_TUTORIAL = "ONBOARDING_WAVE_TUTORIAL";
    public static readonly string ONBOARDING_DEFROSTER_TUTORIAL = "ONBOARDING_DEFROSTER_TUTORIAL";
}

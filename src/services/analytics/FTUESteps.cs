// The steps of the funnels, one class for each.

public sealed class LoadingCompleteFTUEEventParams() : SingleStepFTUEEventParams("loading_complete", false, false);

/// <summary>
/// With both flags false the event holds only the funnel's name and step 0; level and track stay
/// null.
/// </summary>
public sealed class LoginScreenFTUEEventParams() : SingleStepFTUEEventParams("login_screen", false, false);

public sealed class ZozLoginFTUEEventParams() : SingleStepFTUEEventParams("zoz_login", false, false);

public sealed class BootFTUEEventParams() : SingleStepFTUEEventParams("boot", false, false);

public sealed class EndFTUEEventParams() : SingleStepFTUEEventParams("end", false, false);

public sealed class OnboardingNewEnabledFTUEEventParams() : SingleStepFTUEEventParams("onboarding_new_enabled", false, false);

/// <summary>
/// The first flag puts the current level into legacyVarChar. It is read in the constructor, so
/// create the object at the moment the tutorial appears, not ahead of time. Without a running game
/// it is null.
/// </summary>
public sealed class GoalStarTutorialShowFTUEEventParams() : SingleStepFTUEEventParams("goalstar_tutorial_show", true, false);

public sealed class SpeedStarTutorialShowFTUEEventParams() : SingleStepFTUEEventParams("speedstar_tutorial_show", true, false);

public sealed class StreakStarTutorialShowFTUEEventParams() : SingleStepFTUEEventParams("streakstar_tutorial_show", true, false);

public sealed class GoalStarTutorialHideFTUEEventParams() : SingleStepFTUEEventParams("goalstar_tutorial_hide", true, false);

public sealed class SpeedStarTutorialHideFTUEEventParams() : SingleStepFTUEEventParams("speedstar_tutorial_hide", true, false);

public sealed class StreakStarTutorialHideFTUEEventParams() : SingleStepFTUEEventParams("streakstar_tutorial_hide", true, false);

/// <summary>
/// Leaves out the track, as the star tutorials do, while the undo, wild and volcano tutorials name
/// it when shown.
/// </summary>
public sealed class SurplusStockGoalTutorialShowFTUEEventParams() : SingleStepFTUEEventParams("surplus_stock_goal_tutorial_show", true, false);

public sealed class SurplusStockGoalTutorialHideFTUEEventParams() : SingleStepFTUEEventParams("surplus_stock_goal_tutorial_hide", true, false);

/// <summary>
/// From here on the hide steps carry the level only; the track is found in the matching show step.
/// </summary>
public sealed class UndoTutorialHideFTUEEventParams() : SingleStepFTUEEventParams("undo_tutorial_hide", true, false);

public sealed class MoreCardsTutorialHideFTUEEventParams() : SingleStepFTUEEventParams("morecards_tutorial_hide", true, false);

public sealed class LastCardMatchTutorialHideFTUEEventParams() : SingleStepFTUEEventParams("lastcard_match_tutorial_hide", true, false);

public sealed class WildTutorialHideFTUEEventParams() : SingleStepFTUEEventParams("wild_tutorial_hide", true, false);

public sealed class VolcanoTutorialHideFTUEEventParams() : SingleStepFTUEEventParams("volcano_tutorial_hide", true, false);

public sealed class GoldenMokuTutorialHideFTUEEventParams() : SingleStepFTUEEventParams("goldenmoku_tutorial_hide", true, false);

/// <summary>
/// Doesn't say which booster it was; only BoosterTutorialShowFTUEEventParams does.
/// </summary>
public sealed class BoosterTutorialHideFTUEEventParams() : SingleStepFTUEEventParams("booster_tutorial_hide", true, false);

/// <summary>
/// Both flags are set, so legacyVarChar holds the level and legacyVarChar2 the track, both as they
/// are at construction.
/// </summary>
public sealed class UndoTutorialShowFTUEEventParams() : SingleStepFTUEEventParams("undo_tutorial_show", true, true);

public sealed class MoreCardsTutorialShowFTUEEventParams() : SingleStepFTUEEventParams("morecards_tutorial_show", true, true);

public sealed class LastCardMatchTutorialShowFTUEEventParams() : SingleStepFTUEEventParams("lastcard_match_tutorial_show", true, true);

public sealed class WildTutorialShowFTUEEventParams() : SingleStepFTUEEventParams("wild_tutorial_show", true, true);

public sealed class VolcanoTutorialShowFTUEEventParams() : SingleStepFTUEEventParams("volcano_tutorial_show", true, true);

public sealed class GoldenMokuTutorialShowFTUEEventParams() : SingleStepFTUEEventParams("goldenmoku_tutorial_show", true, true);

/// <summary>
/// The caller counts the steps, and nothing checks their range or order. No level or track is
/// filled in, so a step of 3 gives just "tutorial1" and 3.
/// </summary>
public sealed class Tutorial1SequenceStepFTUEEventParams(int step) : TutorialSequenceStepFTUEEventParams("tutorial1", step);

/// <summary>
/// Has a funnel name of its own, so its steps don't mix with those of "tutorial1", even where the
/// numbers are the same.
/// </summary>
public sealed class Tutorial1NewSequenceStepFTUEEventParams(int step) : TutorialSequenceStepFTUEEventParams("tutorial1new", step);

public sealed class Tutorial2SequenceStepFTUEEventParams(int step) : TutorialSequenceStepFTUEEventParams("tutorial2", step);

public sealed class Tutorial2NewSequenceStepFTUEEventParams(int step) : TutorialSequenceStepFTUEEventParams("tutorial2new", step);

public sealed class CoinTutorialSequenceStepFTUEEventParams(int step) : TutorialSequenceStepFTUEEventParams("coinTutorial", step);

/// <summary>
/// The level is part of the funnel's name here, and legacyVarChar stays null.
/// </summary>
public sealed class TutorialIsland0aLevel1SequenceStepFTUEEventParams(int step) : TutorialSequenceStepFTUEEventParams("tutorial_island_0a_level_1", step);

public sealed class TutorialIsland0aLevel2SequenceStepFTUEEventParams(int step) : TutorialSequenceStepFTUEEventParams("tutorial_island_0a_level_2", step);

/// <summary>
/// The level comes from the caller, but the track is still the game's current one. For "12" the
/// event holds "12" in legacyVarChar and the current track in legacyVarChar2, with step 0.
/// </summary>
public sealed class IslandMapNodeFTUEEventParams(string levelId) : LevelSingleStepFTUEEventParams("island_map_node_ftue", levelId, true);

public sealed class IslandInboxFTUEEventParams(string levelId) : LevelSingleStepFTUEEventParams("island_inbox_ftue", levelId, true);

public sealed class IslandFriendCenterFTUEEventParams(string levelId) : LevelSingleStepFTUEEventParams("island_friend_center_ftue", levelId, true);

public sealed class OnboardingQuestFTUEEventParams(string levelId) : LevelSingleStepFTUEEventParams("onboarding_quest_ftue", levelId, true);

public sealed class OnboardingLeaderboardFTUEEventParams(string levelId) : LevelSingleStepFTUEEventParams("onboarding_leaderboard_ftue", levelId, true);

/// <summary>
/// The caller names the funnel as well, so this one class can serve several funnels, unlike its
/// neighbours with their fixed names.
/// </summary>
public sealed class IslandZuvFTUEEventParams(string zuvFTUEFunnelKey, string levelId)
    : LevelSingleStepFTUEEventParams(zuvFTUEFunnelKey, levelId, true)
{
    /// <summary>
    /// Starts out equal to funnel but is read-only, so it keeps the key even if funnel is changed
    /// later.
    /// </summary>
    public readonly string zuvFTUEFunnelKey = zuvFTUEFunnelKey;
}

/// <summary>
/// The power-up's type takes legacyVarChar, where the single-step events put the level.
/// BoosterTutorialShowFTUEEventParams has it in legacyVarChar3, so the two can't be read by the
/// same column.
/// </summary>
public sealed class BoosterTutorialFTUEEventParams : FTUEEventParams
{
    public BoosterTutorialFTUEEventParams(int step, string powerUpType) : base("boosterTutorial", step) => legacyVarChar = powerUpType;
}

/// <summary>
/// Derives straight from the base, but carries the same as a single step with both flags off: a
/// name and step 0.
/// </summary>
public sealed class FacebookSDKLoginFTUEEventParams() : FTUEEventParams("facebook_sdk_login");

public sealed class LinkedAccountsFTUEEventParams : FTUEEventParams
{
    public readonly bool isGuestAccount;
    public readonly string brontalId;

    /// <summary>
    /// legacyVarChar stays null and the texts begin at the second place. The flag becomes "True" or
    /// "False", with a capital letter, and both values are kept in their own fields as well.
    /// </summary>
    public LinkedAccountsFTUEEventParams(bool isGuestAccount, string brontalId) : base("linked_accounts")
    {
        this.isGuestAccount = isGuestAccount;
        this.brontalId = brontalId;
        legacyVarChar2 = isGuestAccount.ToString();
        legacyVarChar3 = brontalId;
    }
}

/// <summary>
/// Shares the funnel "login_prompt" with LoginPromptLoginFTUEEventParams; only the action in
/// legacyVarChar tells them apart.
/// </summary>
public sealed class LoginPromptClickFTUEEventParams() : LoginPromptFTUEEventParams("click");

public sealed class LoginPromptLoginFTUEEventParams : LoginPromptFTUEEventParams
{
    /// <summary>
    /// Lower case makes "Facebook" and "facebook" one provider, and the invariant form keeps the
    /// result the same in each language of the device. A null name throws here.
    /// </summary>
    public LoginPromptLoginFTUEEventParams(string loginProviderName) : base("login") =>
        legacyVarChar2 = loginProviderName.ToLowerInvariant();
}

public sealed class OnboardingIslandCompleteCelebrationShowFTUEEventParams : SingleStepFTUEEventParams
{
    /// <summary>
    /// The base has already filled the level and the track, so the timer's id takes the third
    /// place.
    /// </summary>
    public OnboardingIslandCompleteCelebrationShowFTUEEventParams(string introIslandCompleteFreeplayTimerId)
        : base("onboarding_island0a_complete_celebration_show", true, true) => legacyVarChar3 = introIslandCompleteFreeplayTimerId;
}

public sealed class BoosterTutorialShowFTUEEventParams : SingleStepFTUEEventParams
{
    /// <summary>
    /// Runs after the base has set level and track, which is why the type goes third and overwrites
    /// neither.
    /// </summary>
    public BoosterTutorialShowFTUEEventParams(string boosterType) : base("booster_tutorial_show", true, true) => legacyVarChar3 = boosterType;
}

public sealed class WelcomeScreenIdFTUEEventParams : FTUEEventParams
{
    /// <summary>
    /// Uses the second place and leaves legacyVarChar null, so look for the screen in
    /// legacyVarChar2.
    /// </summary>
    public WelcomeScreenIdFTUEEventParams(string screenId) : base("welcome_screen_id") => legacyVarChar2 = screenId;
}

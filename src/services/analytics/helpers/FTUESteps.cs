// The steps of the funnels, one class for each.

public sealed class LoadingCompleteFTUEEventParams()
    : SingleStepFTUEEventParams("loading_complete", false, false, static to => to.LoadingCompleteFTUEEvent.Send());

/// <summary>
/// Neither level nor track is asked for, so the older form has just the funnel's name and step 0.
/// </summary>
public sealed class LoginScreenFTUEEventParams()
    : SingleStepFTUEEventParams("login_screen", false, false, static to => to.LoginScreenFTUEEvent.Send());

public sealed class ZozLoginFTUEEventParams()
    : SingleStepFTUEEventParams("zoz_login", false, false, static to => to.ZozLoginFTUEEvent.Send());

public sealed class BootFTUEEventParams() : SingleStepFTUEEventParams("boot", false, false, static to => to.BootFTUEEvent.Send());

public sealed class EndFTUEEventParams() : SingleStepFTUEEventParams("end", false, false, static to => to.EndFTUEEvent.Send());

/// <summary>
/// The base class asks the game for nothing here, so this step can be made before any level is
/// known.
/// </summary>
public sealed class OnboardingNewEnabledFTUEEventParams()
    : SingleStepFTUEEventParams("onboarding_new_enabled", false, false, static to => to.OnboardingNewEnabledFTUEEvent.Send());

/// <summary>
/// The first flag asks for the current level, which is read when the object is made, not when it is
/// sent. Make it while that level is still current. The newer event gets no level from here.
/// </summary>
public sealed class GoalStarTutorialShowFTUEEventParams()
    : SingleStepFTUEEventParams("goalstar_tutorial_show", true, false, static to => to.GoalStarTutorialShowFTUEEvent.Send());

public sealed class SpeedStarTutorialShowFTUEEventParams()
    : SingleStepFTUEEventParams("speedstar_tutorial_show", true, false, static to => to.SpeedStarTutorialShowFTUEEvent.Send());

public sealed class StreakStarTutorialShowFTUEEventParams()
    : SingleStepFTUEEventParams("streakstar_tutorial_show", true, false, static to => to.StreakStarTutorialShowFTUEEvent.Send());

/// <summary>
/// Hiding has a funnel of its own, again at step 0, and is not a second step of the show funnel.
/// </summary>
public sealed class GoalStarTutorialHideFTUEEventParams()
    : SingleStepFTUEEventParams("goalstar_tutorial_hide", true, false, static to => to.GoalStarTutorialHideFTUEEvent.Send());

public sealed class SpeedStarTutorialHideFTUEEventParams()
    : SingleStepFTUEEventParams("speedstar_tutorial_hide", true, false, static to => to.SpeedStarTutorialHideFTUEEvent.Send());

public sealed class StreakStarTutorialHideFTUEEventParams()
    : SingleStepFTUEEventParams("streakstar_tutorial_hide", true, false, static to => to.StreakStarTutorialHideFTUEEvent.Send());

public sealed class SurplusStockGoalTutorialShowFTUEEventParams()
    : SingleStepFTUEEventParams("surplus_stock_goal_tutorial_show", true, false, static to => to.SurplusStockGoalTutorialShowFTUEEvent.Send());

public sealed class SurplusStockGoalTutorialHideFTUEEventParams()
    : SingleStepFTUEEventParams("surplus_stock_goal_tutorial_hide", true, false, static to => to.SurplusStockGoalTutorialHideFTUEEvent.Send());

/// <summary>
/// From here to the booster's, the hide steps name the level only, while their show counterparts
/// add the track.
/// </summary>
public sealed class UndoTutorialHideFTUEEventParams()
    : SingleStepFTUEEventParams("undo_tutorial_hide", true, false, static to => to.UndoTutorialHideFTUEEvent.Send());

public sealed class MoreCardsTutorialHideFTUEEventParams()
    : SingleStepFTUEEventParams("morecards_tutorial_hide", true, false, static to => to.MoreCardsTutorialHideFTUEEvent.Send());

public sealed class LastCardMatchTutorialHideFTUEEventParams()
    : SingleStepFTUEEventParams("lastcard_match_tutorial_hide", true, false, static to => to.LastCardMatchTutorialHideFTUEEvent.Send());

public sealed class WildTutorialHideFTUEEventParams()
    : SingleStepFTUEEventParams("wild_tutorial_hide", true, false, static to => to.WildTutorialHideFTUEEvent.Send());

public sealed class VolcanoTutorialHideFTUEEventParams()
    : SingleStepFTUEEventParams("volcano_tutorial_hide", true, false, static to => to.VolcanoTutorialHideFTUEEvent.Send());

public sealed class GoldenMokuTutorialHideFTUEEventParams()
    : SingleStepFTUEEventParams("goldenmoku_tutorial_hide", true, false, static to => to.GoldenMokuTutorialHideFTUEEvent.Send());

public sealed class BoosterTutorialHideFTUEEventParams()
    : SingleStepFTUEEventParams("booster_tutorial_hide", true, false, static to => to.BoosterTutorialHideFTUEEvent.Send());

/// <summary>
/// With both flags set, legacyVarChar gets the current level and legacyVarChar2 the current track.
/// If no game service is found, both stay null.
/// </summary>
public sealed class UndoTutorialShowFTUEEventParams()
    : SingleStepFTUEEventParams("undo_tutorial_show", true, true, static to => to.UndoTutorialShowFTUEEvent.Send());

public sealed class MoreCardsTutorialShowFTUEEventParams()
    : SingleStepFTUEEventParams("morecards_tutorial_show", true, true, static to => to.MoreCardsTutorialShowFTUEEvent.Send());

public sealed class LastCardMatchTutorialShowFTUEEventParams()
    : SingleStepFTUEEventParams("lastcard_match_tutorial_show", true, true, static to => to.LastCardMatchTutorialShowFTUEEvent.Send());

public sealed class WildTutorialShowFTUEEventParams()
    : SingleStepFTUEEventParams("wild_tutorial_show", true, true, static to => to.WildTutorialShowFTUEEvent.Send());

public sealed class VolcanoTutorialShowFTUEEventParams()
    : SingleStepFTUEEventParams("volcano_tutorial_show", true, true, static to => to.VolcanoTutorialShowFTUEEvent.Send());

public sealed class GoldenMokuTutorialShowFTUEEventParams()
    : SingleStepFTUEEventParams("goldenmoku_tutorial_show", true, true, static to => to.GoldenMokuTutorialShowFTUEEvent.Send());

/// <summary>
/// The number goes to both forms. The lambda holds the constructor's parameter, so changing the
/// step field afterwards would alter the older event only.
/// </summary>
public sealed class Tutorial1SequenceStepFTUEEventParams(int step)
    : TutorialSequenceStepFTUEEventParams("tutorial1", step, to => to.Tutorial1SequenceStepFTUEEvent.Send(step));

/// <summary>
/// Steps are numbered apart from those of tutorial1, since the funnel's name differs.
/// </summary>
public sealed class Tutorial1NewSequenceStepFTUEEventParams(int step)
    : TutorialSequenceStepFTUEEventParams("tutorial1new", step, to => to.Tutorial1NewSequenceStepFTUEEvent.Send(step));

public sealed class Tutorial2SequenceStepFTUEEventParams(int step)
    : TutorialSequenceStepFTUEEventParams("tutorial2", step, to => to.Tutorial2SequenceStepFTUEEvent.Send(step));

public sealed class Tutorial2NewSequenceStepFTUEEventParams(int step)
    : TutorialSequenceStepFTUEEventParams("tutorial2new", step, to => to.Tutorial2NewSequenceStepFTUEEvent.Send(step));

/// <summary>
/// The funnel's text is written out and not derived from the class's name, so renaming the class
/// leaves the older event as it is.
/// </summary>
public sealed class CoinTutorialSequenceStepFTUEEventParams(int step)
    : TutorialSequenceStepFTUEEventParams("coinTutorial", step, to => to.CoinTutorialSequenceStepFTUEEvent.Send(step));

/// <summary>
/// The level is part of the funnel's name, so neither form gets it as a value of its own.
/// </summary>
public sealed class TutorialIsland0aLevel1SequenceStepFTUEEventParams(int step)
    : TutorialSequenceStepFTUEEventParams("tutorial_island_0a_level_1", step, to => to.TutorialIsland0aLevel1SequenceStepFTUEEvent.Send(step));

public sealed class TutorialIsland0aLevel2SequenceStepFTUEEventParams(int step)
    : TutorialSequenceStepFTUEEventParams("tutorial_island_0a_level_2", step, to => to.TutorialIsland0aLevel2SequenceStepFTUEEvent.Send(step));

/// <summary>
/// The caller's level fills legacyVarChar, and the current one is not asked for. The track is still
/// the one current when the object is made, and only the older form gets it.
/// </summary>
public sealed class IslandMapNodeFTUEEventParams(string levelId)
    : LevelSingleStepFTUEEventParams("island_map_node_ftue", levelId, true, to => to.IslandMapNodeFTUEEvent.Send(levelId));

public sealed class IslandInboxFTUEEventParams(string levelId)
    : LevelSingleStepFTUEEventParams("island_inbox_ftue", levelId, true, to => to.IslandInboxFTUEEvent.Send(levelId));

public sealed class IslandFriendCenterFTUEEventParams(string levelId)
    : LevelSingleStepFTUEEventParams("island_friend_center_ftue", levelId, true, to => to.IslandFriendCenterFTUEEvent.Send(levelId));

public sealed class OnboardingQuestFTUEEventParams(string levelId)
    : LevelSingleStepFTUEEventParams("onboarding_quest_ftue", levelId, true, to => to.OnboardingQuestFTUEEvent.Send(levelId));

public sealed class OnboardingLeaderboardFTUEEventParams(string levelId)
    : LevelSingleStepFTUEEventParams("onboarding_leaderboard_ftue", levelId, true, to => to.OnboardingLeaderboardFTUEEvent.Send(levelId));

/// <summary>
/// The caller names the funnel too, so one class can serve several. The older form has it as its
/// funnel, the newer as the argument after the level.
/// </summary>
public sealed class IslandZuvFTUEEventParams(string zuvFTUEFunnelKey, string levelId)
    : LevelSingleStepFTUEEventParams(zuvFTUEFunnelKey, levelId, true, to => to.IslandZuvFTUEEvent.Send(levelId, zuvFTUEFunnelKey))
{
    public readonly string zuvFTUEFunnelKey = zuvFTUEFunnelKey;
}

/// <summary>
/// The power-up sits in legacyVarChar, which is free because this step reads no level.
/// </summary>
public sealed class BoosterTutorialFTUEEventParams : FTUEEventParams
{
    public BoosterTutorialFTUEEventParams(int step, string powerUpType)
        : base("boosterTutorial", step, to => to.BoosterTutorialFTUEEvent.Send(step, powerUpType)) => legacyVarChar = powerUpType;
}

/// <summary>
/// With step 0 and no texts, this sends the same shape of older event as a single step without
/// level and track.
/// </summary>
public sealed class FacebookSDKLoginFTUEEventParams()
    : FTUEEventParams("facebook_sdk_login", 0, static to => to.FacebookSDKLoginFTUEEvent.Send());

public sealed class LinkedAccountsFTUEEventParams : FTUEEventParams
{
    public readonly bool isGuestAccount;
    public readonly string brontalId;

    /// <summary>
    /// The first text stays null and the values begin at the second. The older form gets the flag
    /// as "True" or "False", the newer one as a bool.
    /// </summary>
    public LinkedAccountsFTUEEventParams(bool isGuestAccount, string brontalId)
        : base("linked_accounts", 0, to => to.LinkedAccountsFTUEEvent.Send(isGuestAccount, brontalId))
    {
        this.isGuestAccount = isGuestAccount;
        this.brontalId = brontalId;
        legacyVarChar2 = isGuestAccount.ToString();
        legacyVarChar3 = brontalId;
    }
}

/// <summary>
/// The base class puts "click" in legacyVarChar. The newer form passes no action, since the event
/// itself stands for it.
/// </summary>
public sealed class LoginPromptClickFTUEEventParams()
    : LoginPromptFTUEEventParams("click", static to => to.LoginPromptClickFTUEEvent.Send());

public sealed class LoginPromptLoginFTUEEventParams : LoginPromptFTUEEventParams
{
    public LoginPromptLoginFTUEEventParams(string loginProviderName)
        : base("login", to => to.LoginPromptLoginFTUEEvent.Send(loginProviderName.ToLowerInvariant())) =>
        legacyVarChar2 = loginProviderName.ToLowerInvariant();
}

public sealed class OnboardingIslandCompleteCelebrationShowFTUEEventParams : SingleStepFTUEEventParams
{
    /// <summary>
    /// The timer's id goes third because level and track take the first two texts. The newer event
    /// gets the id alone.
    /// </summary>
    public OnboardingIslandCompleteCelebrationShowFTUEEventParams(string introIslandCompleteFreeplayTimerId)
        : base("onboarding_island0a_complete_celebration_show", true, true,
            to => to.OnboardingIsland0aCompleteFTUEEvent.Send(introIslandCompleteFreeplayTimerId)) =>
        legacyVarChar3 = introIslandCompleteFreeplayTimerId;
}

public sealed class BoosterTutorialShowFTUEEventParams : SingleStepFTUEEventParams
{
    /// <summary>
    /// The booster goes third, after level and track, whereas BoosterTutorialFTUEEventParams has
    /// its power-up first. Whoever reads the older events must look in a different place for each.
    /// </summary>
    public BoosterTutorialShowFTUEEventParams(string boosterType)
        : base("booster_tutorial_show", true, true, to => to.BoosterTutorialShowFTUEEvent.Send(boosterType)) => legacyVarChar3 = boosterType;
}

public sealed class WelcomeScreenIdFTUEEventParams : FTUEEventParams
{
    /// <summary>
    /// The screen goes in the second text and the first stays null, so the older event carries no
    /// level in its place.
    /// </summary>
    public WelcomeScreenIdFTUEEventParams(string screenId)
        : base("welcome_screen_id", 0, to => to.WelcomeScreenIdFTUEEvent.Send(screenId)) => legacyVarChar2 = screenId;
}

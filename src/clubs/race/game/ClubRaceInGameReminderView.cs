/*
 * Shows at the table a picture and a title for the kind of game being played, and the bonus from
 * an encounter. Show reads the kind and the shield from the game mode, fills the texts and the
 * sprite, and plays the encounter animation a second later if there was an encounter. Hide plays
 * the exit animations and leaves the switching off to the helper shared with the score views. The
 * encounter dialog finds this view through Inst and flies its picture to EncounterIcon.
 */
using static LorvaneActiveGameInfo;

/// <summary>Tells at the table what the game is played for, and what an encounter adds.</summary>
public class ClubRaceInGameReminderView : Component
{
    private const float SecondsBeforeEncounter = 1;

    public Animator? animator;
    public Animator? encounterAnimator;
    public Image? icon;
    public Label? desc;
    public Label? encounterDesc;
    public Transform? encounterIcon;

    /// <summary>
    /// The pending switch-off from the last Hide, kept so that Show can stop it.
    /// </summary>
    private CoroutineHandle? leaving;

    public static ClubRaceInGameReminderView? Inst => Sole<ClubRaceInGameReminderView>.Inst;

    /// <summary>The encounter's picture flies there.</summary>
    public Transform EncounterIcon => encounterIcon!;

    private static IClubRace_CfgDB_Wrapper Config => Services.Of<IClubRace_CfgDB_Wrapper>();

    public static void LoadAndCall(Action<ClubRaceInGameReminderView?>? action, bool callOnFailure, bool activityIndicator) =>
        Sole<ClubRaceInGameReminderView>.Use(action, callOnFailure, activityIndicator);

    public void Show()
    {
        // A Hide less than a second ago would otherwise switch the view off again just after it
        // was shown.
        leaving?.Stop();
        GameObject.SetActive(true);
        encounterIcon!.GameObject.SetActive(false);
        AnimatorHelper.PlayAnimation(animator, "Show", waitToEnableAnimator: true);
        var modes = Services.Of<IGameModeManager>();
        // The shield id is the one that the shields view wrote into the game mode when a shield
        // was selected before the game.
        var (gameType, shieldId) = (modes.GetGameSubTypeFromGameMode(), modes.GetAdditionalInfo());
        SetDesc(gameType);
        SetImage(gameType, shieldId);
        if (!Services.Of<IClubRaceSolitaireGameUIManager>().LastGameWasAnEncounterGame())
            return;
        UpdateMgr.Inst.DelayedCall(SecondsBeforeEncounter, () =>
        {
            // The table may be gone before the second is over, and this view with it.
            if (this.Exists())
                AnimatorHelper.PlayAnimation(encounterAnimator, "encounter_show", waitToEnableAnimator: true);
        });
    }

    public void Hide()
    {
        AnimatorHelper.PlayAnimation(encounterAnimator, "encounter_exit", waitToEnableAnimator: true);
        leaving = ClubRaceInGameScoreView.Leave(this, animator);
    }

    protected override void OnCreated() => Sole<ClubRaceInGameReminderView>.Claim(this);

    protected override void OnDestroyed() => Sole<ClubRaceInGameReminderView>.Leave(this);

    private void SetDesc(LorvaneGameSubType gameType)
    {
        // Travel, qualifying and any other kind share the travel title.
        desc!.Text = Text.Inst.TranslateIfContains(gameType switch
        {
            LorvaneGameSubType.ClubRace_Shields => "cr_hud_pregame_shield_title",
            LorvaneGameSubType.ClubRace_Attack => "cr_hud_pregame_attack_title",
            LorvaneGameSubType.ClubRace_Repair => "cr_hud_pregame_repair_title",
            _ => "cr_hud_pregame_travel_title",
        });
        // The bonus text is filled on every show, with or without an encounter; only the animation
        // depends on there having been one.
        encounterDesc!.Text = ClubRaceInGameScoreView.BonusText();
    }

    /// <summary>
    /// Qualifying borrows the travel picture. A shield id that the configuration doesn't know gives
    /// null, and so no sprite, as does a kind not listed.
    /// </summary>
    private void SetImage(LorvaneGameSubType gameType, string shieldId) => icon!.Sprite = gameType switch
    {
        LorvaneGameSubType.ClubRace_Qualify or LorvaneGameSubType.ClubRace_Travel => Config.GetTravelSprite(),
        LorvaneGameSubType.ClubRace_Shields => Config.GetShieldSprite(shieldId)?.sprite,
        LorvaneGameSubType.ClubRace_Attack => Config.GetAttackSprite(),
        LorvaneGameSubType.ClubRace_Repair => Config.GetRepairSprite(),
        _ => null,
    };
}

/*
 * Runs the lessons about boosters as a chain of states kept in LorvaneFtueSequenceController.
 * CheckShouldShowMokuCardTutorials picks the config for the current state and hands over to
 * ShowAndProgressBoosterTutorial, which shows one screen; each tap on the guide calls it again for
 * the next. When no screen is left, TutorialCleanup moves the state on and saves it. The seen
 * flags in FlagInventory are kept apart from that state, and they decide whether the gift is given
 * and which steps are skipped.
 */
using static PowerUp;

/// <summary>
/// The lessons about boosters. Those that clear hazards follow each other across the levels; each explains the booster, points at its button and
/// gives the player two of it.
/// </summary>
public class BoosterTutorials
{
    private const int Gift = 2;

    private static readonly string[] Positions = ["left", "center", "right"];

    /// <summary>
    /// Filled anew by each call of IsHazardBoosterInLevel, so it holds the slots of the last check
    /// only.
    /// </summary>
    private readonly List<PowerUp> currentLevelHazardBoosters = [];
    /// <summary>
    /// The step in progress. CheckShouldShowMokuCardTutorials sets it, and the showing, the cleanup
    /// and the reports all read it.
    /// </summary>
    private BoosterTutorialConfig? config;
    private LevelStatusData? lsd;

    public static BoosterTutorials Inst => field ??= new();

    private static LorvaneFtueSequenceController? Lessons => LorvaneFtueSequenceController.Inst.OrNull();

    private static PowerUp[] Slots => BoosterHUD.Inst.OrNull()?.boosterButtons ?? [];

    public static bool IsBoosterOfTypeHazard(PowerUpType type) => HazardBoosterPulseActivation.IsBoosterOfTypeHazard(type);

    /// <summary>Asked each time a game shows its boosters.</summary>
    public void CheckShouldShowMokuCardTutorials()
    {
        if (LorvaneOnboardingConfig.IntroducesBoostersByLevel)
        {
            var onboarding = LorvaneOnboardingConfig.Inst!;
            // Takes the first type, in the order of the enum, that lies in an open slot and that
            // the onboarding allows, so one call triggers at most one lesson.
            foreach (var type in Enum.GetValues<PowerUpType>())
                if (GetBoosterPosition(type) is { Length: > 0 } position && onboarding.CanShowBoosterTutorialOfTypeInGameForNewOnboarding(type))
                {
                    Lessons?.TryTriggerBoosterTutorial(type, position);
                    return;
                }
            // On the new onboarding path the hazard lessons below are not reached; otherwise they
            // are tried when no lesson was found above.
            if (LorvaneOnboardingConfig.IsNewOnboardingPath())
                return;
        }
        if (!IsHazardBoosterInLevel() || Lessons is not { } lessons)
            return;
        // Comes before the lookup, so the config found is that of the first step whose booster
        // hasn't been explained.
        SkipSeenSteps(lessons);
        config = BoosterTutorialConfigDB.Inst?.GetBoosterTutorialCfg(lessons.boosterTutorialState);
        if (config == null)
            return;
        lsd = Lorvane.Inst?.GetCurrentLSD();
        // A missing or non-numeric level id gives no lesson. With levelToTrigger 20, level 19
        // gives none, while 20 and 35 do if the booster lies in an open slot.
        if (int.TryParse(lsd?.levelID, out var level) && level >= config.levelToTrigger && GetBoosterPosition(config.powerUpType) != "")
            ShowAndProgressBoosterTutorial();
    }

    /// <summary>The next game with this booster begins with its lesson.</summary>
    public static bool IsLessonDue(PowerUpType type) => Lessons is { } lessons && !CheckBoosterTutorialSeen(type)
        && BoosterTutorialConfigDB.Inst?.GetBoosterTutorialCfg(lessons.boosterTutorialState)?.powerUpType == type;

    /// <summary>Nothing for a booster that no open slot holds.</summary>
    public string GetBoosterPosition(PowerUpType pType)
    {
        var index = Array.FindIndex(Slots, slot => slot.Exists() && slot.currLockState == BoosterLockState.unlocked && slot.type == pType);
        // Index 1 gives "center". FindIndex returns -1 when no slot matches, and that, like an
        // index past the third slot, gives an empty string.
        return Positions.ElementAtOrDefault(index) ?? "";
    }

    public bool IsHazardBoosterInLevel()
    {
        // Emptied first, or slots from an earlier level would make the count positive.
        ClearCurrentLevelHazardBoosters();
        foreach (var slot in Slots)
            if (!slot.Exists())
                HOKU.Error("MokuCardTutorials::CheckShouldShowMokuCardTutorials PowerUp booster from BoosterHUD is null.", HOKU.Topic.FTUE);
            else if (IsBoosterOfTypeHazard(slot.type))
                currentLevelHazardBoosters.Add(slot);
        return currentLevelHazardBoosters.Count > 0;
    }

    public void ClearCurrentLevelHazardBoosters() => currentLevelHazardBoosters.Clear();

    /// <summary>
    /// Types without a flag count as seen, so IsLessonDue is false for them and PointAtButton gives
    /// them no gift.
    /// </summary>
    public static bool CheckBoosterTutorialSeen(PowerUpType pType) => pType switch
    {
        PowerUpType.TouristMap => FlagInventory.Inst.TrapTorchMokuCardTutorialSeen,
        PowerUpType.Hook => FlagInventory.Inst.SharkHookMokuCardTutorialSeen,
        PowerUpType.DynamiteDiffuser => FlagInventory.Inst.BombDefuserMokuCardTutorialSeen,
        PowerUpType.WaveBreaker => FlagInventory.Inst.WaveBreakerMokuCardTutorialSeen,
        PowerUpType.ASongOfIceAndFire => FlagInventory.Inst.DefrosterMokuCardTutorialSeen,
        _ => true,
    };

    /// <summary>
    /// Has to cover the same types as CheckBoosterTutorialSeen. A type with a flag there but no
    /// case here would never become seen, and would get its gift each time.
    /// </summary>
    public static void MarkBoosterTutorialSeen(PowerUpType pType)
    {
        var seen = FlagInventory.Inst;
        switch (pType)
        {
            case PowerUpType.TouristMap:
                seen.TrapTorchMokuCardTutorialSeen = true;
                break;
            case PowerUpType.Hook:
                seen.SharkHookMokuCardTutorialSeen = true;
                break;
            case PowerUpType.DynamiteDiffuser:
                seen.BombDefuserMokuCardTutorialSeen = true;
                break;
            case PowerUpType.WaveBreaker:
                seen.WaveBreakerMokuCardTutorialSeen = true;
                break;
            case PowerUpType.ASongOfIceAndFire:
                seen.DefrosterMokuCardTutorialSeen = true;
                break;
        }
    }

    public void ShowAndProgressBoosterTutorial()
    {
        if (config is not { } step)
        {
            HOKU.Error("Booster Tutorial Config is null!", HOKU.Topic.FTUE);
            return;
        }
        // Goes on only after the deal and while the saved state is still at this step. Once
        // TutorialCleanup has moved the state on, a late tap shows nothing more.
        if (Lessons is not { preDeal: false } lessons || lessons.boosterTutorialState != step.boosterFtueState)
            return;
        var screen = Services.Of<ILorvaneFtueController>().CheckShow(step.ftueCategory);
        Report(0);
        // No screen left for this category means that the lesson is over.
        if (screen == null)
        {
            TutorialCleanup();
            return;
        }
        // Only the screen named in the config points at the button and carries the gift; the
        // others just explain.
        if (screen.id == step.ftueCfgId)
            PointAtButton(step, screen);
        LorvaneFtueView.LoadAndCall(view =>
            view?.ShowWithCfg(screen, ZivoDialogClickHandler, BoosterHUD.Inst.OrNull()?.GameObject, $"{Lorvane.trackId}-{lsd?.levelID}"), false, true);
        UpdateMgr.Inst.StartSequence(LorvaneFtueSequenceController.Advise(screen, TutorialCleanup));
    }

    public void ZivoDialogClickHandler(LorvaneFtueCfgDB.LorvaneFtueCfg cfg, object? extraData)
    {
        Report(1);
        ShowAndProgressBoosterTutorial();
    }

    public void TutorialCleanup()
    {
        if (Lessons is { } lessons && config != null)
        {
            // The next step isn't shown now: it waits for the next call of
            // CheckShouldShowMokuCardTutorials.
            lessons.boosterTutorialState = config.nextBoosterFtueState;
            lessons.savedData.Save();
        }
        LorvaneFtueView.Inst.OrNull()?.Hide();
    }

    /// <summary>A program that was closed between a lesson's gift and its end would otherwise wait for ever to give the next one.</summary>
    private static void SkipSeenSteps(LorvaneFtueSequenceController lessons)
    {
        // Moves only to a higher state, so a last step that names itself as the next, or one that
        // points back, ends the loop. With the first two boosters seen and the third not, it stops
        // at the third.
        while (BoosterTutorialConfigDB.Inst?.GetBoosterTutorialCfg(lessons.boosterTutorialState) is { } step
            && step.nextBoosterFtueState > step.boosterFtueState && CheckBoosterTutorialSeen(step.powerUpType))
            lessons.boosterTutorialState = step.nextBoosterFtueState;
    }

    private void PointAtButton(BoosterTutorialConfig step, LorvaneFtueCfgDB.LorvaneFtueCfg screen)
    {
        var position = GetBoosterPosition(step.powerUpType);
        screen.needArrow = true;
        // The position is part of the name, as in booster_center_highlight.
        // CheckShouldShowMokuCardTutorials has already turned away a booster without one.
        screen.arrowLocation = $"booster_{position}_highlight";
        // Has to be asked before the booster is marked as seen below, or the gift would never be
        // given. Showing the same screen twice thus gives 2 boosters, not 4.
        if (!CheckBoosterTutorialSeen(step.powerUpType))
            StoreInventory.Inst.ApplyBoosterDelta(step.storeInventoryBoosterId, Gift, "tutorial", true);
        MarkBoosterTutorialSeen(step.powerUpType);
        // Comes after the gift, so the counters show it.
        BoosterHUD.Inst.OrNull()?.UpdateBoosterCounters();
    }

    /// <summary>
    /// Needs config to be set, as the event carries its booster type.
    /// </summary>
    private void Report(int step) =>
        FTUEAnalyticHelper.SendEventForParams(new BoosterTutorialFTUEEventParams(step, config!.powerUpType.ToString()));
}

/// <summary>Charges the boomerang with cleared cards and throws it. A service, asked for by its class.</summary>
public partial class BoomerangCardCtrl
{
    /// <summary>The boomerang was tapped and waits for a target.</summary>
    public bool isInClickedActiveState;

    /// <summary>No tap on the boomerang is still at work, so the game may throw it.</summary>
    public bool canStartBoomrangSeq;

    /// <summary>
    /// Null until BoomerangCardView registers itself in its OnCreated. Callers go through OrNull,
    /// so with no living view the show calls do nothing while the flags still change.
    /// </summary>
    private BoomerangCardView? view;
    private Lorvane? lorvaneGame;
    /// <summary>
    /// True from InitAndShowBoomerangCard until ResetBoomerangStatesOnEndGame, which uses it to run
    /// once for each showing.
    /// </summary>
    private bool isInited;

    public void RegisterView(BoomerangCardView v) => view = v;

    public bool IsInited() => isInited;

    public bool IsInClickedAndActiveState() => isInClickedActiveState;

    public bool CanStartBoomerangSequence() => canStartBoomrangSeq;

    public void ToggleBoomerangStartSequence(bool flag) => canStartBoomrangSeq = flag;

    public void ToggleBoomerangActiveStateFlag(bool flag) => isInClickedActiveState = flag;

    public void ResetBoomerangClickedActiveState()
    {
        isInClickedActiveState = false;
        view.OrNull()?.activeDotObj.OrNull()?.SetActive(false);
    }

    public void InitAndShowBoomerangCard(Vector3 pos)
    {
        view.OrNull()?.ShowCard(pos);
        isInited = true;
    }

    /// <summary>
    /// Needs the config and the island that holds this level; if either is missing the answer is
    /// false.
    /// </summary>
    public bool IsBoomerangCardAvailable(int track, int levelId) => BoomerangCardCfg.Inst is { } config
        && IslandManager.Inst.OrNull()?.GetIslandInfoThroughLevelNum(track, levelId, true) is { } island
        && config.IsBoomerangCardAvailable(track, island.islandID, true);

    public bool CanActivateBoomerangCardInCurrentLevel() => isInClickedActiveState && IsValidWastePileCardToActivateBoomerang();

    /// <summary>These shows use the waste card themselves.</summary>
    public bool IsValidWastePileCardToActivateBoomerang() => !InGameVolcanoButtonController.volcanoSequenceActive
        && !Lorvane.mokuRedSequenceActive && !Lorvane.mokuBlackSequenceActive && !Lorvane.defrosterSequenceActive;

    /// <summary>
    /// The boomerang clears every card type but the hazards listed here, so a new hazard type
    /// counts as a target until it is added.
    /// </summary>
    public bool CanClearPlayfieldCardWithBoomerang(Card victim) => victim.cardType is not (Card.CardType.HazardTrap or Card.CardType.HazardDynamite
        or Card.CardType.HazardBigWave or Card.CardType.HazardIce or Card.CardType.HazardMultiLock or Card.CardType.HazardCrystal
        or Card.CardType.HazardVoodoo or Card.CardType.HazardDinoEgg or Card.CardType.HazardFlyingCard);

    /// <summary>A thrown boomerang can't be taken back, so the way there is hidden as well.</summary>
    public void ToggleUndoOnActivation(bool flag)
    {
        if (LorvaneWildUI.Inst is not { } wild || !wild.Exists())
            return;
        // Hiding needs no check, but the undo button returns only if there is a move to undo: with
        // 0 undo infos it stays hidden, with 1 or more it is shown.
        if (!flag)
            wild.HideUndoUI();
        else if (Lorvane.Inst is { } game && game.GetMyUndoInfos().Count > 0)
            wild.ShowUndoUI();
    }

    public void ToggleBoomerangOverlayOnCard(bool flag)
    {
        // Taking the overlay off is let through in any state, putting it on only while the
        // boomerang waits for a target. Arm asks for it after a pause, so a boomerang reset during
        // that pause gets no overlay.
        if (!flag || isInClickedActiveState)
            Lorvane.Inst.OrNull()?.ToggleBoomerangCardOverlayOnCurrentActiveCard(flag);
    }

    public void CheckAndDeactivateBoomerangActiveState(bool force) => view.OrNull()?.CheckAndDeactivateCurrentBoomerangCard(force);

    public void PlayBoomerangCardImpactParticleFx(Transform topWasteCardTransform) => view.OrNull()?.PlayBoomerangCardImpactParticleFx(topWasteCardTransform);

    public void PlayBoomerangIconImpactParticleFx() => view.OrNull()?.PlayBoomerangIconImpactParticleFx();

    public void ResetBoomerangStatesOnEndGame()
    {
        // A second call, or one in a level that never showed the boomerang, changes nothing.
        if (!isInited)
            return;
        // Passing false gets by the check on the active state, so the overlay goes whether or not
        // the boomerang was waiting.
        ToggleBoomerangOverlayOnCard(false);
        view.OrNull()?.HideBoomerang();
        UnRegisterForCurrentLorvaneGameStreakEvent();
        ResetBoomerangStreakStates();
        ResetBoomerangClickedActiveState();
        ResetBoomerangProgress(false);
        ResetCurrentCardStreakMap();
        // Cleared last, so IsInited answers true until all the resets above have run.
        isInited = false;
    }
}

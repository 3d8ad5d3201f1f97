using System.Collections;
using static BoomerangAnimSequenceConstants;

/// <summary>The armed boomerang flies on the top waste card to the card that the player touched, and back.</summary>
public partial class Lorvane
{
    public void StartBoomerangSequence(Card card, WastePileCards wastePileCards, Vector3 wastePilePosition, BoomerangCardCtrl boomerangController) =>
        ThrowBoomerang(card, wastePileCards, wastePilePosition, boomerangController, null, null);

    public void StartBoomerangSequence(Card card, WastePileCards wastePileCards, Vector3 wastePilePosition, BoomerangCardCtrl boomerangController,
        Action afterBoomerangHitsVictomCard) =>
        ThrowBoomerang(card, wastePileCards, wastePilePosition, boomerangController, afterBoomerangHitsVictomCard, null);

    public void StartBoomerangSequence(IInGameCard card, WastePileCards wastePileCards, Vector3 wastePilePosition,
        BoomerangCardCtrl boomerangController, Action afterBoomerangHitsVictomCard) =>
        ThrowBoomerang((Card)card, wastePileCards, wastePilePosition, boomerangController, afterBoomerangHitsVictomCard, null);

    public void StartBoomerangSequence_DelayedContinueCallback(Card card, WastePileCards wastePileCards, Vector3 wastePilePosition,
        BoomerangCardCtrl boomerangController, Action delayedContinueCallback) =>
        ThrowBoomerang(card, wastePileCards, wastePilePosition, boomerangController, null, delayedContinueCallback);

    public void StartBoomerangSequence_DelayedContinueCallback(IInGameCard card, WastePileCards wastePileCards, Vector3 wastePilePosition,
        BoomerangCardCtrl boomerangController, Action delayedContinueCallback) =>
        ThrowBoomerang((Card)card, wastePileCards, wastePilePosition, boomerangController, null, delayedContinueCallback);

    public void StartBoomerangSequence(Card card, WastePileCards wastePileCards, Vector3 wastePilePosition, BoomerangCardCtrl boomerangController,
        Action afterBoomerangHitsVictomCard, Action delayedContinueCallback) =>
        ThrowBoomerang(card, wastePileCards, wastePilePosition, boomerangController, afterBoomerangHitsVictomCard, delayedContinueCallback);

    public void StartBoomerangSequence(IInGameCard card, WastePileCards wastePileCards, Vector3 wastePilePosition,
        BoomerangCardCtrl boomerangController, Action afterBoomerangHitsVictomCard, Action delayedContinueCallback) =>
        ThrowBoomerang((Card)card, wastePileCards, wastePilePosition, boomerangController, afterBoomerangHitsVictomCard, delayedContinueCallback);

    private void ThrowBoomerang(Card victim, WastePileCards pile, Vector3 position, BoomerangCardCtrl ctrl, Action? onHit, Action? onContinue) =>
        UpdateMgr.Inst.StartSequence(GameObject, DoStartBoomerangSequence(victim, pile, position, ctrl, onHit, onContinue));

    private IEnumerator DoStartBoomerangSequence(Card victim, WastePileCards pile, Vector3 position, BoomerangCardCtrl ctrl, Action? onHit,
        Action? onContinue)
    {
        var input = new ClearInputManager(this, "BoomerangSequenceActive");
        var isThrown = false;
        yield return new RunAfterCurrentCoroutine(failure =>
        {
            if (failure != null)
                HOKU.Error("StartBoomerangSequence", HOKU.Topic.SOLITAIRE_GAME, failure);
            // The hazard that was thrown at waits for its hit, with input off.
            if (isThrown)
                RunOnce(ref onHit);
            input.On();
            RunOnce(ref onContinue);
        });
        if (pile.AreEmpty())
        {
            HOKU.Error(" LorvaneGame => DoStartBoomerangSequence => WASTE PILE EMPTY ", HOKU.Topic.SOLITAIRE_GAME);
            yield break;
        }
        if (!ctrl.canStartBoomrangSeq)
            yield break;

        isThrown = true;
        PauseMagicEyeIfActive();
        UIAnalyticHelper.SendLegacyUIEvent("boomerang", "activated");
        PlaySound("SFX_treasureMenuClose");
        input.Off();
        // It comes back to where its card lies.
        yield return WaitForCardInMotion();

        var carrier = LoadBoomerang(pile, ctrl);
        var (start, target) = (carrier.root.Position, victim.root.Position);
        SetBoomrangIcon(carrier.GetCardMovementTransform());
        var flight = carrier.StartBoomerangFlyToVictimSequence(victim, null);
        pile.Remove(carrier);
        yield return flight;

        RunOnce(ref onHit);
        Hit(victim, pile, position, ctrl);
        flight = carrier.StartBoomerangFlyBackToWasteSequence(start, ctrl, carrier.root);
        UpdateMgr.Inst.StartSequence(GameObject, DoBoomerangIconFlyback(target, ctrl));
        yield return flight;
        if (IsGameEnding)
            yield break;

        TakeBack(carrier, start, pile, position);
        RunOnce(ref onContinue);
        ResumeMagicEyeIfActive();
        CheckGameOver(false, true);
        yield return BOOMERANG_SEQUENCE_END_PAUSE;
    }

    /// <summary>Answers with the card that carries it.</summary>
    private static Card LoadBoomerang(WastePileCards pile, BoomerangCardCtrl ctrl)
    {
        var carrier = pile.TopWasteCard()!;
        carrier.ShowFace();
        carrier.ShowCardFront();
        ctrl.ResetBoomerangClickedActiveState();
        ctrl.ResetBoomerangStreakStates();
        ctrl.ResetCurrentCardStreakMap();
        return carrier;
    }

    private void TakeBack(Card carrier, Vector3 start, WastePileCards pile, Vector3 position)
    {
        pile.AddCardToTop(carrier);
        SortWastePile(pile, position);
        carrier.ResetBoomerangCardPositionPostSequence();
        carrier.root.Position = start + new Vector3(0, 0.01f, 0);
        HideUndoAndClearUndoCollection();
    }

    private void Hit(Card victim, WastePileCards pile, Vector3 position, BoomerangCardCtrl ctrl)
    {
        if (boomOverlayInstance.Exists())
            boomOverlayInstance.GetComponentInChildren<BoomerangIcon>(true)?.PlayHitParticleEffect(victim.root);
        PlaySound("flash_wip");
        if (!ctrl.CanClearPlayfieldCardWithBoomerang(victim))
            return;
        PlaySound("crash_wood");
        // A mini moku goes to the display by itself.
        if (victim.cardType != Card.CardType.MiniMoku)
            ClearCardFromPFToWastePile(victim, pile, position);
    }

    private static void RunOnce(ref Action? action)
    {
        var once = action;
        action = null;
        once?.Invoke();
    }
}

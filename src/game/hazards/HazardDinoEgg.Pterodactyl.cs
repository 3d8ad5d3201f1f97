/*
 * Runs the young pterodactyl's flight as nested coroutines. ClearHazardDinoEggSequence keeps the
 * handle of the outermost one in show, which waits for PlayPterodactylShow, which in turn waits
 * for ClearRandomPlayfieldCard to pick and clear the prey. The app counts the flights under way,
 * and isCounted makes sure that this egg takes back its own count once. CleanUpDinoEgg stops the
 * whole chain through show and puts the bird back.
 */
using System.Collections;

/// <summary>What comes out of the egg: it looks round, picks a card and carries it off.</summary>
public partial class HazardDinoEgg
{
    public const string PTERODACTYL_BORN_ANIM = "baby_pterodactyl_born";
    public const string PTERODACTYL_ATTCK_FROM_RIGHT_ANIM = "baby_pterodactyl_attack_from_right";
    public const string PTERODACTYL_ATTCK_FROM_LEFT_ANIM = "baby_pterodactyl_attack_from_left";

    /// <summary>
    /// With a wait of 0.2 after each try, the search for a prey gives up after 10 x 0.2 = 2.
    /// </summary>
    private const int Attempts = 10;
    /// <summary>
    /// The flight has to outlast the egg card, which may be switched off or destroyed while the
    /// bird is out.
    /// </summary>
    private const CoroutineOptions Always = CoroutineOptions.RunEvenIfInactiveOrDestroyed;

    private CoroutineHandle? show;

    /// <summary>Counted while it is out, so that others leave the magic eye off.</summary>
    private bool isCounted;

    public void ClearHazardDinoEggSequence(Card hazardDinoEggCard, WastePileCards wastePileCards, Vector3 wastePilePosition, bool isDoubleWastePile)
    {
        show = _updateMgr.StartCoroutine(DoClearHazardDinoEggSequence(), Always);

        IEnumerator DoClearHazardDinoEggSequence()
        {
            yield return PlayPterodactylShow(hazardDinoEggCard, wastePileCards, wastePilePosition, isDoubleWastePile);
        }
    }

    public CoroutineHandle PlayPterodactylShow(Card hazardDinoEggCard, WastePileCards wastePileCards, Vector3 wastePilePosition, bool isDoubleWastePile) =>
        _updateMgr.StartCoroutine(DoPlayPterodactylShow(hazardDinoEggCard, wastePileCards, wastePilePosition, isDoubleWastePile), Always);

    public CoroutineHandle ClearRandomPlayfieldCard(Card hazardDinoEggCard, WastePileCards wastePileCards, Vector3 wastePilePosition,
        bool isDoubleWastePile) => _updateMgr.StartCoroutine(DoClearRandomPlayfieldCard(wastePileCards, wastePilePosition, isDoubleWastePile), Always);

    private IEnumerator DoPlayPterodactylShow(Card eggCard, WastePileCards pile, Vector3 pilePosition, bool isDoubleWastePile)
    {
        _lorvaneApp.IncrementDinoSequenceCounter();
        isCounted = true;
        // Registered right after the count is raised, so that the count is given back when this
        // coroutine ends, also if no prey was found.
        yield return new RunAfterCurrentCoroutine(_ => DecrementDinoSequenceCounterAndResumeMagicEyeIfNoActiveSequences());
        if (babyPterodactylGO.Exists())
        {
            var place = babyPterodactylGO.Transform;
            // Without a parent the bird no longer moves or disappears with the egg card, and the
            // position below is a world position. For a card at (1, 2, 0) that is (1, 1.7, 0).
            place.SetParent(null);
            place.Position = eggCard.root.Position - new Vector3(0, 0.3f, 0);
            place.Rotation = Quaternion.Euler(0, 180, 0);
            babyPterodactylGO.SetActive(true);
            AnimatorHelper.PlayAnimation(babyPterodactylAnimator, PTERODACTYL_BORN_ANIM);
            yield return 1.2f;
            yield return ClearRandomPlayfieldCard(eggCard, pile, pilePosition, isDoubleWastePile);
        }
        // Also reached when there is no bird to show, so the shell is reset in either case.
        ResetPterodactyl();
        ResetEgg();
    }

    private IEnumerator DoClearRandomPlayfieldCard(WastePileCards pile, Vector3 pilePosition, bool isDoubleWastePile)
    {
        Card? prey = null;
        for (var attempt = 0; attempt < Attempts && prey is null; attempt++)
        {
            // A try may find no card, so the search asks again after a pause. The pause follows a
            // successful try as well.
            prey = _lorvaneApp.GetHazardDinoEggRandomCardAboutToBeCleared(pile, pilePosition, isDoubleWastePile);
            yield return 0.2f;
        }
        // The bird is destroyed together with this component, which can happen during the waits
        // above.
        if (prey is null || !babyPterodactylGO.Exists())
            yield break;

        yield return AnimatorHelper.PlayAnimation(babyPterodactylAnimator,
            Chance.Range(0, 2) == 0 ? PTERODACTYL_ATTCK_FROM_RIGHT_ANIM : PTERODACTYL_ATTCK_FROM_LEFT_ANIM);
        babyPterodactylGO.Transform.Position = prey.root.Position + new Vector3(0, 0.1f, -0.3f);
        babyPterodactylGO.Transform.Rotation = Quaternion.identity;
        Services.Of<IJukeboxWrapper>().PlaySFX("SFX_cloudsOpen");
        yield return 0.7f;

        // The player may have been faster.
        if (Lorvane.Inst is { } game && game.Exists() && !game.PlayfieldCards().GetPlayableCards().Contains(prey))
            prey = _lorvaneApp.GetHazardDinoEggRandomCardAboutToBeCleared(game.WastePileCards(), game.GetMyPlayfield().wastePilePosition, isDoubleWastePile);
        // The second pick can come back empty too. The flight then ends without clearing a card.
        if (prey is null)
            yield break;
        _lorvaneApp.HazardDinoEggPterodactylClearRandomCard(prey, pile, pilePosition, isDoubleWastePile);
        // The count is given back as soon as the card is cleared, so the magic eye need not wait
        // for the bird to leave. The call registered at the start then finds isCounted false and
        // does nothing.
        DecrementDinoSequenceCounterAndResumeMagicEyeIfNoActiveSequences();
        PlayFx(prey.root, fxBoomerangHit);
        // Leaves the attack time to play out before ResetPterodactyl hides the bird.
        yield return 2f;
    }

    private void DecrementDinoSequenceCounterAndResumeMagicEyeIfNoActiveSequences()
    {
        if (!isCounted)
            return;
        isCounted = false;
        _lorvaneApp.DecrementDinoSequenceCounter();
        // Another egg's bird may still be out, and the eye stays paused until the last one is
        // done.
        if (!_lorvaneApp.IsThereAnActiveDinoSequence())
            _lorvaneApp.ResumeMagicEyeIfActive();
    }

    private void ResetPterodactyl()
    {
        // Without its parent object there is nowhere to put the bird back, so it is left as it is.
        if (!babyPterodactylGO.Exists() || !babyPterodactylParentGO.Exists())
            return;
        var place = babyPterodactylGO.Transform;
        place.SetParent(babyPterodactylParentGO.Transform, false);
        (place.LocalPosition, place.LocalRotation) = (Vector3.zero, Quaternion.identity);
        babyPterodactylGO.SetActive(false);
    }
}
